import type { KnownText } from '@/core/KnownText'
import type { CallEnd } from '../session/createCallSession'

/** Why a call has ended by itself. Why somebody wasn't let in depends on the place. */
export const endReasons: Record<Exclude<CallEnd, 'refused'>, KnownText> = {
  putOut: 'Kamu tidak lagi punya akses ke panggilan ini.',
  elsewhere: 'Panggilan ini berlanjut di tab lain.',
}
