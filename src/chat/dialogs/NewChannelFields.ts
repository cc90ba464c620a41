/*
 * The values and setters that the steps of creating a channel share; StageModeratorsForm adds its
 * own props to them and reads the name, the error and the running flag.
 */
import type { Category, Colony } from '@/core/records'
import type { ChannelKind } from '@/core/services/resolveChannelKind'

export type NewChannelFields = {
  activeColony?: Colony
  newChannelCategory: string
  newChannelType: ChannelKind
  setNewChannelType(kind: ChannelKind): void
  newChannelName: string
  setNewChannelName(name: string): void
  newChannelIsPrivate: boolean
  setNewChannelIsPrivate(isPrivate: boolean): void
  categories: Category[]
  targetCategoryId: string
  setTargetCategoryId(id: string): void
  /** Why the last attempt was refused. */
  newChannelError?: string
  isCreatingChannel?: boolean
}
