export type Emoji = {
  id: string
  name: string
  code: string
  /** The picture's address; of an emoji that is a character, this character. */
  url: string
  /** The character, or empty for a picture. */
  char: string
}

export type Sticker = { id: string; name: string; url: string; tags: string[] }

export type Sound = { id: string; name: string; emoji: string; url: string; soundType: string; volume: number }

export type InstalledApp = {
  id: string
  name: string
  icon: string
  description: string
  category: string
  verified: boolean
  enabled: boolean
  slashCommands: string[]
  /** Empty: every channel. */
  allowedChannels: string[]
}
