/*
 * Warns that a username wasn't found and offers the invite link instead. As an alert it is read
 * out when it appears, without taking the focus from the search field.
 */
import { Copy, TriangleAlert } from 'lucide-react'
import { Button } from '@/ui/Button'
import { useTranslation } from '../texts'

/**
 * The username comes without its @, which the translated text adds. isCopied is the state that the
 * link field shows too, so copying there changes this button as well.
 */
type UserNotFoundProps = { username: string; isCopied: boolean; onCopy(): void }

/** Whoever isn't here yet can still come by the link. */
export function UserNotFound({ username, isCopied, onCopy }: UserNotFoundProps) {
  const { t } = useTranslation()
  return (
    <section role="alert" className="mt-3 shrink-0 rounded-lg bg-warn-tint p-3 text-xs">
      <h3 className="flex items-start gap-1.5 font-semibold text-warn-text">
        <TriangleAlert aria-hidden className="mt-px size-3.5 shrink-0" />
        <span className="wrap-anywhere">{t('Pengguna @{{name}} tidak ditemukan', { name: username })}</span>
      </h3>
      <p className="mt-1 text-soft">{t('Bagikan tautan undangan ini kepada mereka agar dapat bergabung.')}</p>
      <Button type="button" variant="secondary" size="sm" className="mt-2" onClick={onCopy}>
        <Copy aria-hidden />
        {t(isCopied ? 'Link Tersalin!' : 'Salin Link Undangan Otomatis')}
      </Button>
    </section>
  )
}
