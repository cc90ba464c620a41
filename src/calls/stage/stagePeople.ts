import type { Channel, Person } from '@/core/records'
import { memberMay, startingPermissions } from '@/core/rights'
import type { CallPerson } from '../tiles/useCallPeople'

/** Whether somebody else moderates this stage: by their standing, or by the channel's own rules. */
export function isModerator({ id: userId, role = 'member', roleId = null }: Person, { permissionOverwrites = [] }: Channel): boolean {
  const rules = { defaultPermissions: startingPermissions, overwrites: permissionOverwrites }
  return memberMay({ userId, role, roleId }, 'moderate', rules)
}

/** Who speaks and who listens: the same for everybody, since the service keeps the speakers. */
export function stagePeople(people: CallPerson[], { speakers }: { speakers: string[] }) {
  const isSpeaker = ({ userId }: CallPerson) => speakers.includes(userId)
  return { speakers: people.filter(isSpeaker), audience: people.filter((person) => !isSpeaker(person)) }
}
