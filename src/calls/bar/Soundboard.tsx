/*
 * Shows `soundboardSounds` as a grid of two columns and plays the pressed one through
 * `playSoundboardSound`. The pressed button is lit for a moment: its id goes into state, and a
 * single timer takes it out again. The light follows the press and not the sound, so it shows even
 * when the volume is zero and nothing is heard.
 */
import { useRef, useState } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../texts'
import { playSoundboardSound } from './playSoundboardSound'
import { soundboardSounds } from './soundboardSounds'

/**
 * In milliseconds, and the same for long and short sounds.
 */
const glow = 700

/** Short effects, heard on this device. */
export function Soundboard() {
  const { t } = useTranslation()
  const [activeSoundId, setActiveSoundId] = useState<string | null>(null)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const play = (id: string) => {
    playSoundboardSound(id)
    setActiveSoundId(id)
    // Without this the timer of an earlier press would put out the light of a later one: after
    // presses at 0 and 500 ms it would go dark at 700 instead of 1200.
    clearTimeout(timer.current)
    timer.current = setTimeout(() => setActiveSoundId(null), glow)
  }
  return (
    <>
      <header className="mb-2.5 flex items-baseline justify-between px-1">
        <h2 className="text-sm font-semibold">{t('Soundboard Suara')}</h2>
        <span className="text-xs text-quiet">{t('Hanya kamu yang mendengarnya')}</span>
      </header>
      <div className="grid max-h-60 grid-cols-2 gap-1.5 overflow-y-auto">
        {soundboardSounds.map(({ id, name, emoji, desc }) => (
          <button
            key={id}
            type="button"
            onClick={() => play(id)}
            className={mergeClassNames(
              'flex items-center gap-2 rounded-lg border border-line px-2.5 py-2 text-left hover:bg-press',
              id === activeSoundId && 'border-link bg-tint hover:bg-tint',
            )}
          >
            <span aria-hidden className="text-xl">
              {emoji}
            </span>
            <span className="min-w-0">
              <span className="block truncate text-sm font-medium">{t(name)}</span>
              <span className="block truncate text-xs text-quiet">{t(desc)}</span>
            </span>
          </button>
        ))}
      </div>
    </>
  )
}
