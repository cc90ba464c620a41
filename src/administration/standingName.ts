/*
 * Turns the role of a member into the word shown for it. Built-in roles are translated, 'bot' has
 * a fixed label, and any other role is shown as it is written. The import of the texts has no name
 * because it is there for its effect: it loads wordings such as the one for 'Owner'.
 */
import type { KnownText } from '@/core/KnownText'
import { entryOf } from '@/core/shapes'
import type { Translate } from '@/ui/translation/translate'
import './texts'

/**
 * The keys are role values, the values are source texts still to be translated: 'owner' leads to
 * 'Owner', which an Indonesian reader sees as 'Pemilik'.
 */
export const builtInStandings: Record<string, KnownText> = { owner: 'Owner', admin: 'Admin', moderator: 'Moderator', member: 'Member' }

/** A role of the colony's own keeps its name. */
export function standingName(role: string, t: Translate): string {
  // Answered before the lookup and without the translator, so it reads the same in every language.
  if (role === 'bot') return 'Bot'
  const standing = entryOf(builtInStandings, role)
  // A role that isn't built in has no entry and comes back unchanged, without being sent through
  // the translator.
  return standing ? t(standing) : role
}
