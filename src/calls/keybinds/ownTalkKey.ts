import type { Keybind } from './defaultKeybinds'

export const noKeybind = 'No Keybind Set'
export const isOwnTalkKey = ({ action, keybind, enabled }: Keybind): boolean =>
  enabled && action === 'Push to Talk' && keybind !== noKeybind

/** The key of their own by which somebody speaks: without it they are silent. A phone has no keys, and leaves its microphone open. */
export const ownTalkKey = (keybinds: Keybind[]): string | undefined =>
  window.matchMedia?.('(pointer: coarse)').matches ? undefined : keybinds.find(isOwnTalkKey)?.keybind
