/**
 * Holds the palette offered for a tag's colour and the comparison that recognises a colour from
 * it.
 */
export const tagColors = [
  { id: 'pink', hex: '#ec4899', name: 'Electric Pink' },
  { id: 'orange', hex: '#f97316', name: 'Vibrant Orange' },
  { id: 'yellow', hex: '#eab308', name: 'Warm Gold' },
  { id: 'green', hex: '#22c55e', name: 'Emerald Green' },
  { id: 'cyan', hex: '#06b6d4', name: 'Sky Cyan' },
  { id: 'purple', hex: '#8b5cf6', name: 'Deep Violet' },
  { id: 'lavender', hex: '#a855f7', name: 'Lavender' },
  { id: 'rose', hex: '#f43f5e', name: 'Crimson Rose' },
  { id: 'coral', hex: '#fb7185', name: 'Coral' },
  { id: 'tan', hex: '#d97706', name: 'Desert Bronze' },
  { id: 'indigo', hex: '#6366f1', name: 'Dusk Indigo' },
  { id: 'slate', hex: '#64748b', name: 'Steel Slate' },
  { id: 'silver', hex: '#94a3b8', name: 'Silver Muted' },
  { id: 'gold', hex: '#ca8a04', name: 'Ancient Gold' },
] as const

/**
 * Ignores case, since a stored colour may be written in capitals. It compares text and not
 * colours: "#fff" and "#ffffff" count as different.
 */
export const isSameColor = (a: string, b: string): boolean => a.toLowerCase() === b.toLowerCase()
