import { useRef, useState } from 'react'

const speeds = [1, 1.5, 2]

/** Where somebody has stopped is kept until the page is loaded anew, also when the row has left the page meanwhile. */
const places = new Map<string, number>()

/** Spread `audio` over an audio element; the rest is what a player shows and does. */
export function useAudioPlayer(url: string, duration = 0) {
  const element = useRef<HTMLAudioElement>(null)
  const [isPlaying, setPlaying] = useState(false)
  const [time, setTime] = useState(() => places.get(url) ?? 0)
  const [measured, setMeasured] = useState(0)
  const [speed, setSpeed] = useState(1)
  const total = measured || duration

  function onLoadedMetadata() {
    if (!element.current) return
    const { duration: length } = element.current
    // What a browser has recorded itself reports an endless duration: then the sender's figure stays.
    if (Number.isFinite(length)) setMeasured(Math.round(length))
    if (time > 0) element.current.currentTime = time
  }
  function moveTo(next: number) {
    places.set(url, next)
    setTime(next)
  }

  return {
    isPlaying,
    time,
    total,
    speed,

    audio: {
      src: url,
      ref: element,
      onLoadedMetadata,
      onTimeUpdate: () => moveTo(element.current?.currentTime ?? 0),
      onPause: () => setPlaying(false),
      onEnded: () => {
        setPlaying(false)
        moveTo(0)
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
      moveTo(share * total)
    },

    changeSpeed() {
      const next = speeds[(speeds.indexOf(speed) + 1) % speeds.length] ?? 1
      if (element.current) element.current.playbackRate = next
      setSpeed(next)
    },
  }
}
