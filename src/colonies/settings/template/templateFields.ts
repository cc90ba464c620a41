import { randomCharacters } from '@/core/ids'
import type { Colony } from '@/core/records'
import type { Translate } from '@/ui/translation/translate'

export type TemplateFields = { name: string; description: string }

export const templateOf = ({ name, templateSettings: stored }: Colony, t: Translate): TemplateFields => ({
  name: stored?.name || `${name} Template`,
  description: stored?.description || t('Templat resmi untuk {{name}}, lengkap dengan struktur channel, permission, dan peran.', { name }),
})

/** Whoever has the code can copy the colony, so nothing else that is known of the colony gives it away. */
export const templateCodeOf = ({ templateSettings }: Colony): string => templateSettings?.code || `tpl-${randomCharacters(10)}`
