import { useEffect, useState } from 'react'
import { stopTracks } from './capture'
import type { MediaDevice } from './deviceChoices'

type Devices = { audioInputDevices: MediaDevice[]; audioOutputDevices: MediaDevice[]; videoInputDevices: MediaDevice[] }

/** Without a name, nobody can tell one from another. */
const named = (devices: MediaDevice[], kind: MediaDeviceKind) => devices.filter((device) => device.kind === kind && device.label)

async function readDevices(isAsking: boolean): Promise<Devices | undefined> {
  const media = navigator.mediaDevices
  if (!media?.enumerateDevices) return undefined
  try {
    let devices: MediaDevice[] = await media.enumerateDevices()
    if (isAsking && devices.some(({ kind, label }) => kind !== 'videoinput' && !label)) {
      stopTracks(await media.getUserMedia({ audio: true }).catch(() => null))
      devices = await media.enumerateDevices()
    }
    return {
      audioInputDevices: named(devices, 'audioinput'),
      audioOutputDevices: named(devices, 'audiooutput'),
      videoInputDevices: devices.filter(({ kind }) => kind === 'videoinput'),
    }
  } catch (failure) {
    console.error('Failed to enumerate media devices:', failure)
    return undefined
  }
}

/** The devices of this computer. The browser may hide their names until somebody has allowed the microphone. */
export function useMediaDevices() {
  const [devices, setDevices] = useState<Devices>({ audioInputDevices: [], audioOutputDevices: [], videoInputDevices: [] })

  /** `isAsking`: asks for the microphone when names are hidden. Only for a press, never by itself. */
  const refreshDevices = async (isAsking = false): Promise<void> => {
    const found = await readDevices(isAsking)
    if (found) setDevices(found)
  }

  useEffect(() => {
    let isHere = true
    const read = async () => {
      const found = await readDevices(false)
      if (found && isHere) setDevices(found)
    }
    void read()
    navigator.mediaDevices?.addEventListener?.('devicechange', read)
    return () => {
      isHere = false
      navigator.mediaDevices?.removeEventListener?.('devicechange', read)
    }
  }, [])

  return { ...devices, refreshDevices }
}
