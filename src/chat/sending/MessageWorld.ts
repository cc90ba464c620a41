import type { KnownText } from '@/core/KnownText'
import type { OwnRights } from '@/core/ownRights'
import type { CalendarEvent, Channel, Colony, CurrentUser, Friend, Message, Person } from '@/core/records'
import type { NewCalendarEvent } from '@/core/services/calendarApi'
import type { AuthFeatureInfo } from '@/core/session/useAuthSession'
import type { Translate } from '@/ui/translation/translate'
import type { ComposerState } from './composerState'

/** Where the person stands at this moment, and what they are writing. */
export type MessageWorld = {
  currentUser: CurrentUser | null
  activeChannel: Channel | undefined
  activeColony: Colony | undefined
  members: Person[]
  channels: Channel[]
  colonies: Colony[]
  /** Of the colonies that were opened in this visit. */
  membersByColony: Record<string, Person[]>
  /** Everybody whom the person can see anywhere. */
  directory: Person[]
  allFriends: Friend[]
  /** In the open colony. */
  ownRights: OwnRights
  composer: ComposerState
  setIsMediaPickerOpen(isOpen: boolean): void
  /** A search hides what is new, and what lies elsewhere. */
  endSearch?(): void
  setIsPinnedPopoverOpen?(isOpen: boolean): void
  /** The list of pinned messages, where one is shown. */
  setPinnedMessages?(change: (pinned: Message[]) => Message[]): void
  /** Answers the event as it is stored; without an id nothing is. */
  createCalendarEvent(event: NewCalendarEvent): Promise<Partial<CalendarEvent> | null | undefined>
  setAuthFeatureInfo(info: AuthFeatureInfo): void
  setIsAuthRequiredOpen(isOpen: boolean): void
  t: Translate
}

/** Always the latest: an action that waits for something asks again. */
export type ReadWorld = () => MessageWorld

/** Answers the signed-in person, or asks for one. */
export function signedIn({ currentUser, setAuthFeatureInfo, setIsAuthRequiredOpen, t }: MessageWorld, title: KnownText, desc: KnownText) {
  if (currentUser) return currentUser
  setAuthFeatureInfo({ title: t(title), desc: t(desc) })
  setIsAuthRequiredOpen(true)
  return null
}
