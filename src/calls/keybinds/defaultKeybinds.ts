export type Keybind = { action: string; keybind: string; enabled: boolean }

const defaultKeybinds = [
  { action: 'Toggle Mute', keybind: 'Ctrl + Shift + M', enabled: true },
  { action: 'Toggle Deafen', keybind: 'Ctrl + Shift + D', enabled: true },
  { action: 'Navigate to Call', keybind: 'Ctrl + Alt + Shift + V', enabled: true },
] as const satisfies Keybind[]

/** They work in every call, unless somebody has chosen the same keys for something else. */
export const defaultKeybindsBeside = (own: Keybind[]) =>
  defaultKeybinds.filter((one) => !own.some(({ action, keybind, enabled }) => enabled && keybind === one.keybind && action !== one.action))
