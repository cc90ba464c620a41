type ComposerKey = { key: string; shiftKey: boolean; isComposing: boolean }
type OpenMenus = { hasMentions: boolean; isCommand: boolean }

export type KeyAction =
  'closeMentions' | 'nextMention' | 'previousMention' | 'pickMention' | 'closeCommands' | 'nextCommand' | 'previousCommand' | 'send'

type Keys = Partial<Record<string, KeyAction>>

const mentionKeys: Keys = { Escape: 'closeMentions', ArrowDown: 'nextMention', ArrowUp: 'previousMention' }
const pickingKeys: Keys = { Enter: 'pickMention', Tab: 'pickMention' }
const commandKeys: Keys = { Escape: 'closeCommands', ArrowDown: 'nextCommand', ArrowUp: 'previousCommand' }
const writingKeys: Keys = { Enter: 'send' }

/** What a key does in the text box; nothing where the box itself, or an input method that is composing, deals with it. */
export function keyAction({ key, shiftKey, isComposing }: ComposerKey, { hasMentions, isCommand }: OpenMenus): KeyAction | undefined {
  if (isComposing) return undefined
  const keys: Keys = {
    ...(!shiftKey && writingKeys),
    ...(isCommand && commandKeys),
    ...(hasMentions && mentionKeys),
    ...(hasMentions && !shiftKey && pickingKeys),
  }
  return keys[key]
}
