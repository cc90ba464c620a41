/*
 * Asks the reader to accept or ignore a message request from somebody who isn't a contact, and
 * hands the answer to the parent.
 */
import type { MessageRequest } from '@/core/records'
import { Button } from '@/ui/Button'
import { useTranslation } from '../texts'

type MessageRequestBannerProps = {
  request: MessageRequest
  onAccept(request: MessageRequest): void
  onIgnore(request: MessageRequest): void
}

/**
 * Keeps no state and doesn't hide itself: after a click it stays until the parent stops rendering
 * it, and until then each further click calls the handler again. Both handlers get the whole
 * request, so the parent needn't look it up.
 */
export function MessageRequestBanner({ request, onAccept, onIgnore }: MessageRequestBannerProps) {
  const { t } = useTranslation()
  return (
    <aside className="mx-2 mt-1 flex shrink-0 flex-wrap items-center gap-2 rounded-xl border border-line bg-card px-3 py-2 lg:mx-4">
      <p className="min-w-60 flex-1 text-sm text-soft">
        <strong className="text-foreground">
          {t('Permintaan Pesan dari')} {request.name}:
        </strong>{' '}
        {t('Pengguna ini bukan kontak Anda. Terima pesan untuk memulai percakapan.')}
      </p>
      <div className="ml-auto flex gap-2">
        <Button type="button" variant="secondary" size="sm" onClick={() => onIgnore(request)}>
          {t('Abaikan')}
        </Button>
        <Button type="button" size="sm" onClick={() => onAccept(request)}>
          {t('Terima DM')}
        </Button>
      </div>
    </aside>
  )
}
