import type { Channel, Overwrite } from '@/core/records'
import { isAnnouncing } from '../../permissions/permissionGroups'
import { isSameList, withPermission } from '../../permissions/permissionState'

export const everyone = '@everyone'

/** The overwrites by whom they are for; `@everyone` stands first and is always there. */
export type Rules = Record<string, Overwrite>

/** What holds in a channel that says nothing about everybody. */
const defaultRule = (channel: Channel): Overwrite => ({
  id: everyone,
  type: 'role',
  name: everyone,
  allow: [],
  deny: [...(channel.isPrivate ? ['VIEW_CHANNEL'] : []), ...(isAnnouncing(channel) ? ['SEND_MESSAGES'] : [])],
})

/** In an announcement channel people don't write unless a rule says otherwise. */
function quiet(rule: Overwrite): Overwrite {
  const isSaid = [...rule.allow, ...rule.deny].includes('SEND_MESSAGES')
  return isSaid ? rule : { ...rule, deny: [...rule.deny, 'SEND_MESSAGES'] }
}

export function rulesOf(channel: Channel, overwrites: Overwrite[]): Rules {
  const own = overwrites.find(({ id }) => id === everyone) ?? defaultRule(channel)
  return {
    [everyone]: isAnnouncing(channel) ? quiet(own) : own,
    ...Object.fromEntries(overwrites.filter(({ id }) => id !== everyone).map((rule) => [rule.id, rule])),
  }
}

/** A rule that says what is stored already, in whatever order, is the stored one: then nothing has changed. */
export const settledRule = (rule: Overwrite, stored: Overwrite | undefined): Overwrite =>
  stored && isSameList(rule.allow, stored.allow) && isSameList(rule.deny, stored.deny) ? stored : rule

/** Of what two people have set at once to opposite sides, the denial counts. */
export const agreed = (rule: Overwrite): Overwrite => ({ ...rule, allow: rule.allow.filter((key) => !rule.deny.includes(key)) })

/** A private channel is one that everybody is denied to see. */
export const isHidden = (rules: Rules): boolean => rules[everyone]?.deny.includes('VIEW_CHANNEL') ?? false

/** An open channel is seen as the colony says, unless the stored rule lets everybody see it. */
export const withSight = (rule: Overwrite, isPrivate: boolean, stored?: Overwrite): Overwrite =>
  withPermission(rule, 'VIEW_CHANNEL', isPrivate ? 'deny' : stored?.allow.includes('VIEW_CHANNEL') ? 'allow' : 'inherit')

/** Whom a rule can be for. */
export type Target = Pick<Overwrite, 'id' | 'type' | 'name'>

export const newRule = (target: Target): Overwrite => ({ ...target, allow: ['VIEW_CHANNEL'], deny: [] })
