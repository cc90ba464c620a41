/**
 * Lists eight sample apps as plain data, with the commands that each one knows and the permissions
 * that it names. The entries carry their bare names, and `sampleName` adds the mark that tells
 * people that an app is only a demonstration. The order of the list is part of its meaning, since
 * an earlier app wins a command that a later one knows too. The list is readonly to its users, so
 * an app is added or moved here.
 */
export type DirectoryApp = {
  /**
   * Distinct for each app, which nothing here checks. It can't be worked out from the name:
   * 'humbeat' belongs to 'Humbeat Music'.
   */
  id: string
  /**
   * Without the mark: `sampleName('Quinzel')` gives 'Quinzel (demo)', and a name stored with it
   * would show it twice.
   */
  name: string
  description: string
  category: 'Games' | 'Social' | 'Moderation and Tools' | 'Entertainment'
  /** An emoji: the bot's face. */
  iconText: string
  commands: string[]
  /**
   * Plain strings, so a misspelt one compiles, unlike a misspelt category.
   */
  permissions: string[]
}

/** No program stands behind an app: whatever it answers is a sample, and so says its name. */
export const sampleName = (name: string): string => `${name} (demo)`

/** Sample apps whose commands every colony can try. Where two know a command, the first one answers. */
export const appDirectoryCatalog: readonly DirectoryApp[] = [
  {
    id: 'orbweld',
    name: 'ORBWELD',
    description: 'An audio-driven science-fiction survival story in which the group votes on every choice.',
    category: 'Games',
    iconText: '🚀',
    commands: ['/orbweld start', '/orbweld vote [choice]', '/orbweld status'],
    permissions: ['Send Messages', 'Embed Links', 'Attach Files', 'Use Slash Commands'],
  },
  {
    id: 'brannock-forge',
    name: 'Brannock Forge',
    description: 'A fantasy game of forging rings, searching old lore and answering trivia.',
    category: 'Games',
    iconText: '💍',
    commands: ['/forge ring', '/lore search [query]', '/trivia realm'],
    permissions: ['Send Messages', 'Embed Links', 'Add Reactions', 'Use Slash Commands'],
  },
  {
    id: 'quinzel',
    name: 'Quinzel',
    description: 'A daily five-letter word game with six tries, played with friends.',
    category: 'Games',
    iconText: '🟩',
    commands: ['/quinzel daily', '/quinzel duel @user', '/quinzel stats'],
    permissions: ['Send Messages', 'Embed Links', 'Use Slash Commands'],
  },
  {
    id: 'furrowdale',
    name: 'Furrowdale Valley',
    description: 'A cooperative farm in which everybody merges crops and visits the neighbours.',
    category: 'Games',
    iconText: '🐔',
    commands: ['/farm harvest', '/farm market', '/farm visit @user'],
    permissions: ['Send Messages', 'Embed Links', 'Attach Files', 'Use Slash Commands'],
  },
  {
    id: 'scribbet',
    name: 'Scribbet Party',
    description: 'A telephone drawing party for the people in the voice channel.',
    category: 'Social',
    iconText: '🎨',
    commands: ['/scribbet start', '/scribbet lobby', '/scribbet theme [name]'],
    permissions: ['Send Messages', 'Connect & Speak', 'Use Slash Commands'],
  },
  {
    id: 'wardlock-bot',
    name: 'Wardlock-bot',
    description: 'Reaction roles, moderation logs, automatic moderation and custom embeds in one suite.',
    category: 'Moderation and Tools',
    iconText: '🐢',
    commands: ['/rr make', '/warn @user [reason]', '/embed create'],
    permissions: ['Manage Roles', 'Kick Members', 'Ban Members', 'Manage Messages'],
  },
  {
    id: 'vellumia',
    name: 'Vellumia',
    description: 'Makes pictures out of words.',
    category: 'Entertainment',
    iconText: '⛵',
    commands: ['/imagine [prompt]', '/blend [image1] [image2]', '/describe [image]'],
    permissions: ['Send Messages', 'Embed Links', 'Attach Files', 'Use Slash Commands'],
  },
  {
    id: 'humbeat',
    name: 'Humbeat Music',
    description: 'Streams music into voice channels.',
    category: 'Entertainment',
    iconText: '🎵',
    commands: ['/play [song or url]', '/queue', '/skip', '/lyrics'],
    permissions: ['Connect & Speak', 'Use Voice Activity', 'Send Messages'],
  },
]
