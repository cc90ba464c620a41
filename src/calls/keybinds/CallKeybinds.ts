/*
 * Turns key combinations into call actions for as long as it is mounted, and renders nothing.
 * watchKeybinds reports the name of an action and whether it begins or ends, and onKeybind looks
 * that name up and runs what belongs to it.
 */
import { useEffect, useEffectEvent } from 'react'
import { readSettings } from '@/core/services/userSettings'
import { isSoundboardOpen } from '../bar/isSoundboardOpen'
import type { CallSession } from '../session/createCallSession'
import { isDeafened, isMuteKeyHeld, isTalkKeyHeld, setDeafened, setMicrophoneMuted } from '../session/ownSound'
import { useCall } from '../useCall'
import { toggleMicrophone } from '../useMicrophone'
import { watchKeybinds } from './watchKeybinds'

/** Keybinds work while somebody is in a call, whatever they look at. */
export function CallKeybinds({ session }: { session: CallSession }) {
  const { isCallPiP, returnToCall } = useCall()
  const toggleSoundboard = () => {
    if (isCallPiP) returnToCall()
    // Coming from the small view the soundboard ends up open whatever its state was; otherwise it
    // flips.
    isSoundboardOpen.write((isOpen) => isCallPiP || !isOpen)
  }
  const onKeybind = useEffectEvent((action: string, isOn: boolean) => {
    // Only the two push actions need isOn, since the watcher reports the end of no others.
    const actions: Record<string, () => void> = {
      'Push to Talk': () => isTalkKeyHeld.write(isOn),
      'Push to Mute': () => isMuteKeyHeld.write(isOn),
      'Stay Muted': () => setMicrophoneMuted(true),
      'Toggle Mute': () => toggleMicrophone(session),
      'Toggle Deafen': () => setDeafened(!isDeafened.read()),
      'Toggle Camera': session.toggleCamera,
      'Toggle Screen Share': session.toggleScreenShare,
      'Toggle Soundboard': toggleSoundboard,
      'Navigate to Call': returnToCall,
    }
    actions[action]?.()
  })
  // The listeners are set once, yet keybinds are read anew through the function and onKeybind sees
  // the latest session. On unmount stop() reports the end of held keys, so neither push key stays
  // on.
  useEffect(() => {
    const stop = watchKeybinds(
      () => readSettings().system.customKeybinds,
      (action, isOn) => onKeybind(action, isOn),
    )
    return () => {
      stop()
      isSoundboardOpen.write(false)
    }
  }, [])
  return null
}
