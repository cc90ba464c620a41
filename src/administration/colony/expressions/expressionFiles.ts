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

export const expressionName = (fileName: string, fallback: 'sticker' | 'sound'): string =>
  stemOf(fileName, fallback)
    .replace(/[^a-zA-Z0-9_ -]/g, '')
    .trim()
    .slice(0, 30) || fallback
