const sliceLength = 100

type VoiceNote = { recording: Blob; seconds: number }
export type MicrophoneFailure = 'unsupported' | 'refused'

type Listeners = { onSecond(seconds: number): void; onFailure(failure: MicrophoneFailure): void }

/** Records from now on. Whatever ends it, the microphone is free again. */
export function recordVoice({ onSecond, onFailure }: Listeners) {
  const slices: Blob[] = []
  let stream: MediaStream | undefined
  let recorder: MediaRecorder | undefined
  let timer: ReturnType<typeof setInterval> | undefined
  let seconds = 0
  let isClosed = false

  function release(): void {
    clearInterval(timer)
    for (const track of stream?.getTracks() ?? []) track.stop()
  }

  function close(): void {
    isClosed = true
    if (recorder && recorder.state !== 'inactive') recorder.stop()
    release()
  }

  async function open(): Promise<void> {
    if (!navigator.mediaDevices?.getUserMedia) return onFailure('unsupported')
    try {
      stream = await navigator.mediaDevices.getUserMedia({ audio: true })
      if (isClosed) return release() // the person has gone on while the browser was asking
      recorder = new MediaRecorder(stream)
      recorder.ondataavailable = ({ data }) => void (data.size > 0 && slices.push(data))
      recorder.start(sliceLength)
      timer = setInterval(() => onSecond(++seconds), 1_000)
    } catch (failure) {
      release()
      if (isClosed) return
      console.error('Microphone access error:', failure)
      onFailure('refused')
    }
  }
  void open()

  return {
    close,

    /** Nothing when nothing has been recorded yet. A microphone that was pulled out leaves what it had heard. */
    async finish(): Promise<VoiceNote | undefined> {
      const ended = recorder
      if (!ended || (ended.state === 'inactive' && slices.length === 0)) return undefined
      clearInterval(timer)
      if (ended.state !== 'inactive') {
        await new Promise((resolve) => {
          ended.onstop = resolve
          ended.stop()
        })
      }
      release()
      return { recording: new Blob(slices, { type: slices[0]?.type || ended.mimeType || 'audio/webm' }), seconds: Math.max(1, seconds) }
    },
  }
}
