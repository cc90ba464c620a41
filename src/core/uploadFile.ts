import { isSuccess, request } from './http'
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

const onTheWay = new Map<string, Promise<UploadResult>>()

async function post(base64: string, filename: string, mimeType: string): Promise<UploadResult> {
  const { status, body } = await request('POST', '/v1/community/upload', { filename, mimeType, base64 }, { mayRepeat: true })
  const url = isSuccess(status) && isRecord(body) && typeof body.url === 'string' ? body.url : ''
  return url ? { url, isRemote: true } : { url: base64, isRemote: false }
}

/** Stores a file that has been read as a data URL. */
export function uploadContent(content: string, filename: string, mimeType: string): Promise<UploadResult> {
  const upload = post(content, filename, mimeType).finally(() => onTheWay.delete(content))
  onTheWay.set(content, upload)
  return upload
}

/** The address that a file is just getting, once it has it; every other address as it is. */
export const settledAddress = async (url: string): Promise<string> => (await onTheWay.get(url))?.url ?? url

/** Stores a file with the service; without an answer the file itself, as a data URL, serves as its address. */
export async function uploadFile(file: Blob, name?: string): Promise<UploadResult> {
  const filename = (file instanceof File ? file.name : name) || `file_${Date.now()}`
  try {
    return await uploadContent(await readAsDataUrl(file), filename, file.type || 'application/octet-stream')
  } catch {
    return { url: '', isRemote: false }
  }
}
