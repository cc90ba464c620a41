/*
 * Draws one audit entry as a button with icon, actor, action and time, and below it the entry's
 * details when open. Whether it is open is the caller's to say; the row merely reports clicks. The
 * raw action is used twice: normalized to choose the icon and tone, and turned into plain words
 * for the sentence.
 */
import { ChevronDown } from 'lucide-react'
import type { AuditLogEntry } from '@/core/records'
import { isRecord } from '@/core/shapes'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { showDate } from '@/ui/translation/dates'
import { translateIfKnown } from '@/ui/translation/translate'
import { toneClasses } from '../EntryRow'
import { useTranslation } from '../texts'
import { auditLooks, normalizeAuditAction } from './auditActions'

type AuditRowProps = { entry: AuditLogEntry; isOpen: boolean; onToggle(): void }

/**
 * Turns any detail into text. Objects and arrays become JSON, as String would give '[object
 * Object]'; null and undefined become empty text, while 0 and false stay visible as '0' and
 * 'false'.
 */
const shown = (value: unknown): string => (typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value ?? ''))

/** One change, with everything that is known of it when it is opened. */
export function AuditRow({ entry, isOpen, onToggle }: AuditRowProps) {
  const { t } = useTranslation()
  const { action, actorName, actorAvatar, targetName, createdAt, details } = entry
  // Each normalized type has a look, so the lookup needs no guard. Looks without a tone are drawn
  // as 'plain'.
  const { icon: Icon, tone = 'plain' } = auditLooks[normalizeAuditAction(action)]
  // 'CHANNEL_CREATE' becomes 'channel create', which is then translated if the phrase is known. An
  // empty action reads 'action'.
  const words = (action || 'action').toLowerCase().replaceAll('_', ' ')
  // Details that aren't a record are wrapped under the key info, so that Object.entries has an
  // object to work on. The text 'spam' gives a single line, 'info: spam'.
  const facts = Object.entries(isRecord(details) ? details : { info: details })
  // An entry without an actor's name is shown as 'Admin', both in the sentence and for the avatar.
  // When showDate gives no text for the time, the words for 'just now' take its place.
  return (
    <li className="lazy-14 rounded-lg">
      <button
        type="button"
        aria-expanded={isOpen}
        className="-mx-2 flex min-h-14 w-[calc(100%+1rem)] items-center gap-3 rounded-lg px-2 py-1.5 text-left -outline-offset-2 transition-colors hover:bg-hover"
        onClick={onToggle}
      >
        <span className={mergeClassNames('grid size-8 shrink-0 place-items-center rounded-lg', toneClasses[tone])}>
          <Icon aria-hidden className="size-4" strokeWidth={1.75} />
        </span>
        <UserAvatar name={actorName || 'Admin'} imageUrl={actorAvatar} size={28} className="max-sm:hidden" />
        <span className="min-w-0 flex-1">
          <span className="block text-sm wrap-anywhere">
            <strong className="font-semibold">{actorName || 'Admin'}</strong> {translateIfKnown(words, t)}{' '}
            <span className="font-medium">{targetName}</span>
          </span>
          <time dateTime={createdAt} className="block text-xs/4.5 text-quiet tabular-nums">
            {showDate(createdAt, 'D MMM, HH:mm', t) || t('Baru saja')}
          </time>
        </span>
        <ChevronDown aria-hidden className={mergeClassNames('size-4 shrink-0 text-quiet transition-transform', isOpen && 'rotate-180')} />
      </button>
      {isOpen && (
        <div className="mt-1 mb-3 ml-11 border-t border-line pt-2 text-xs/5">
          <p className="font-semibold">{t('Audit Entry Details')}:</p>
          <dl>
            {facts.map(([key, value]) => (
              <div key={key} className="flex gap-2">
                <dt className="shrink-0 text-quiet">{key}:</dt>
                <dd className="min-w-0 font-mono text-2xs/5 wrap-anywhere">{shown(value)}</dd>
              </div>
            ))}
          </dl>
        </div>
      )}
    </li>
  )
}
