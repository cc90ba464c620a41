import type { ChannelRecord } from '@/core/records'
import type { StoredColony } from '../store/rows'
import type { Name } from './residents'

/** How the demo communities are written down. */

/** Minutes before the first start ('25m'), or days before it and the time of that day ('2 21:30'). */
export type When = `${number}m` | `${number} ${number}:${number}`

export type Line = {
  by: Name
  at: When
  text?: string
  /** Under which name other lines answer this one. */
  key?: string
  replyTo?: string
  pinned?: true
  picture?: { file: string; name: string; size: string }
  poll?: { question: string; answers: [text: string, emoji: string, votes: string][] }
  /** Emoji -> who chose it, as names with spaces between them. */
  reactions?: Record<string, string>
}

export type Thread = { name: string; lines: Line[] }

export type Channel = Pick<ChannelRecord, 'name' | 'type'> &
  Partial<Pick<ChannelRecord, 'description' | 'isPrivate' | 'userLimit' | 'slowmode'>> & {
    id: string
    lines?: Line[]
    threads?: Thread[]
    /** How many of the last messages are new to somebody who joins. */
    unread?: number
    /** The page opens a colony's first text channel: this one stands first. */
    isEntrance?: true
  }

export type Community = {
  id: string
  name: string
  description: string
  icon: string | null
  color: string
  category: string
  tags: string[]
  owner: Name
  admins: Name[]
  members: Name[]
  more?: Partial<StoredColony>
  /** Category -> its channels. */
  channels: Record<string, Channel[]>
}
