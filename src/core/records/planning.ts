/** Those who see its channel, else its colony's members. A `task` is its creator's alone: it holds a message not yet sent. */
export type CalendarEvent = {
  id: string
  title: string
  description?: string
  type: 'meeting' | 'task' | 'activity'
  /** Local, without a zone: `2026-03-31T23:30:00`. */
  startTime: string
  /** That of whoever wrote the time down, such as `Asia/Jakarta`; an unknown one counts as missing. */
  timeZone?: string
  colonyId: string
  hubName: string
  channelId?: string
  /** May be any place. */
  channelName?: string
  status: 'scheduled'
  attendees: { id: string; name: string; avatar: string | null }[]
  /** Whoever may change it beside the colony's admins; where it is missing, only the service knows. */
  creatorId?: string
}

/** A card of a kanban channel, for those who see the channel and whoever has the card. */
export type Assignment = {
  id: string
  /** The id that its maker's page had given it. */
  clientId?: string
  title: string
  description: string
  columnId: 'todo' | 'in_progress' | 'review' | 'done'
  priority: 'low' | 'medium' | 'high' | 'urgent'
  /** `2026-03-31` */
  dueDate: string | null
  tags: string[]
  assigneeId: string
  assigneeName: string
  assigneeAvatar: string | null
  channelId: string
  channelName: string
  colonyId: string
  hubName: string
  createdAt: string
  completedAt: string | null
  /** The caller may not write on its board. */
  isReadOnly?: true
}

/** Self. */
export type CallLogEntry = {
  id: string
  type: 'outgoing' | 'incoming' | 'missed'
  isVideo: boolean
  timestamp: string
  /** The other person, or the colony's channel; so are name and avatar. */
  peerId: string
  peerName: string
  peerAvatar: string | null
  isDm?: boolean
  channelId?: string
  /** As it is shown: "1:15", or "Ongoing". */
  duration?: string
  colonyId?: string
  hubName?: string
  hubIcon?: string | null
}
