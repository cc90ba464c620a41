import { isFinal, isSuccess, refusalMessage, request } from './http'
import { isRecord } from './shapes'

type UploadResult = { url: string; isRemote: boolean }

export function readAsDataUrl(file: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file)
  })
}

/** Refused with a reason, or null: the service is silent. */
type Stored = { url: string } | { refusal: string } | null

const onTheWay = new Map<string, { upload: Promise<Stored>; stop: AbortController }>()

async function post(base64: string, filename: string, mimeType: string, signal: AbortSignal): Promise<Stored> {
  const answer = await request('POST', '/v1/community/upload', { filename, mimeType, base64 }, { mayRepeat: true, signal })
  const { status, body } = answer
  if (isSuccess(status) && isRecord(body) && typeof body.url === 'string' && body.url) return { url: body.url }
  return isFinal(status) ? { refusal: refusalMessage(body) } : null
}

/** Stores a file that has been read as a data URL. One that is just being stored isn't sent twice. */
export function storeContent(content: string, filename: string, mimeType: string): Promise<Stored> {
  const known = onTheWay.get(content)
  if (known) return known.upload
  const stop = new AbortController()
  const upload = post(content, filename, mimeType, stop.signal).finally(() => onTheWay.delete(content))
  onTheWay.set(content, { upload, stop })
  return upload
}

/** Nobody wants the file any more. */
export const stopStoring = (content: string): void => onTheWay.get(content)?.stop.abort()

export async function uploadContent(content: string, filename: string, mimeType: string): Promise<UploadResult> {
  const stored = await storeContent(content, filename, mimeType)
  return stored && 'url' in stored ? { url: stored.url, isRemote: true } : { url: content, isRemote: false }
}

/** Stores a file with the service; without an answer the file itself, as a data URL, serves as its address. */
export async function uploadFile(file: Blob, name?: string): Promise<UploadResult> {
  const filename = (file instanceof File ? file.name : name) || `file_${Date.now()}`
  try {
    return await uploadContent(await readAsDataUrl(file), filename, file.type || 'application/octet-stream')
  } catch {
    return { url: '', isRemote: false }
  }
}
