import { settings } from '@/core/settings'
import { isRecord } from '@/core/shapes'

export type SentTracks = { audio: MediaStreamTrack | null; video: MediaStreamTrack | null }
/** `scale`: how much smaller than it was taken the picture is sent. */
export type SentMedia = SentTracks & { scale: number }
export type Reach = 'connecting' | 'connected' | 'unreachable'

type Way = {
  /** Of two offers that meet, the polite side's gives way. */
  isPolite: boolean
  send(signal: RTCSessionDescription | { candidate: RTCIceCandidate }): void
  onTrack(track: MediaStreamTrack): void
  onReach(reach: Reach): void
}

export type PeerConnection = ReturnType<typeof connectPeer>

const patience = 10_000
const pauseBetweenTries = 5000
const lost: RTCPeerConnectionState[] = ['disconnected', 'failed']

/**
 * The connection to one other person. It carries one voice and one picture each way from the start, so that microphones,
 * cameras and screens come and go without another offer.
 */
export function connectPeer({ isPolite, send, onTrack, onReach }: Way, media: SentMedia) {
  const connection = new RTCPeerConnection({ iceServers: settings.callIceServers })
  let sent = media
  let isOffering = false
  let isIgnoringOffer = false
  let latest: Promise<unknown> = Promise.resolve()
  let reach: Reach = 'connecting'
  let retry: ReturnType<typeof setTimeout>

  async function resize(sender: RTCRtpSender): Promise<void> {
    const parameters = sender.getParameters()
    if (parameters.encodings.every(({ scaleResolutionDownBy = 1 }) => scaleResolutionDownBy === sent.scale)) return
    for (const encoding of parameters.encodings) encoding.scaleResolutionDownBy = sent.scale
    await sender.setParameters(parameters)
  }

  function sendTracks(): Promise<unknown> {
    const filled = connection.getTransceivers().map((transceiver) => {
      const { sender, receiver } = transceiver
      if (transceiver.currentDirection !== 'stopped') transceiver.direction = 'sendrecv'
      if (receiver.track.kind === 'audio') return sender.replaceTrack(sent.audio)
      void resize(sender).catch((failure) => console.warn('Picture not resized:', failure))
      return sender.replaceTrack(sent.video)
    })
    return Promise.all(filled)
  }

  async function negotiatePeer(): Promise<void> {
    isOffering = true
    try {
      await connection.setLocalDescription()
      if (connection.localDescription) send(connection.localDescription)
    } catch (failure) {
      console.error('Failed to negotiate peer connection', failure)
    } finally {
      isOffering = false
    }
  }

  async function takeDescription(description: RTCSessionDescriptionInit): Promise<void> {
    const isOffer = description.type === 'offer'
    isIgnoringOffer = isOffer && !isPolite && (isOffering || connection.signalingState !== 'stable')
    if (isIgnoringOffer) return
    await connection.setRemoteDescription(description)
    if (!isOffer) return
    await sendTracks()
    await connection.setLocalDescription()
    if (connection.localDescription) send(connection.localDescription)
  }

  async function take(signal: unknown): Promise<void> {
    if (!isRecord(signal) || connection.signalingState === 'closed') return
    if (signal.type === 'offer' || signal.type === 'answer') return takeDescription(signal as { type: 'offer' | 'answer' })
    if (!isRecord(signal.candidate)) return
    await connection.addIceCandidate(signal.candidate).catch((failure) => {
      if (!isIgnoringOffer) console.warn('ICE candidate addition failed:', failure)
    })
  }

  function changeReach(next: Reach): void {
    clearTimeout(retry)
    if (next !== 'connected') retry = setTimeout(tryAgain, next === 'connecting' ? patience : pauseBetweenTries)
    if (next !== reach) onReach(next)
    reach = next
  }

  /** A way that is still being tried is left alone: another offer would begin from nothing. */
  function tryAgain(): void {
    if (connection.connectionState !== 'connecting') connection.restartIce()
    changeReach('unreachable')
  }

  connection.onnegotiationneeded = () => void negotiatePeer()
  connection.onicecandidate = ({ candidate }) => candidate && send({ candidate })
  connection.ontrack = ({ track }) => onTrack(track)
  connection.onconnectionstatechange = () => {
    const { connectionState } = connection
    if (connectionState === 'connected') changeReach('connected')
    if (!lost.includes(connectionState)) return
    if (!isPolite) connection.restartIce() // the other side does so only when this one doesn't
    changeReach(connectionState === 'failed' ? 'unreachable' : 'connecting')
  }
  retry = setTimeout(tryAgain, patience)

  // The impolite side begins; the other one answers with what it has.
  if (!isPolite) {
    for (const kind of ['audio', 'video'] as const) connection.addTransceiver(sent[kind] ?? kind, { direction: 'sendrecv' })
  }

  return {
    /** Signals are taken one after the other: a candidate never overtakes its offer. */
    hear(signal: unknown): void {
      latest = latest.then(() => take(signal)).catch((failure) => console.warn('Signal dropped:', failure))
    },
    send(next: SentMedia): void {
      sent = next
      void sendTracks().catch((failure) => console.warn('Track not replaced:', failure))
    },
    /** This device has another way to the network. */
    renew: () => connection.restartIce(),
    close(): void {
      clearTimeout(retry)
      connection.onconnectionstatechange = null
      connection.close()
    },
  }
}
