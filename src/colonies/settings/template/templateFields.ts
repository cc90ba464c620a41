import type { Colony } from '@/core/records'
import type { Translate } from '@/ui/translation/translate'

export type TemplateFields = { name: string; description: string }

export const templateOf = ({ name, templateSettings: stored }: Colony, t: Translate): TemplateFields => ({
  name: stored?.name || `${name} Template`,
  description: stored?.description || t('Templat resmi untuk {{name}}, lengkap dengan struktur channel, permission, dan peran.', { name }),
})

/** Ids of colonies begin alike: there the end tells them apart. */
export function templateCodeOf({ id, templateSettings }: Colony): string {
  const part = id.startsWith('hub_') ? id.replace(/[^a-z0-9]/gi, '').slice(-6) : id.slice(0, 6)
  return templateSettings?.code || `tpl-${part}`
}
