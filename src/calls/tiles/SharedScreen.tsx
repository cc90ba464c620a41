/*
 * Shows the screen that somebody shares, with a label on top, and a waiting text while its stream
 * is not there yet. Only the person who shares gets the button to stop, which leaves the stopping
 * to the caller.
 */
import { ScreenShare } from 'lucide-react'
import { Button } from '@/ui/Button'
import { ScreenVideo } from '../devices/StreamVideo'
import { useTranslation } from '../texts'
import type { CallPerson } from './useCallPeople'

type SharedScreenProps = { sharing: CallPerson; onStop(): void }

/** The shared screen, whole. */
export function SharedScreen({ sharing, onStop }: SharedScreenProps) {
  const { t } = useTranslation()
  // For others, screen can be null while they count as sharing: the news of it may come before the
  // picture. The text then holds the place.
  const { isOwn, name, screen } = sharing
  // Used twice, as the name of the section for screen readers and as the visible label, so both
  // say the same.
  const label = isOwn ? t('Layar Anda (Live)') : t('Layar {{name}} (Live)', { name })
  return (
    <section aria-label={label} className="relative min-h-0 flex-1 overflow-hidden rounded-xl bg-black text-white">
      {screen ? (
        <ScreenVideo stream={screen} className="absolute inset-0" />
      ) : (
        <p className="grid size-full place-content-center justify-items-center gap-3 text-sm">
          <ScreenShare aria-hidden className="size-8 motion-safe:animate-pulse" />
          {t('Menghubungkan streaming layar...')}
        </p>
      )}
      <p className="absolute top-2 left-2 flex items-center gap-1.5 rounded-md bg-black/60 px-2 py-1 text-xs font-semibold">
        <span aria-hidden className="size-2 rounded-full bg-danger motion-safe:animate-pulse" />
        <span>{label}</span>
      </p>
      {isOwn && (
        <Button type="button" variant="destructive" size="sm" className="absolute top-2 right-2" onClick={onStop}>
          {t('Hentikan Berbagi')}
        </Button>
      )}
    </section>
  )
}
