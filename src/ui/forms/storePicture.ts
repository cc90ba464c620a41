import { type Refused, refused } from '@/core/services/answers'
import { uploadFile } from '@/core/uploadFile'

const megabyte = 1024 * 1024
/** A still picture that is no heavier is sent as it is, as long as it isn't too large on the screen. */
const lightEnough = megabyte / 2

export type PictureSize = {
  /** How many pixels the longer side may have. */
  largest?: number
  /** How many bytes a moving picture may have: it is never made smaller, since it would stand still. */
  movingLimit?: number
}

/** Reads the marks of GIF, APNG, and animated WebP and AVIF files. */
async function isMoving(file: Blob): Promise<boolean> {
  const head = new TextDecoder('latin1').decode(await file.slice(0, megabyte).arrayBuffer())
  const isAnimatedWebp = head.startsWith('WEBPVP8X', 8) && (head.charCodeAt(20) & 2) > 0
  const isAnimatedPng = head.startsWith('PNG', 1) && (head.split('IDAT', 1)[0]?.includes('acTL') ?? false)
  return head.startsWith('GIF8') || isAnimatedWebp || isAnimatedPng || head.startsWith('ftypavis', 4)
}

/** Upright, as the camera has noted it. Raises when this is no picture that the browser can show. */
async function readPicture(file: Blob): Promise<HTMLImageElement> {
  const address = URL.createObjectURL(file)
  try {
    const picture = new Image()
    picture.src = address
    await picture.decode()
    return picture
  } finally {
    URL.revokeObjectURL(address)
  }
}

/** Photos become JPEG; whatever may be transparent stays so. */
const smallerType = ({ type }: Blob): string => (/png|webp|svg|avif/.test(type) ? 'image/webp' : 'image/jpeg')

async function makeSmaller(file: Blob, largest: number): Promise<Blob> {
  const picture = await readPicture(file)
  const { naturalWidth: width, naturalHeight: height } = picture
  const scale = Math.min(1, largest / Math.max(width, height))
  if (scale === 1 && file.size <= lightEnough) return file
  const canvas = document.createElement('canvas')
  canvas.width = Math.max(1, Math.round(width * scale))
  canvas.height = Math.max(1, Math.round(height * scale))
  const context = canvas.getContext('2d')
  if (!context) return file
  context.imageSmoothingQuality = 'high'
  context.drawImage(picture, 0, 0, canvas.width, canvas.height)
  const drawn = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, smallerType(file), 0.9))
  return drawn && (scale < 1 || drawn.size < file.size) ? drawn : file
}

/**
 * Makes a chosen picture a sensible size and stores it. A moving one stays as it is. Answers its address, or why there is
 * none: without an answer of the service the picture is not stored.
 */
export async function storePicture(
  file: File,
  { largest = 512, movingLimit = 8 * megabyte }: PictureSize = {},
): Promise<{ url: string } | Refused> {
  const isAsItIs = await isMoving(file)
  if (isAsItIs && file.size > movingLimit) {
    return refused('Gambar bergerak maksimal {{limit}} MB.', { limit: Math.floor((movingLimit / megabyte) * 10) / 10 })
  }
  const picture = isAsItIs ? file : await makeSmaller(file, largest).catch(() => null)
  if (!picture) return refused('Gambar ini tidak dapat dibaca. Pilih file lain.')
  const { url, isRemote } = await uploadFile(picture, file.name)
  return isRemote ? { url } : refused('Foto tidak dapat diunggah. Coba lagi.')
}
