/*
 * Draws the welcome at the beginning of a channel: an icon for its type, a title, and its
 * description or a standard sentence. The invite button depends on the reader's rights, the edit
 * button on whether the owner passed a handler. Inviting is announced as a window event, so this
 * component needs no callback for it, whereas editing hands the channel back to the owner.
 */
import { Hash, type LucideIcon, Megaphone, MessagesSquare, Pencil, UserRoundPlus, Volume2 } from 'lucide-react'
import { useOwnRights } from '@/core/ownRights'
import type { Channel } from '@/core/records'
import { announce } from '@/core/windowEvents'
import { Button } from '@/ui/Button'
import { renderFormattedMessage } from '../../markup/renderFormattedMessage'
import { useTranslation } from '../../texts'
import { Welcome } from './Welcome'

/**
 * Types without an entry, `text` among them, get the `Hash` icon.
 */
const icons: Partial<Record<string, LucideIcon>> = { voice: Volume2, announcement: Megaphone, forum: MessagesSquare }

type ColonyStartProps = { channel: Channel; onOpenEditChannel?(channel: Channel): void }

export function ColonyStart({ channel, onOpenEditChannel }: ColonyStartProps) {
  const { t } = useTranslation()
  const { name, description, type = 'text' } = channel
  const Icon = icons[type] ?? Hash
  const may = useOwnRights()
  // An empty description also falls back to the standard sentence. The marker goes in any case and
  // wherever it stands, with the space before it: "Rapat (Member) Senin" becomes "Rapat Senin".
  // The title keeps the name as it is.
  const text = (description || t('Ini adalah awal dari channel #{{name}}.', { name })).replace(/\s*\(member\)/gi, '')
  return (
    <Welcome
      title={t('Selamat datang di #{{name}}!', { name })}
      text={renderFormattedMessage(text)}
      face={
        <span className="grid size-16 place-items-center rounded-full bg-accent text-accent-foreground">
          <Icon aria-hidden className="size-8" strokeWidth={1.75} />
        </span>
      }
    >
      {may('invite') && (
        <Button type="button" variant="secondary" size="sm" onClick={() => announce('quorvane_open_invite')}>
          <UserRoundPlus aria-hidden />
          {t('Undang Teman')}
        </Button>
      )}
      {onOpenEditChannel && (
        <Button type="button" variant="ghost" size="sm" title={t('Edit Channel')} onClick={() => onOpenEditChannel(channel)}>
          <Pencil aria-hidden />
          {t('Edit Channel')}
        </Button>
      )}
    </Welcome>
  )
}
