/*
 * Builds the list of standard emojis from short rows, once, when the module loads. Position gives
 * the id, and the name gives the code unless a row brings its own.
 */
import type { Emoji } from '../records'

/** `server` and `category` say where an emoji belongs: for a colony's own both are the colony's id. */
export type StandardEmoji = Omit<Emoji, 'char'> & { server: string; category: string }

/**
 * `url` holds the character itself, not an address.
 */
type Row = [name: string, url: string, category: string, codeName?: string]

/**
 * A category like the others, so these nine emojis are listed under no second one.
 */
const often = 'frequently-used'

/**
 * Add new rows at the end: `joy` is `u-2` only because it stands second.
 */
const rows: Row[] = [
  ['grinning', '😀', often],
  ['joy', '😂', often],
  ['rofl', '🤣', often],
  ['heart_eyes', '😍', often],
  ['sob', '😭', often],
  ['fire', '🔥', often],
  ['sparkles', '✨', often],
  ['star', '⭐', often],
  ['heart', '❤️', often],
  ['thumbsup', '👍', 'Smileys'],
  ['clap', '👏', 'Smileys'],
  ['pray', '🙏', 'Smileys'],
  ['rocket', '🚀', 'Objects'],
  ['tada', '🎉', 'Objects'],
  ['eyes', '👀', 'Smileys'],
  ['thinking', '🤔', 'Smileys'],
  ['sunglasses', '😎', 'Smileys'],
  ['skull', '💀', 'Smileys'],
  ['100', '💯', 'Symbols'],
  ['partying_face', '🥳', 'Smileys'],
  ['exploding_head', '🤯', 'Smileys'],
  ['salute', '🫡', 'Smileys', 'saluting_face'],
  ['check', '✅', 'Symbols', 'white_check_mark'],
  ['cross', '❌', 'Symbols', 'x'],
  ['zap', '⚡', 'Nature'],
  ['diamond', '💎', 'Objects', 'gem'],
  ['robot', '🤖', 'Smileys'],
]

/**
 * `fire` becomes `:fire:`, while `salute` keeps its name but gets `:saluting_face:`.
 */
export const standardEmojis: readonly StandardEmoji[] = rows.map(([name, url, category, codeName = name], index) => ({
  id: `u-${index + 1}`,
  name,
  code: `:${codeName}:`,
  url,
  server: 'Standard',
  category,
}))
