/*
 * Records from the moment it mounts and ends in one of three ways: sent, thrown away, or kept when
 * it is unmounted with neither done. The `recording` ref tells these apart: sending and cancelling
 * empty it, so the cleanup finds a recording only when nobody has decided about it. The microphone
 * is released on unmount in each case.
 */
import { SendHorizontal, X } from 'lucide-react'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import { Button } from '@/ui/Button'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useUnsaved } from '@/ui/useUnsaved'
import { clockText } from '../../messages/attachments/clockText'
import { useTranslation } from '../texts'
import { type MicrophoneFailure, recordVoice } from './recordVoice'

type VoiceNoteRecorderProps = {
  onSendVoiceNote(recording: Blob, seconds: number): void
  /** The person has opened a page without a text box, and neither sent it nor thrown it away. */
  onKeepVoiceNote(recording: Blob, seconds: number): void
  /** `failure` says why there is no recording, when the person did not want it so. */
  onCancel(failure?: string): void
  /** Where it goes, when another channel is open by now. */
  place?: string
  className?: string
}

const failures: Record<MicrophoneFailure, KnownText> = {
  unsupported: 'Browser Anda tidak mendukung perekaman mikrofon.',
  refused: 'Gagal mengakses mikrofon. Pastikan izin mikrofon telah diberikan.',
}

/** Takes the place of the text while a voice note is recorded. */
export function VoiceNoteRecorder({ onSendVoiceNote, onKeepVoiceNote, onCancel, place, className }: VoiceNoteRecorderProps) {
  const { t } = useTranslation()
  const [seconds, setSeconds] = useState(0)
  const recording = useRef<ReturnType<typeof recordVoice>>(null) // until it is sent or thrown away
  // From the first full second there is something to lose; `keep` uses the same limit.
  useUnsaved(seconds > 0)
  // An effect event, because the effect below runs once but must reach the current `onCancel` and
  // language.
  const fail = useEffectEvent((failure: MicrophoneFailure) => onCancel(t(failures[failure])))
  // A recording that hasn't reached one second is dropped. `finish` may also answer with nothing,
  // and then nothing is kept.
  const keep = useEffectEvent(async () => {
    const note = seconds > 0 && (await recording.current?.finish())
    if (note) onKeepVoiceNote(note.recording, note.seconds)
  })

  useEffect(() => {
    const current = recordVoice({ onSecond: setSeconds, onFailure: (failure) => fail(failure) })
    recording.current = current
    return () => {
      // Must come before `close`: `keep` calls `finish` before its first wait, so `finish` stops
      // the recorder itself and waits for the last slice. Were it closed first, `finish` would
      // find it inactive and return without that slice.
      void keep()
      current.close()
    }
  }, [])

  // `finish` is called before the ref is emptied, and the ref is emptied before the wait, so an
  // unmount in between doesn't keep the same note a second time. Without a note, as when the
  // microphone hasn't been granted yet, it ends like a cancel.
  const send = async () => {
    const finishing = recording.current?.finish()
    recording.current = null
    const note = await finishing
    if (note) onSendVoiceNote(note.recording, note.seconds)
    else onCancel()
  }
  const cancel = () => {
    // Without this the cleanup would keep what the person has just thrown away.
    recording.current = null
    onCancel()
  }

  return (
    <section
      aria-label={t('Pesan suara')}
      className={mergeClassNames('flex min-h-12.5 items-center gap-3 py-1.5 pr-1.5 pl-4 lg:min-h-11.5', className)}
    >
      <span aria-hidden className="size-2.5 shrink-0 animate-pulse rounded-full bg-danger" />
      <span role="timer" className="text-sm font-semibold tabular-nums">
        {clockText(seconds)}
      </span>
      <span className="hidden truncate text-sm text-quiet sm:inline">
        {place ? t('Pesan suara untuk {{place}}', { place }) : t('Merekam pesan suara...')}
      </span>
      <Button
        type="button"
        variant="ghost"
        size="sm"
        title={t('Batal merekam')}
        aria-label={t('Batal merekam')}
        className="ml-auto"
        onClick={cancel}
      >
        <X aria-hidden />
        <span className="hidden sm:inline">{t('Batal')}</span>
      </Button>
      <Button type="button" size="sm" autoFocus title={t('Kirim pesan suara')} aria-label={t('Kirim pesan suara')} onClick={send}>
        <SendHorizontal aria-hidden />
        {t('Kirim')}
      </Button>
    </section>
  )
}
