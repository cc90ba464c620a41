/*
 * Draws the line above a message's body: name, tag or badge, pin mark, time and the mark for what
 * isn't sent yet. Whether the message speaks for an app is decided by the caller, and that choice
 * changes both the name's look and the tag beside it.
 */
import { Pin, Sparkles } from 'lucide-react'
import type { Message } from '@/core/records'
import { UnsentMark } from '@/ui/lists/UnsentMark'
import { Tag } from '@/ui/Tag'
import { showDate } from '@/ui/translation/dates'
import { PersonName } from '../members/PeopleLooks'
import { useTranslation } from '../texts'
import { assistant } from './assistant'
import { AppTag } from './CommandLine'
import { RoleBadge } from './RoleBadge'

const AgentTag = () => (
  <Tag className="bg-tint text-link">
    <Sparkles aria-hidden />
    AI AGENT
  </Tag>
)

type MessageBylineProps = { msg: Message; name: string; isActivity: boolean }

/** Who wrote it, what they are, and when. */
export function MessageByline({ msg, name, isActivity }: MessageBylineProps) {
  // An app's name is given no person id, or it would wear the colour and font of whoever sent the
  // invitation. The assistant's tag goes before the others: its sender id is checked first, and
  // badge is used just when that fails.
  const { t } = useTranslation()
  const badge = isActivity ? <AppTag /> : <RoleBadge role={msg.senderRole} />
  return (
    <div className="flex h-5 items-center gap-1.5 text-xs text-quiet">
      <span className="truncate text-base/5 font-semibold text-foreground">
        <PersonName personId={isActivity ? undefined : msg.senderId}>{name}</PersonName>
      </span>
      {msg.senderId === assistant.id ? <AgentTag /> : badge}
      {msg.isPinned && (
        <span className="flex shrink-0 items-center gap-0.75">
          <Pin aria-hidden className="size-3" />
          {t('Tersemat')}
        </span>
      )}
      <time dateTime={msg.createdAt} className="ml-0.5 shrink-0 tabular-nums">
        {showDate(msg.createdAt, 'HH:mm', t)}
      </time>
      <UnsentMark {...msg} />
    </div>
  )
}
