/** How large a picture may be, before it is made smaller. */
export const largestPicture = 2 * 1024 * 1024
export const largestSound = 5 * 1024 * 1024

const stemOf = (fileName: string, fallback: string): string => {
  const [stem = ''] = fileName.split('.')
  return fileName.includes('.') ? stem || fallback : fileName
}

/** As it is typed between colons. */
export const emojiName = (fileName: string): string =>
  stemOf(fileName, 'custom_emoji')
    .toLowerCase()
    .replace(/[^a-z0-9_]/g, '')
    .slice(0, 32) || 'emoji'

const longestName = { sticker: 30, sound: 32 }

export const expressionName = (fileName: string, fallback: keyof typeof longestName): string =>
  stemOf(fileName, fallback)
    .replace(/[^a-zA-Z0-9_ -]/g, '')
    .trim()
    .slice(0, longestName[fallback]) || fallback
