/*
 * Lets the user choose, for two kinds of sensitive pictures and three groups of senders, whether
 * they are shown, blurred or blocked. Each kind is a tab and each sender a row in it, which makes
 * six choices held in one nested map. Changes go through the settings group handed in, and so does
 * the open tab, which is stored like any other setting; with none stored, the mature tab opens.
 */
import { type AllUserSettings, defaultUserSettings } from '@/core/services/defaultUserSettings'
import { FormProblem } from '@/ui/FormProblem'
import { SelectRow } from '@/ui/settings-shell/SelectRow'
import type { SettingsOf } from '@/ui/settings-shell/useSettingsGroup'
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@/ui/Tabs'
import { useTranslation } from './texts'

type Filters = AllUserSettings['permissions']['contentFilterSettings']

const kinds = [
  {
    kind: 'mature',
    label: 'Mature Sexual Media',
    hint: 'Helps detect image-based media that may contain sexually explicit or suggestive material involving adults.',
  },
  {
    kind: 'graphic',
    label: 'Graphic Media',
    hint: 'Helps detect image-based media that may contain gore, intense violence, or disturbing visual content.',
  },
] as const

/**
 * These names are the inner keys of the stored map, below the kind, so they must stay as they are
 * for a choice to be found.
 */
const sources = [
  { source: 'friends', label: 'Direct messages from friends' },
  { source: 'others', label: 'Direct messages from others' },
  { source: 'server', label: 'Pesan di channel colony' },
] as const

type ContentFiltersProps = { permissions: SettingsOf<'permissions'> }

/** What becomes of sensitive pictures, by kind and by sender. */
export function ContentFilters({ permissions: { values, change, changeIn, problemOf } }: ContentFiltersProps) {
  const { t } = useTranslation()
  // The stored map may lack a kind.
  const filters: Filters = { ...defaultUserSettings.permissions.contentFilterSettings, ...values.contentFilterSettings }
  // A pick sends its whole kind: with friends on show and the others on blur, blocking 'others'
  // sends all three senders of that kind. The defaults above are filled in by kind and not by
  // sender, so a kind stored with one sender would lose the other two.
  const choices = [
    { value: 'show', label: t('Show') },
    { value: 'blur', label: t('Blur') },
    { value: 'block', label: t('Block') },
  ] as const

  return (
    <Tabs value={values.contentFilterTab || 'mature'} onValueChange={(contentFilterTab) => change({ contentFilterTab })} className="mt-3">
      <TabsList>
        {kinds.map(({ kind, label }) => (
          <TabsTrigger key={kind} value={kind}>
            {t(label)}
          </TabsTrigger>
        ))}
      </TabsList>
      {kinds.map(({ kind, hint }) => (
        <TabsContent key={kind} value={kind} className="mt-2">
          {sources.map(({ source, label }) => (
            <SelectRow
              key={source}
              label={t(label)}
              options={choices}
              value={filters[kind][source]}
              onChange={(choice) => changeIn('contentFilterSettings', { [kind]: { ...filters[kind], [source]: choice } })}
            />
          ))}
          <p className="text-xs/4.5 text-quiet">{t(hint)}</p>
        </TabsContent>
      ))}
      <FormProblem isPlain text={problemOf('contentFilterSettings')} className="mt-1" />
    </Tabs>
  )
}
