/*
 * Shows a problem as an alert, which screen readers announce, with a button that only calls
 * onClose: whoever holds the text has to take the notice away.
 */
import { X } from 'lucide-react'
import { IconButton } from '@/ui/IconButton'
import { useTranslation } from '../texts'

/** Why something in the list could not be done. */
export function SidebarNotice({ text, onClose }: { text: string; onClose(): void }) {
  const { t } = useTranslation()
  return (
    <p role="alert" className="mr-2 mb-1 ml-1 flex items-center gap-1 rounded-lg bg-danger-tint py-1 pr-1 pl-3 text-xs text-danger-text">
      <span className="min-w-0 flex-1 break-words">{text}</span>
      <IconButton icon={X} size="icon-xs" label={t('Tutup')} className="text-danger-text" onClick={onClose} />
    </p>
  )
}
