import { useEffect, useRef } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'

type VideoProps = { stream: MediaStream | null; className?: string }

/** The picture alone: the sound has its own element, which never leaves the page while the call runs. */
function StreamVideo({ stream, className }: VideoProps) {
  const element = useRef<HTMLVideoElement>(null)
  useEffect(() => {
    const video = element.current
    if (!video) return
    if (video.srcObject !== stream) video.srcObject = stream
    if (!stream) return
    const play = () => void video.play().catch(() => undefined)
    play()
    stream.addEventListener('addtrack', play)
    stream.addEventListener('removetrack', play)
    return () => {
      stream.removeEventListener('addtrack', play)
      stream.removeEventListener('removetrack', play)
    }
  }, [stream])
  return <video ref={element} autoPlay playsInline muted className={mergeClassNames('size-full object-cover', className)} />
}

/** Mirrored, as people know themselves. */
export const LocalVideo = ({ stream, className }: VideoProps) => (
  <StreamVideo stream={stream} className={mergeClassNames('-scale-x-100', className)} />
)

export const RemoteVideo = StreamVideo

export const ScreenVideo = ({ stream, className }: VideoProps) => (
  <StreamVideo stream={stream} className={mergeClassNames('bg-black object-contain', className)} />
)
