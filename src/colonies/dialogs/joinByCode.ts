import type { Colony } from '@/core/records'
import type { Refused } from '@/core/services/answers'
import { colonyMembership } from '@/core/services/colony/colonyMembership'
import { colonyTemplates } from '@/core/services/colony/colonyTemplates'

function decode(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** The code in whatever people paste: an invite link of either kind, a template's link, or the bare code. */
export function inviteCodeIn(text: string): string {
  const typed = text.trim()
  const named = typed.match(/invite=([^&#]*)/) ?? typed.match(/template=([^&#]*)/)
  const path = typed
    .replace(/[?#].*/, '')
    .split('/')
    .filter(Boolean)
  return decode(named?.[1] ?? path.at(-1) ?? '')
}

const { useTemplate: makeFromTemplate } = colonyTemplates

/** An invite leads into its colony; a template makes a new one, under this name when there is one. */
export const joinByCode = (code: string, name?: string): Promise<Colony | Refused> =>
  code.startsWith('tpl-') ? makeFromTemplate(code, { name: name || undefined }) : colonyMembership.joinHub(code)
