/*
 * Shows the workflow tool in a frame, with buttons to reload it or open it in a new tab. Without a
 * configured address it shows only an explanation. An error reported by the frame switches to a
 * second explanation, from which a retry mounts the frame again.
 */
import { ExternalLink, RotateCw, TriangleAlert } from 'lucide-react'
import { useState } from 'react'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { EmptyState } from '@/ui/page/EmptyState'
import { useTranslation } from '../texts'
import { buildFlowUrl } from './buildFlowUrl'

/**
 * The framed page may run scripts, keep its own origin and thus its own storage, send forms and
 * open windows. Navigation of the surrounding tab is not in the list, so the browser denies it.
 */
const mayInFrame = 'allow-scripts allow-same-origin allow-forms allow-popups allow-modals allow-downloads'

/** The workflow tool, a page of its own. It knows by its own sign-in who looks at it. */
export function FlowActivity() {
  const { t } = useTranslation()
  const address = buildFlowUrl()
  // Serves as the frame's `key`: a new number makes React discard the old frame and load the
  // address from the start, which setting the same `src` again would not do.
  const [attempt, setAttempt] = useState(0)
  const [blocked, setBlocked] = useState(false)
  const reload = () => {
    // Must be cleared as well, since the frame is not rendered while `blocked` is true and a
    // higher attempt alone would change nothing.
    setBlocked(false)
    setAttempt(attempt + 1)
  }

  // The hooks stand above this return because React needs them to run in the same order on every
  // render.
  if (!address) {
    return (
      <EmptyState
        className="flex-1"
        icon={<TriangleAlert aria-hidden />}
        title={t('Quorvane Flow belum tersedia di sini')}
        description={t('Pengelola layanan ini belum mengatur alamat Quorvane Flow.')}
      />
    )
  }
  // Shared by both links to the tool; `noopener noreferrer` keeps the new tab from reaching this
  // window or learning where it was opened.
  const newTab = { href: address, target: '_blank', rel: 'noopener noreferrer' }
  if (blocked) {
    return (
      <EmptyState
        role="alert"
        className="flex-1"
        icon={<TriangleAlert aria-hidden />}
        title={t('Tidak dapat menampilkan Quorvane Flow dalam bingkai')}
        description={t(
          'Browser Anda membatasi penyematan halaman karena kebijakan keamanan (CSP). Anda dapat tetap membuka dan menggunakan Quorvane Flow secara langsung.',
        )}
        action={
          <span className="flex flex-wrap justify-center gap-2">
            <Button type="button" onClick={reload}>
              <RotateCw aria-hidden />
              {t('Coba lagi')}
            </Button>
            <Button asChild variant="secondary">
              <a {...newTab}>
                <ExternalLink aria-hidden />
                {t('Buka di Tab Baru')}
              </a>
            </Button>
          </span>
        }
      />
    )
  }
  return (
    <div className="relative flex min-h-0 flex-1">
      <iframe
        key={attempt}
        title="Quorvane Flow"
        src={address}
        sandbox={mayInFrame}
        allow="clipboard-read; clipboard-write; fullscreen"
        className="size-full border-0 bg-background"
        onError={() => setBlocked(true)}
      />
      <div className="absolute top-2 right-2 flex gap-1.5">
        <IconButton icon={RotateCw} label={t('Muat Ulang')} variant="secondary" onClick={reload} />
        {/* Always here: of a page that refuses to stand in a frame the browser says nothing. */}
        <Button asChild variant="secondary" size="icon-sm" title={t('Buka di Tab Baru')} aria-label={t('Buka di Tab Baru')}>
          <a {...newTab}>
            <ExternalLink aria-hidden strokeWidth={1.75} />
          </a>
        </Button>
      </div>
    </div>
  )
}
