import type { Channel, Colony } from '@/core/records'
import type { Translate } from '@/ui/translation/translate'

export type ColonyModalsInput = {
  activeColony: Colony | undefined
  channels: Channel[]
  setChannels(change: (channels: Channel[]) => Channel[]): void
  setActiveColonyId(id: string): void
  setActiveChannelId(id: string): void
  /** What was founded or joined must be seen there. */
  showColoniesInRail(): void
  t: Translate
}
