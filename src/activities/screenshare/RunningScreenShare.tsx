import { Maximize, MonitorOff, X } from 'lucide-react'
import { useEffect, useRef } from 'react'
import { Button } from '@/ui/Button'
import { useTranslation } from '../texts'

/** The picture stays the same element whatever stream it shows, so that full screen lasts through a change. */
export function RunningScreenShare({ stream, isOwn, onStop }: { stream: MediaStream; isOwn: boolean; onStop(): void }) {
  const { t } = useTranslation()
  const video = useRef<HTMLVideoElement>(null)
  useEffect(() => {
    if (video.current) video.current.srcObject = stream
  }, [stream])

  return (
    <div className="group relative min-h-0 flex-1 bg-black">
      {/* The sound has its own element; with it, a browser might not show the picture before a press. */}
      <video ref={video} autoPlay playsInline muted className="absolute inset-0 size-full object-contain" />
      <p className="absolute top-3 left-3 flex items-center gap-2 rounded-lg bg-black/60 px-2.5 py-1 text-xs font-semibold text-white">
        <span className="size-2 rounded-full bg-alert motion-safe:animate-pulse" />
        {t('Layar Langsung')}
      </p>
      <div className="absolute inset-x-0 bottom-3 flex justify-center gap-2 px-3 opacity-80 transition-opacity group-hover:opacity-100 focus-within:opacity-100">
        <Button type="button" variant="secondary" onClick={() => void video.current?.requestFullscreen?.().catch(() => undefined)}>
          <Maximize aria-hidden />
          {t('Layar Penuh')}
        </Button>
        <Button type="button" variant="destructive" onClick={onStop}>
          {isOwn ? <MonitorOff aria-hidden /> : <X aria-hidden />}
          {t(isOwn ? 'Hentikan Berbagi' : 'Tutup Aktivitas')}
        </Button>
      </div>
    </div>
  )
}
