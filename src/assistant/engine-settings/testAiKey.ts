import type { KnownText } from '@/core/KnownText'
import { isRecord } from '@/core/shapes'
import { aiServiceEndpoints } from '../agent/aiEngineConfig'

/** `message` stands in the dialog and may be the service's own, `notice` is told in passing. */
export type KeyTestResult = { ok: boolean; message: string; notice: KnownText }

const serviceReason = (body: unknown): unknown => isRecord(body) && isRecord(body.error) && body.error.message

/** Asks the service itself whether it takes the key. Nothing is stored. */
export async function testAiKey(key: string): Promise<KeyTestResult> {
  try {
    const response = await fetch(aiServiceEndpoints.GROQ_MODELS, { headers: { Authorization: `Bearer ${key.trim()}` } })
    if (response.ok) {
      return { ok: true, message: 'Koneksi Berhasil! API Key valid dan siap digunakan.', notice: 'Koneksi Groq API berhasil!' }
    }
    const reason = serviceReason(await response.json().catch(() => ({})))
    return {
      ok: false,
      message: typeof reason === 'string' && reason ? reason : 'Gagal memverifikasi API Key. Periksa kembali kunci Anda.',
      notice: 'Gagal menghubungkan ke Groq',
    }
  } catch {
    return { ok: false, message: 'Koneksi jaringan terputus atau terblokir.', notice: 'Koneksi ke Groq gagal' }
  }
}
