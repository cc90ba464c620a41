/*
 * Draws a voice note as a play button, a row of clickable bars, a clock and a speed button. The
 * state of playing comes from `useAudioPlayer`, whose `audio` part is spread over the audio
 * element: its events move `time`, and each render derives progress, clock and bar colours from
 * it. Clicks and arrow keys both end in `seek`, which takes a share of the whole from 0 to 1, not
 * seconds. The bars are computed from the address, not from the sound.
 */
import { Pause, Play } from 'lucide-react'
import type { KeyboardEvent } from 'react'
import { Button } from '@/ui/Button'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../../texts'
import { clockText } from './clockText'
import { useAudioPlayer } from './useAudioPlayer'
import { waveform } from './waveform'

type VoiceNotePlayerProps = {
  /**
   * Also seeds the bars and is the key under which the place is kept.
   */
  url: string
  /** Seconds, as the sender's device has counted them. */
  duration?: number
  name?: string
  className?: string
}

/**
 * How many bars a key moves; a key that isn't listed gives undefined.
 */
const steps: Partial<Record<string, number>> = { ArrowLeft: -1, ArrowDown: -1, ArrowRight: 1, ArrowUp: 1 }

export function VoiceNotePlayer({ url, duration, name, className }: VoiceNotePlayerProps) {
  const { t } = useTranslation()
  const { isPlaying, time, total, speed, audio, togglePlaying, seek, changeSpeed } = useAudioPlayer(url, duration)
  const heights = waveform(url)
  // Without a known length the share stays 0 instead of becoming NaN.
  const progress = total > 0 ? time / total : 0
  // At rest the whole length shows, even if the note was left halfway; the time played shows while
  // it plays or when no length is known.
  const clock = clockText(isPlaying || total === 0 ? time : total)
  const Icon = isPlaying ? Pause : Play

  function onKeyDown(event: KeyboardEvent) {
    const step = steps[event.key]
    if (!step) return
    // Keeps the arrow keys from scrolling the list as well; other keys have returned above and
    // keep their usual effect.
    event.preventDefault()
    // From the middle of 28 bars, ArrowRight leads to 0.5 + 1/28 = 15/28, which is second 15 of a
    // 28 s note. The limits hold it within the recording at both ends.
    seek(Math.min(1, Math.max(0, progress + step / heights.length)))
  }

  return (
    <div className={mergeClassNames('flex w-full max-w-84 items-center gap-3 rounded-xl border border-line bg-card p-2.5', className)}>
      <audio preload="metadata" {...audio} />
      <Button
        type="button"
        size="icon"
        aria-label={t(isPlaying ? 'Jeda pesan suara' : 'Putar pesan suara')}
        className="rounded-full"
        onClick={togglePlaying}
      >
        <Icon aria-hidden className="size-4 fill-current" strokeWidth={1.75} />
      </Button>
      <div className="min-w-0 flex-1">
        <div
          role="slider"
          tabIndex={0}
          title={t('Klik untuk melompat')}
          aria-label={t('Posisi pesan suara')}
          aria-valuemin={0}
          aria-valuemax={Math.round(total)}
          aria-valuenow={Math.round(time)}
          aria-valuetext={clockText(time)}
          onKeyDown={onKeyDown}
          className="flex h-7 items-center rounded-sm"
        >
          {heights.map((height, bar) => (
            <button
              // biome-ignore lint/suspicious/noArrayIndexKey: a bar is its place
              key={bar}
              type="button"
              tabIndex={-1}
              aria-hidden
              onClick={() => seek(bar / heights.length)}
              className="flex h-full min-w-0 flex-1 items-center justify-center"
            >
              <span
                className={mergeClassNames('w-0.75 rounded-full', bar / heights.length <= progress ? 'bg-link' : 'bg-edge')}
                style={{ height: `${height}%` }}
              />
            </button>
          ))}
        </div>
        <p className="flex gap-2 text-xs text-quiet">
          <span className="tabular-nums">{clock}</span>
          <span className="truncate">{name || t('Pesan Suara')}</span>
        </p>
      </div>
      <Button
        type="button"
        variant="secondary"
        size="xs"
        title={t('Ubah kecepatan putar')}
        className="w-10 tabular-nums"
        onClick={changeSpeed}
      >
        {speed}x
      </Button>
    </div>
  )
}
