import { createLiveValue } from '@/core/liveValue'
import { itemKey, readItem, writeItem } from '@/core/storage'

/** The one truth about the own microphone: dock, control bar and call read and write it. It outlives calls and reloads. */
export const isMicrophoneMuted = createLiveValue<boolean>(readItem('quorvane_microphone_muted'))
/** The others are not heard. */
export const isDeafened = createLiveValue<boolean>(readItem('quorvane_headphones_muted'))

/** Held down at this moment: the key by which one speaks, and the one by which one doesn't. */
export const isTalkKeyHeld = createLiveValue<boolean>(false)
export const isMuteKeyHeld = createLiveValue<boolean>(false)

/** How many voices the browser holds back: a page that nobody has touched yet stays silent. */
export const voicesHeldBack = createLiveValue<number>(0)

/** What somebody had chosen before a call in which they were silent at first. */
let chosenBefore: boolean | undefined
/** Somebody has turned their microphone on or off since it was muted for them. */
let hasChosen = false

export function setMicrophoneMuted(isMuted: boolean): void {
  isMicrophoneMuted.write(isMuted)
  hasChosen = true
  writeItem('quorvane_microphone_muted', isMuted || (chosenBefore ?? false))
}

export function setDeafened(isOff: boolean): void {
  isDeafened.write(isOff)
  writeItem('quorvane_headphones_muted', isOff)
}

/** Whoever comes to a running stage is silent there at first, speakers too. */
export function muteForThisCall(): void {
  isMicrophoneMuted.write(true)
  chosenBefore ??= readItem('quorvane_microphone_muted')
  hasChosen = false
}

/** With the next call comes back what somebody had chosen before, but what they have turned off themselves stays off. */
export function restoreMicrophone(): void {
  if (chosenBefore !== undefined) isMicrophoneMuted.write(readItem('quorvane_microphone_muted'))
  chosenBefore = undefined
}

/** Whoever begins a stage from within speaks at once, but nobody's own press there is undone. */
export function speakUp(): void {
  if (!hasChosen) restoreMicrophone()
}

/** The call may run in another tab than the one whose dock somebody reaches for. */
function followOtherTabs({ key, newValue }: StorageEvent): void {
  if (newValue === null) return // signing out opens no microphone
  const isMuted = newValue === 'true'
  if (key === itemKey('quorvane_headphones_muted')) isDeafened.write(isMuted)
  if (key === itemKey('quorvane_microphone_muted') && (isMuted || chosenBefore === undefined)) isMicrophoneMuted.write(isMuted)
}
if (typeof window !== 'undefined') window.addEventListener('storage', followOtherTabs)
