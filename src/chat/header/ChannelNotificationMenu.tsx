/*
 * Draws the header's bell button and the dropdown behind it, where a person mutes the channel or
 * picks how much it may ring. Both kinds of choice go through `change`, which hands them to
 * `onUpdateNotification`, and a failure is told at the foot of the menu. No copy of the setting is
 * kept here: icon, colours and marks are read from `channelNotification`, so they move when the
 * parent passes a new one. Picking a level leaves the menu open, while a mute or unmute that
 * succeeds asks the parent to close it.
 */
import { Bell, BellOff } from 'lucide-react'
import { useRef } from 'react'
import type { KnownText } from '@/core/KnownText'
import type { ChannelNotification } from '@/core/records'
import type { Reply } from '@/core/services/answers'
import { DropdownMenu, DropdownMenuContent, DropdownMenuItem, DropdownMenuSeparator, DropdownMenuTrigger } from '@/ui/DropdownMenu'
import { DropdownMenuSub, DropdownMenuSubContent, DropdownMenuSubTrigger } from '@/ui/DropdownMenuSub'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../texts'
import { HeaderTool } from './HeaderTool'

type Level = ChannelNotification['level']
type MutedUntil = ChannelNotification['mutedUntil']

/** What is left out stays as it is; `null` mutes until the person lifts it. */
export type UpdateNotification = (level?: Level, isMuted?: boolean, mutedUntil?: MutedUntil) => Promise<Reply>

type ChannelNotificationMenuProps = {
  open?: boolean
  /**
   * The closing after a mute goes only through this callback; without it the menu stays as it is.
   */
  onOpenChange?(isOpen: boolean): void
  channelNotification: ChannelNotification
  onUpdateNotification: UpdateNotification
}

/**
 * 'default' has no row of its own: a channel with that level, or with none, gets its mark on
 * 'all'.
 */
const levels: { level: Level; title: KnownText }[] = [
  { level: 'all', title: 'All Messages' },
  { level: 'mentions', title: 'Only @mentions' },
  { level: 'nothing', title: 'Nothing' },
]

/**
 * `null` stands for a mute without an end. The titles double as React keys, so no two rows may
 * share one.
 */
const mutes: { title: KnownText; until: MutedUntil }[] = [
  { title: 'Until I turn it back on', until: null },
  { title: 'For 15 minutes', until: '15m' },
  { title: 'For 1 Hour', until: '1h' },
  { title: 'For 3 Hours', until: '3h' },
  { title: 'For 8 Hours', until: '8h' },
  { title: 'For 24 Hours', until: '24h' },
]

export function ChannelNotificationMenu({ open, onOpenChange, channelNotification, onUpdateNotification }: ChannelNotificationMenuProps) {
  const { t } = useTranslation()
  const { level, isMuted } = channelNotification
  const changing = useRequest({ sideBySide: true, isOpen: open })
  // `choice` is passed on by position, and `undefined` means "leave as it is": `change(event,
  // 'mentions')` touches only the level, `change(event, undefined, true, '1h')` only the mute.
  const change = (event: Event, ...choice: Parameters<UpdateNotification>) => {
    event.preventDefault() // the menu stays open: the mark is seen to move, or the reason why it went back
    return changing.ask(() => onUpdateNotification(...choice), t('Gagal memperbarui notifikasi saluran'))
  }
  const muting = useRef<HTMLDivElement>(null)
  // Serves both directions: a row of `mutes` passes `true` and its duration, the single unmute row
  // passes `false` and `null`.
  const mute = async (event: Event, isOn: boolean, until: MutedUntil) => {
    // Not awaited yet: the default has to be prevented while the event is still being handled, and
    // the focus has to move before the rows are swapped. The submenu's trigger is there in both
    // states, so the focus isn't lost with the row.
    const changed = change(event, undefined, isOn, until)
    muting.current?.focus() // the chosen row gives way to others
    // A failed change keeps the menu open so that its reason can be read. Whether the menu is
    // still open is asked after the wait, since the person may have closed it meanwhile.
    if ((await changed) && changing.isStillOpen()) onOpenChange?.(false)
  }
  return (
    <DropdownMenu open={open} onOpenChange={onOpenChange}>
      <DropdownMenuTrigger asChild>
        <HeaderTool
          icon={isMuted ? BellOff : Bell}
          label={t(isMuted ? 'Channel Muted' : 'Notification Settings')}
          className={isMuted ? 'text-danger-text hover:text-danger-text aria-expanded:text-danger-text' : undefined}
        />
      </DropdownMenuTrigger>
      <DropdownMenuContent align="end" sideOffset={8} className="w-60">
        <DropdownMenuSub>
          <DropdownMenuSubTrigger ref={muting} className={isMuted ? 'text-danger-text' : undefined}>
            <span>{t(isMuted ? 'Channel Dibisukan' : 'Mute Channel')}</span>
          </DropdownMenuSubTrigger>
          <DropdownMenuSubContent className="w-60">
            {isMuted ? (
              <DropdownMenuItem onSelect={(event) => mute(event, false, null)}>{t('Bunyikan Channel')}</DropdownMenuItem>
            ) : (
              mutes.map(({ title, until }) => (
                <DropdownMenuItem key={title} onSelect={(event) => mute(event, true, until)}>
                  {t(title)}
                </DropdownMenuItem>
              ))
            )}
          </DropdownMenuSubContent>
        </DropdownMenuSub>
        <DropdownMenuSeparator />
        {levels.map((row) => (
          <LevelRow
            key={row.level}
            {...row}
            isChosen={row.level === (level && level !== 'default' ? level : 'all')}
            onChoose={(event) => change(event, row.level)}
          />
        ))}
        <FormProblem text={changing.problem} isPlain className="px-2 py-1.5" />
      </DropdownMenuContent>
    </DropdownMenu>
  )
}

type LevelRowProps = { title: KnownText; isChosen: boolean; onChoose(event: Event): void }

/**
 * Acts as a radio button within the menu: `aria-checked` tells a screen reader what the round
 * mark, hidden from it, shows to the eye.
 */
function LevelRow({ title, isChosen, onChoose }: LevelRowProps) {
  const { t } = useTranslation()
  return (
    <DropdownMenuItem role="menuitemradio" aria-checked={isChosen} onSelect={onChoose} className="group justify-between">
      <span>{t(title)}</span>
      <span
        aria-hidden
        className={mergeClassNames(
          'size-4 shrink-0 rounded-full',
          isChosen
            ? 'border-5 border-fill bg-white group-data-[highlighted]:border-white group-data-[highlighted]:bg-fill'
            : 'border border-edge',
        )}
      />
    </DropdownMenuItem>
  )
}
