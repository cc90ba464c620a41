import { useRef, useState } from 'react'

const speeds = [1, 1.5, 2]

/** Spread `audio` over an audio element; the rest is what a player shows and does. */
export function useAudioPlayer(duration = 0) {
  const element = useRef<HTMLAudioElement>(null)
  const [isPlaying, setPlaying] = useState(false)
  const [time, setTime] = useState(0)
  const [measured, setMeasured] = useState(0)
  const [speed, setSpeed] = useState(1)
  const total = measured || duration

  function readDuration() {
    const length = element.current?.duration ?? Number.NaN
    // What a browser has recorded itself reports an endless duration: then the sender's figure stays.
    if (Number.isFinite(length)) setMeasured(Math.round(length))
  }

  return {
    isPlaying,
    time,
    total,
    speed,

    audio: {
      ref: element,
      onLoadedMetadata: readDuration,
      onTimeUpdate: () => setTime(element.current?.currentTime ?? 0),
      onPause: () => setPlaying(false),
      onEnded: () => {
        setPlaying(false)
        setTime(0)
      },
    },

    async togglePlaying() {
      if (isPlaying) return element.current?.pause()
      try {
        await element.current?.play()
        setPlaying(true)
      } catch {
        setPlaying(false) // nothing to play there, or the browser forbids it
      }
    },

    seek(share: number) {
      if (!element.current || total === 0) return
      element.current.currentTime = share * total
      setTime(share * total)
    },

    changeSpeed() {
      const next = speeds[(speeds.indexOf(speed) + 1) % speeds.length] ?? 1
      if (element.current) element.current.playbackRate = next
      setSpeed(next)
    },
  }
}
