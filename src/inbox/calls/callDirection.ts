import { type LucideIcon, Phone, PhoneIncoming, PhoneMissed, PhoneOutgoing } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import type { CallLogEntry } from '@/core/records'

type Direction = { icon: LucideIcon; label: KnownText; badge: string }

const outgoing: Direction = { icon: PhoneOutgoing, label: 'Panggilan Keluar', badge: 'text-link' }
const inColony: Direction = { icon: Phone, label: 'Panggilan colony', badge: 'text-link' }
const directions: Record<CallLogEntry['type'], Direction> = {
  missed: { icon: PhoneMissed, label: 'Panggilan Terlewat', badge: 'text-danger-text' },
  incoming: { icon: PhoneIncoming, label: 'Panggilan Masuk', badge: 'text-ok-text' },
  outgoing,
}

/** Which way a call went; one that doesn't say is taken for this person's own. A colony's call calls nobody. */
export const callDirection = ({ type, colonyId }: CallLogEntry): Direction =>
  colonyId && type === 'outgoing' ? inColony : (directions[type] ?? outgoing)
