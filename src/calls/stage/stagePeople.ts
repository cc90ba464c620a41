import type { Person } from '@/core/records'
import type { CallPerson } from '../tiles/useCallPeople'
import type { StageState } from './useStage'

const moderators = ['owner', 'admin', 'moderator']

export const isModerator = (userId: string, members: Person[]): boolean =>
  moderators.includes(members.find(({ id }) => id === userId)?.role ?? '')

/** Who speaks and who listens: the same for everybody, since the service keeps the speakers. */
export function stagePeople(people: CallPerson[], { speakers }: Pick<StageState, 'speakers'>) {
  const isSpeaker = ({ userId }: CallPerson) => speakers.includes(userId)
  return { speakers: people.filter(isSpeaker), audience: people.filter((person) => !isSpeaker(person)) }
}
