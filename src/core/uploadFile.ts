import { apiClient } from './http'
import { isRecord } from './shapes'

export type UploadResult = { url: string; isRemote: boolean }

export function readAsDataUrl(file: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file)
  })
}

/** Stores a file with the service; without an answer the file itself, as a data URL, serves as its address. */
export async function uploadFile(file: Blob, name?: string): Promise<UploadResult> {
  const filename = (file instanceof File ? file.name : name) || `file_${Date.now()}`
  const mimeType = file.type || 'application/octet-stream'
  try {
    const base64 = await readAsDataUrl(file)
    const answer = await apiClient.post('/v1/community/upload', { filename, mimeType, base64 })
    const url = isRecord(answer) && typeof answer.url === 'string' ? answer.url : ''
    return url ? { url, isRemote: true } : { url: base64, isRemote: false }
  } catch {
    return { url: '', isRemote: false }
  }
}
