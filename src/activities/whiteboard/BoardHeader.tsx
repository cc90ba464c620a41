/*
 * Draws the bar above the whiteboard: the title, whether the drawing is in step, how many people
 * are there, and the button that clears it. It keeps no state of its own; the connection comes
 * from the socket and the rest from whoever renders it. Without `onClear` the button is disabled,
 * which is how the bar looks while the board is still loading.
 */
import { Eraser, Sparkles } from 'lucide-react'
import { useSocketState } from '@/core/socket/SocketProvider'
import { Button } from '@/ui/Button'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useApp } from '../catalogue/useApps'
import { useTranslation } from './texts'

type BoardHeaderProps = { isSynced: boolean; peopleCount: number; onClear?(): void }

export function BoardHeader({ peopleCount, onClear, ...props }: BoardHeaderProps) {
  const { t } = useTranslation()
  // Both must hold: a board that was in step when the connection broke still passes true, and
  // would otherwise show as synced while offline.
  const isSynced = useSocketState().isConnected && props.isSynced
  const { title } = useApp('whiteboard')
  return (
    <header className="flex h-12 shrink-0 items-center gap-3 border-b border-line px-4 text-xs">
      <Sparkles aria-hidden className="size-4 shrink-0 text-link" />
      <h3 className="min-w-0 truncate text-sm font-semibold">{title}</h3>
      <span role="status" className="flex items-center gap-1.5 text-quiet">
        <span className={mergeClassNames('size-2 rounded-full', isSynced ? 'animate-pulse bg-ok motion-reduce:animate-none' : 'bg-warn')} />
        <span className="max-sm:sr-only">{t(isSynced ? 'Tersinkron' : 'Syncing...')}</span>
      </span>
      <span className="flex-1 text-right text-quiet tabular-nums">
        <span className="max-sm:sr-only">{t('{{count}} Aktif', { count: peopleCount })}</span>
      </span>
      <Button type="button" variant="secondary" size="sm" title={t('Bersihkan Semua Gambar')} disabled={!onClear} onClick={onClear}>
        <Eraser aria-hidden />
        <span className="max-sm:sr-only">{t('Bersihkan')}</span>
      </Button>
    </header>
  )
}
