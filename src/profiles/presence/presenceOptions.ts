/*
 * Lists the presences to pick from, in the order they are drawn. Labels and descriptions are
 * translation keys, while `dotColor` is a whole Tailwind class, since Tailwind finds class names
 * by scanning the source text.
 */
import type { KnownText } from '@/core/KnownText'
import type { Member } from '@/core/records'

type PresenceOption = { id: Member['status']; label: KnownText; desc: KnownText; dotColor: string }

export const PRESENCE_OPTIONS: readonly PresenceOption[] = [
  { id: 'online', label: 'Online', desc: 'Bisa dihubungi dan aktif', dotColor: 'bg-emerald-500' },
  { id: 'idle', label: 'AFK', desc: 'Sedang jauh dari perangkat (AFK)', dotColor: 'bg-amber-500' },
  { id: 'dnd', label: 'Jangan Ganggu', desc: 'Sibuk / Jangan Ganggu (Bungkam semua notifikasi)', dotColor: 'bg-rose-500' },
  { id: 'offline', label: 'Offline', desc: 'Tidak terlihat (Tampil offline bagi kawan)', dotColor: 'bg-zinc-500' },
]
