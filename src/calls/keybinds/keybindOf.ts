/** Held together with another key; Meta leaves no trace in the combination. */
const holdingKeys = ['Control', 'Alt', 'Shift', 'Meta']

export const isHoldingKey = ({ key }: KeyboardEvent): boolean => holdingKeys.includes(key)

/** What is pressed, as the settings write it: "Ctrl + Shift + K". */
export function keybindOf(event: KeyboardEvent): string {
  const { key, ctrlKey, altKey, shiftKey } = event
  const held = [ctrlKey && 'Ctrl', altKey && 'Alt', shiftKey && 'Shift'].filter(Boolean)
  if (!isHoldingKey(event)) return [...held, key.toUpperCase()].join(' + ')
  return held.join(' + ') || key.toUpperCase()
}
