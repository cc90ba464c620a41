import { buildDmChannelId } from '@/core/people'
import type { Channel } from '@/core/records'

/** A conversation names its person in itself, in the id of the pair, or, when it is an old one, alone in its id. */
export const isConversationWith = ({ id, dmUserId }: Channel, personId: string, ownId?: string): boolean =>
  dmUserId === personId || id === buildDmChannelId(ownId, personId) || id === `dm-${personId}`
