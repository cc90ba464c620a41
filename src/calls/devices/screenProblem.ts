import type { KnownText } from '@/core/KnownText'
import { isRecord } from '@/core/shapes'
import { nameOfFailure } from './nameOfFailure'

/** Somebody has turned back at the browser's question: they know why. */
export const sharingCancelled: KnownText = 'Berbagi layar dibatalkan'

const reasons: Record<string, KnownText> = {
  NotAllowedError: sharingCancelled,
  AbortError: sharingCancelled,
  NotFoundError: 'Gagal berbagi layar: tidak ada layar yang ditemukan',
  NotReadableError: 'Gagal berbagi layar: sistem atau program lain menahannya',
}

/** Some systems let a browser see the screen only when that is allowed in their own settings. */
const isSystemsRefusal = (failure: unknown): boolean => isRecord(failure) && String(failure.message).includes('denied by system')

/** Why a screen can't be shared, as far as the browser says it. */
export function screenProblem(failure: unknown): KnownText {
  if (isSystemsRefusal(failure)) return 'Gagal berbagi layar: izinkan peramban merekam layar di pengaturan sistem'
  return reasons[nameOfFailure(failure)] ?? 'Gagal berbagi layar: Izin ditolak atau tidak didukung'
}
