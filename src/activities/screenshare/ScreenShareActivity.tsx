/*
 * Chooses between the running screen share and the invitation to start one, depending on whether
 * there is a stream. A running share gets a stop button whose wording depends on whose screen it
 * is. Without a stream, the start button appears only when a toggle handler is passed; otherwise
 * the text asks the user to join the call first.
 */
import { MonitorUp, ShieldCheck } from 'lucide-react'
import { Button } from '@/ui/Button'
import type { ActivityPaneProps } from '../ActivityPaneProps'
import { useTranslation } from '../texts'
import { RunningScreenShare } from './RunningScreenShare'

/** The screen that somebody in the call shows, or the way to show one's own. */
export function ScreenShareActivity({ isScreenSharing, screenStream, onToggleScreenShare, onStopActivity }: ActivityPaneProps) {
  // Stands before the early return because React needs the same hooks in the same order on each
  // render.
  const { t } = useTranslation()

  if (screenStream) {
    // A missing isScreenSharing counts as somebody else's screen, and a missing onStopActivity
    // makes the stop button do nothing.
    return <RunningScreenShare stream={screenStream} isOwn={isScreenSharing === true} onStop={() => onStopActivity?.()} />
  }
  return (
    <div className="relative grid min-h-0 flex-1 place-items-center overflow-y-auto p-4">
      <div className="flex max-w-md flex-col items-center gap-4 text-center">
        <span className="grid size-14 place-items-center rounded-tile bg-tint text-link">
          <MonitorUp aria-hidden className="size-7" strokeWidth={1.75} />
        </span>
        <div className="space-y-2">
          <h3 className="text-lg/6 font-bold">{t('Berbagi Layar')}</h3>
          <p className="text-sm/5.5 text-quiet">
            {onToggleScreenShare
              ? t('Tunjukkan layar, jendela, atau tab Anda kepada semua orang dalam panggilan ini.')
              : t('Masuk ke panggilan dulu untuk berbagi layar.')}
          </p>
        </div>
        {onToggleScreenShare && (
          <>
            <Button type="button" onClick={onToggleScreenShare}>
              <MonitorUp aria-hidden />
              {t('Mulai Bagikan Layar Sekarang')}
            </Button>
            <p className="flex items-center gap-1.5 text-xs text-quiet">
              <ShieldCheck aria-hidden className="size-3.5 shrink-0" />
              {t('Dienkripsi di antara para peserta, tanpa rekaman colony')}
            </p>
          </>
        )}
      </div>
    </div>
  )
}
