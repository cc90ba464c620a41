import '@infolektuell/noto-color-emoji/index.css'

/** The built page's list of licences leaves out a file without any script. */
export const emojiFont = 'Noto Color Emoji'
