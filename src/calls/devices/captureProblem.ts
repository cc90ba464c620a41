/*
 * Translates a failed capture into a text for people, in two steps: the failure's name gives a
 * reason, and the reason picks the text for that kind of device. A `NotFoundError` for the camera
 * becomes `missing`, and so the advice to connect one.
 */
import type { KnownText } from '@/core/KnownText'
import { nameOfFailure } from './nameOfFailure'

export type CaptureKind = 'microphone' | 'camera'

type Problems = { refused: KnownText; missing: KnownText; busy: KnownText; other: KnownText }

const problems: Record<CaptureKind, Problems> = {
  microphone: {
    refused: 'Mikrofon tidak diizinkan. Izinkan lewat ikon di bilah alamat, lalu coba lagi.',
    missing: 'Mikrofon tidak ditemukan. Sambungkan satu, lalu coba lagi.',
    busy: 'Mikrofon sedang dipakai program lain. Tutup program itu, lalu coba lagi.',
    other: 'Mikrofon tidak dapat dinyalakan.',
  },
  camera: {
    refused: 'Tidak dapat mengakses kamera. Pastikan izin kamera aktif.',
    missing: 'Kamera tidak ditemukan. Sambungkan satu, lalu coba lagi.',
    busy: 'Kamera sedang dipakai program lain. Tutup program itu, lalu coba lagi.',
    other: 'Kamera tidak dapat dinyalakan.',
  },
}

/**
 * Different names may share a reason. A name that isn't listed here ends up as `other`, so no
 * failure is left without a text.
 */
const reasons: Record<string, keyof Problems> = {
  NotAllowedError: 'refused',
  SecurityError: 'refused',
  NotFoundError: 'missing',
  OverconstrainedError: 'missing',
  NotReadableError: 'busy',
  AbortError: 'busy',
}

/** Why a device can't be used, and what helps. */
export const captureProblem = (failure: unknown, kind: CaptureKind): KnownText => problems[kind][reasons[nameOfFailure(failure)] ?? 'other']
