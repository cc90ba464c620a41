/*
 * Shows one channel's settings in a dialog whose sections depend on the rights the user holds on
 * that channel. The outer component turns the nullable channel into a keyed inner component, so
 * each opening mounts fresh state. The inner one owns the chosen section and a single drafts
 * store; the sections that edit through drafts write into it, and the menu and the way out read
 * from it. Closing by hand and deleting both pass through leave, whereas the loss of the channel
 * or of the last right closes the dialog directly.
 */
import { Link2, Plug, ShieldCheck, Trash2 } from 'lucide-react'
import { useEffect, useEffectEvent, useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import { useOwnRights } from '@/core/ownRights'
import type { Category, Channel } from '@/core/records'
import type { Right } from '@/core/rights'
import type { Refused } from '@/core/services/answers'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { channelIcons } from '@/ui/channelIcons'
import { SettingsDialogShell } from '@/ui/settings-shell/SettingsDialogShell'
import { createSettingsDrafts, useUnsavedSections } from '@/ui/settings-shell/settingsDrafts'
import { useWayOut } from '@/ui/settings-shell/useWayOut'
import { TYPOGRAPHY } from '@/ui/tokens'
import { useLastShown } from '@/ui/useLastShown'
import { channelLooks } from './channelLooks'
import { ChannelIntegrationsSettings } from './integrations/ChannelIntegrationsSettings'
import { ChannelInvitesSettings } from './invites/ChannelInvitesSettings'
import { ChannelOverviewSettings } from './overview/ChannelOverviewSettings'
import { ChannelPermissionsSettings } from './permissions/ChannelPermissionsSettings'
import { useTranslation } from './texts'

type ChannelSettingsDialogProps = {
  /** Null while the dialog is closed. */
  channel: Channel | null
  categories: Category[]
  onClose(): void
  /**
   * A refusal arrives as a resolved value, so a caller has to tell it from a channel before using
   * it.
   */
  onUpdateChannel(channelId: string, changes: Partial<Channel>): Promise<Channel | Refused>
  onDeleteChannel(channel: Channel): void
}

type Section = 'overview' | 'permissions' | 'invites' | 'integrations'

/**
 * The order counts twice: it is the order of the menu, and the first entry the user has the right
 * to is the one shown when the chosen one isn't offered.
 */
const sections: { id: Section; label: KnownText; right: Right }[] = [
  { id: 'overview', label: 'Overview', right: 'manageChannels' },
  { id: 'permissions', label: 'Permissions', right: 'manageRoles' },
  { id: 'invites', label: 'Invites', right: 'invite' },
  { id: 'integrations', label: 'Integrations', right: 'manageWebhooks' },
]
/**
 * Overview has no entry because its icon follows the kind of the channel.
 */
const icons = { permissions: ShieldCheck, invites: Link2, integrations: Plug }

/** Every opening begins with what is stored, and whatever wasn't saved goes with it. */
export default function ChannelSettingsDialog({ channel: asked, ...props }: ChannelSettingsDialogProps) {
  // Openness is read from asked and not from shown, so the shell can be told to close while there
  // is still a channel to draw.
  const shown = useLastShown(asked)
  const [opening, setOpening] = useState({ isOpen: false, count: 0 })
  const isOpen = asked !== null
  // Set during render, so React starts over with the new count before the inner component is drawn
  // with an old key. The condition ends the repetition. Opening adds 1 and closing adds 0: the
  // count goes 0, 1 on opening, stays 1 on closing, and becomes 2 on the next opening, so closing
  // doesn't remount what is on screen.
  if (opening.isOpen !== isOpen) setOpening({ isOpen, count: opening.count + Number(isOpen) })
  return shown && <ChannelSettings key={opening.count} {...props} channel={shown} isOpen={isOpen} />
}

function ChannelSettings({
  channel: asked,
  isOpen,
  onClose,
  categories,
  onUpdateChannel,
  onDeleteChannel,
}: Omit<ChannelSettingsDialogProps, 'channel'> & { channel: Channel; isOpen: boolean }) {
  const { t } = useTranslation()
  const may = useOwnRights()
  const { channels } = useWhereabouts()
  // Falling back to asked keeps the frame drawable after the channel has left the list.
  const channel = channels.find(({ id }) => id === asked.id) ?? asked // others change it meanwhile
  const offered = sections.filter(({ right }) => may(right, channel))
  const [chosen, setChosen] = useState<string>('overview')
  // Someone who may only invite starts with 'overview' chosen, which isn't offered, and so lands
  // on 'invites'. The choice itself is left alone and applies again once its right is back. With
  // nothing offered this is undefined.
  const section = offered.find(({ id }) => id === chosen)?.id ?? offered[0]?.id
  // Held here because a section unmounts when another is chosen; its unsaved values have to
  // outlive that. The function is passed uncalled, so React runs it for the first render only.
  const [drafts] = useState(createSettingsDrafts)
  const unsaved = useUnsavedSections(drafts)
  const { leave, question } = useWayOut(drafts, isOpen, onClose)
  const looks = channelLooks(channel)
  const Icon = channelIcons[looks.kind]

  // Requiring isOpen keeps a dialog that is already closing from calling onClose a second time.
  const isGone = isOpen && (offered.length === 0 || !channels.some(({ id }) => id === asked.id))
  // Lets the effect call the latest onClose without depending on it; a parent that passes a new
  // function on each render would otherwise rerun the effect.
  const close = useEffectEvent(onClose)
  useEffect(() => {
    if (isGone) close()
  }, [isGone])

  const items = offered.map(({ id, label }) => {
    const ItemIcon = id === 'overview' ? Icon : icons[id]
    return {
      id,
      label: t(label),
      icon: <ItemIcon aria-hidden strokeWidth={1.75} />,
      badge: unsaved.includes(id) && (
        <span role="img" title={t('Belum disimpan')} aria-label={t('Belum disimpan')} className="size-1.5 shrink-0 rounded-full bg-link" />
      ),
    }
  })

  // The shell's wish to open is ignored, since isOpen alone decides that; its wish to close
  // becomes leave().
  return (
    <SettingsDialogShell
      open={isOpen}
      onOpenChange={(isNowOpen) => isNowOpen || leave()}
      title={t('Pengaturan Channel')}
      groups={[{ key: 'CHANNEL_SETTINGS', title: looks.title || t('Pengaturan Channel'), items }]}
      activeSection={section ?? ''}
      onSectionChange={setChosen}
      contentClassName="scroll-pb-20" // whatever takes the focus stays clear of the bar with the buttons
      initialMobileView="menu"
      sidebarHeader={
        <div className="flex items-center gap-2.5 px-1.5">
          <span className="grid size-9 shrink-0 place-items-center rounded-menu bg-sidebar-accent">
            <Icon aria-hidden className="size-4.5" strokeWidth={1.75} />
          </span>
          <div className="min-w-0">
            <p className="truncate font-semibold">{channel.name}</p>
            <p className={TYPOGRAPHY.SECTION_LABEL}>{t(looks.label)}</p>
          </div>
        </div>
      }
      footerAction={
        may('manageChannels', channel) && (
          <Button
            type="button"
            variant="ghost"
            className="w-full justify-start text-danger-text hover:bg-danger-tint pointer-coarse:h-11"
            onClick={() => leave(() => onDeleteChannel(channel))}
          >
            <Trash2 aria-hidden />
            {t('Hapus Channel')}
          </Button>
        )
      }
    >
      {section === 'overview' && (
        <ChannelOverviewSettings channel={channel} categories={categories} drafts={drafts} onUpdateChannel={onUpdateChannel} />
      )}
      {section === 'permissions' && <ChannelPermissionsSettings channel={channel} drafts={drafts} />}
      {section === 'invites' && <ChannelInvitesSettings channel={channel} />}
      {section === 'integrations' && <ChannelIntegrationsSettings channel={channel} drafts={drafts} />}
      {question}
    </SettingsDialogShell>
  )
}
