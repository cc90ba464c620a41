import type { Known } from './known'

/** The signed-in person: what the token and the service know, and the name and picture as shown. */
export type CurrentUser = Partial<User> & { id: string; email: string; name: string; avatar: string | null }

/** A person in a list: from the directory, or a member of a colony with their standing in it. */
export type Person = Known<Omit<Member, 'username' | 'role'>, 'id' | 'name'> & {
  username?: string | null
  role?: string
  roleId?: string | null
  joinedAt?: string
  createdAt?: string
}

export type User = {
  id: string
  /** Self. The empty text for everybody else, here and wherever a record tells of a person. */
  email: string
  firstName: string
  lastName: string
  username: string
  /** The profile's `avatarUrl`, else the identity provider's picture. */
  avatar: string | null
  /** The same picture. */
  imageUrl: string | null
  platformRole: 'ADMIN' | 'MEMBER'
  createdAt: string
  /** The same moment. */
  created: string
  /** They have disabled their account: until they sign in again they read nothing. */
  isDisabled?: true
  /** Self. */
  emailVerified?: boolean
  /** Self. */
  usernameLastChangedAt?: string
}

/** What people wear in lists, as their profile has it: an id of ours, or the address of a picture; and how their name is drawn. */
export type Finery = { avatarDecoration: string; nameplate: string; displayNameStyle: string }

/** Somebody in the directory. */
export type Member = {
  id: string
  name: string
  firstName: string
  lastName: string
  username: string
  email: string
  avatar: string | null
  /** The same picture. */
  imageUrl: string | null
  platformRole: 'ADMIN' | 'MEMBER'
  /** Missing for people. */
  role?: 'bot'
  /** The presence chosen in the profile (its `customStatus`); `offline` without an open socket. */
  status: 'online' | 'idle' | 'dnd' | 'offline'
  /** The profile's `statusThought`. */
  customStatus: string
  /** What they have set as their activity. Only for those whom they share it with. */
  activity?: string
  bio: string
} & Finery

/** Members of the colony. */
export type ColonyMember = {
  id: string
  name: string
  username: string
  email: string
  avatar: string | null
  /** The standing: `owner`, `admin`, `moderator`, `member`, or the name of a custom role. */
  role: string
  /** Of the custom role. */
  roleId: string | null
  status: Member['status']
  joinedAt: string
  /** Of the account. */
  createdAt: string
} & Finery

/** It holds no name: names belong to the `User`. */
export type Profile = {
  /** Always there, if only empty: by it the page knows a profile. */
  bio: string
  pronouns: string
  statusThought: string
  /** The presence chosen. */
  customStatus: 'online' | 'idle' | 'dnd' | 'offline'
  bannerColor: string
  bannerUrl: string | null
  /** Null leaves the identity provider's picture, the empty text shows none. */
  avatarUrl: string | null
  avatarDecoration: string
  nameplate: string
  profileFrame: string
  profileEffect: string
  theme: string
  displayNameStyle: string
  widgets: Record<string, unknown>
  createdAt: string
  /** Self. */
  phoneNumber?: string
  /** Self. */
  recentAvatars?: string[]
  /** Self. */
  recentBanners?: string[]
}

/** Self. Every field but `unreadCount` is the other person's. */
export type Friend = {
  id: string
  name: string
  username: string | null
  avatar: string | null
  email: string
  status: Member['status']
  /** What the caller hasn't read of their conversation. */
  unreadCount?: number
}

/** The two people. Name, username and avatar are the other person's, in both directions. */
export type FriendRequest = {
  id: string
  name: string
  username: string | null
  avatar: string | null
  direction: 'incoming' | 'outgoing'
  status: 'pending'
  createdAt: string
}

/** Self: a stranger has written to them. */
export type MessageRequest = {
  id: string
  /** The stranger; so are name, username and avatar. */
  userId: string
  name: string
  username: string
  avatar: string | null
  /** When they first wrote, as a moment or in words. */
  date: string
  /** They are friends by now. */
  isContact: boolean
  /** How many colonies both are in. */
  mutualServers: number
  /** As it was written, encrypted too. */
  initialMessage: string | null
  isSpam: boolean
}

/** Self. */
export type Notification = {
  id: string
  type: 'mention' | 'reply' | 'activity' | 'other'
  title: string
  summary: string
  actorId: string
  actorName: string
  actorAvatar: string | null
  /** Only the caller's own id, whoever else was told. */
  targetUserIds: string[]
  isRead: boolean
  messageId: string | null
  /** The message was written in this thread. */
  threadId?: string
  channelId: string | null
  channelName: string | null
  colonyId: string | null
  hubName: string | null
  createdAt: string
}
