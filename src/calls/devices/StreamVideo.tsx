import { useEffect, useRef } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'

type VideoProps = { stream: MediaStream | null; className?: string }

/** The picture alone: the sound has its own element, which never leaves the page while the call runs. */
function StreamVideo({ stream, className }: VideoProps) {
  const place = useRef<HTMLSpanElement>(null)
  useEffect(() => {
    // A playing video tells the time all the time, and React hears it wherever it stands. What is told in here stays in here.
    const room = place.current?.shadowRoot ?? place.current?.attachShadow({ mode: 'open' })
    const video = document.createElement('video')
    Object.assign(video, { autoplay: true, playsInline: true, muted: true, srcObject: stream })
    Object.assign(video.style, { display: 'block', width: '100%', height: '100%', objectFit: 'inherit' })
    room?.append(video)
    const play = () => void video.play().catch(() => undefined)
    if (stream) play()
    stream?.addEventListener('addtrack', play)
    stream?.addEventListener('removetrack', play)
    return () => {
      stream?.removeEventListener('addtrack', play)
      stream?.removeEventListener('removetrack', play)
      video.srcObject = null
      video.remove()
    }
  }, [stream])
  return <span ref={place} className={mergeClassNames('block size-full object-cover', className)} />
}

/** Mirrored, as people know themselves. */
export const LocalVideo = ({ stream, className }: VideoProps) => (
  <StreamVideo stream={stream} className={mergeClassNames('-scale-x-100', className)} />
)

export const RemoteVideo = StreamVideo

export const ScreenVideo = ({ stream, className }: VideoProps) => (
  <StreamVideo stream={stream} className={mergeClassNames('bg-black object-contain', className)} />
)
