/*
 * Runs a camera preview: `start` asks for a stream, `show` swaps it in and stops the one before,
 * and `stop` swaps in null. State drives the rendering; the refs hold what async code and the
 * cleanup must read at once.
 */
import { useEffect, useRef, useState } from 'react'
import { captureCamera, stopTracks } from '@/calls/devices/capture'

/** One's own camera, for oneself alone. It is given back with the page, also when the browser answers only then. */
export function useCameraTest() {
  const [stream, setStream] = useState<MediaStream | null>(null)
  const [hasFailed, setHasFailed] = useState(false)
  // The cleanup closes over the first render, where `stream` is still null, so it needs this ref.
  const running = useRef<MediaStream | null>(null)
  const isAsking = useRef(false)
  const isGone = useRef(false)

  const show = (next: MediaStream | null) => {
    stopTracks(running.current)
    running.current = next
    setStream(next)
  }

  const start = async () => {
    if (isAsking.current) return
    isAsking.current = true
    setHasFailed(false)
    try {
      const captured = await captureCamera()
      if (isGone.current) stopTracks(captured)
      else show(captured)
    } catch (failure) {
      console.warn('No camera:', failure)
      setHasFailed(true)
    }
    isAsking.current = false
  }

  useEffect(() => {
    // Strict Mode runs the cleanup and then this effect again on the same refs.
    isGone.current = false
    return () => {
      isGone.current = true
      stopTracks(running.current)
    }
  }, [])

  return { stream, hasFailed, start, stop: () => show(null) }
}
