/*
 * Shows an alert for each late refusal of one list, with a button to copy what was written and one
 * to close it. The changes live in a store outside React: a subscription draws them anew when the
 * store tells of a change, and closing calls `forgetRefused` instead of hiding anything here.
 * Without refusals it draws nothing.
 */
import { X } from 'lucide-react'
import { useSyncExternalStore } from 'react'
import { unsentListChanges } from '@/core/outbox/listChangeShelf'
import type { ListChange } from '@/core/records'
import { refused } from '@/core/services/answers'
import { forgetRefused, lateRefusals } from '@/core/services/listChanges'
import { watchLists } from '@/core/services/ownLists'
import { CopyButton } from '../CopyButton'
import { refusalText } from '../forms/refusalText'
import { IconButton } from '../IconButton'
import { mergeClassNames } from '../mergeClassNames'
import { useTranslation } from '../texts'

type LateRefusalsProps = { list: ListChange['list']; className?: string }

/** Changes that had waited for the service and were put back in the end: why, and what was written there, until it has been read. */
export function LateRefusals({ list, className }: LateRefusalsProps) {
  const { t } = useTranslation()
  // React compares snapshots by identity, so the read function must give the same array until
  // something changes; a fresh one at every call would draw without end.
  const unsent = useSyncExternalStore(watchLists, unsentListChanges)
  // The record id is the key, so a record may appear once at most in this result. The name is
  // taken from `name`, else `title`, else `platformName`; whatever is missing is left out along
  // with its separator.
  return lateRefusals(list, unsent).map((change) => {
    const { recordId, refusal, fields } = change
    const { title, platformName, name = title ?? platformName, description } = fields as Partial<Record<string, string>>
    return (
      <div
        key={recordId}
        role="alert"
        className={mergeClassNames('flex items-center gap-1 rounded-lg bg-danger-tint py-1 pr-1 pl-3 text-sm text-danger-text', className)}
      >
        <p className="min-w-0 flex-1 py-1 wrap-anywhere">{[name, refusalText(refused(refusal), t)].filter(Boolean).join(': ')}</p>
        {description && <CopyButton text={[name, description].filter(Boolean).join('\n\n')} label={t('Salin')} variant="ghost" size="xs" />}
        <IconButton icon={X} size="icon-xs" label={t('Tutup')} className="text-danger-text" onClick={() => forgetRefused(change)} />
      </div>
    )
  })
}
