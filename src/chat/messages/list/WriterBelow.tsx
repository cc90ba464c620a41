import { useState } from 'react'
import type { Message } from '@/core/records'
import { useTranslation } from '../../texts'

/** Far from the end the newest rows aren't in the page: a screen reader then hears at least who writes there. */
export function WriterBelow({ newest, isInPage }: { newest: Message | undefined; isInPage: boolean }) {
  const { t } = useTranslation()
  const moment = newest?.createdAt ?? ''
  const [seen, setSeen] = useState(moment)
  if (isInPage && seen !== moment) setSeen(moment)
  return (
    <p aria-live="polite" className="sr-only">
      {!isInPage && newest && moment > seen && <span key={newest.id}>{t('Pesan baru dari {{name}}', { name: newest.senderName })}</span>}
    </p>
  )
}
