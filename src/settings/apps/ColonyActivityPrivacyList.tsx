/*
 * Sets where activity is shared: a general scope, and a switch for each colony. Both are fields of
 * the 'activitySharing' group, and sharesActivity decides from its values whether a given colony
 * counts as shared. The colonies are filtered by the search, sorted, and split into a short
 * visible list and an expandable rest, with one row renderer for both. The button that toggles
 * everything works on the full list, not on the search result.
 */
import { useState } from 'react'
import { realColonies } from '@/core/realColonies'
import type { Colony, Unsent } from '@/core/records'
import { sharesActivity } from '@/core/sharesActivity'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { FormSelect } from '@/ui/FormSelect'
import { UnsentMark } from '@/ui/lists/UnsentMark'
import { HubIcon } from '@/ui/people/HubIcon'
import { SearchInput } from '@/ui/SearchInput'
import { Switch } from '@/ui/Switch'
import { ChoiceRows } from '@/ui/settings-shell/ChoiceRows'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { useSettingsGroup } from '@/ui/settings-shell/useSettingsGroup'
import { showNumber } from '@/ui/translation/dates'
import { Expander } from '../dialog/Expander'
import { useTranslation } from './texts'

/**
 * Further matches go into the expander.
 */
const shownAtFirst = 5

/**
 * A missing or zero member count falls back to the number online, and to 1 when that is missing or
 * zero too. So 0 members with 7 online gives 7, and no numbers at all gives 1.
 */
const memberCountOf = ({ membersCount, onlineCount }: Colony): number => membersCount || Math.max(onlineCount ?? 0, 1)

/**
 * Comparators for toSorted. Returning 0 for each pair keeps the given order, because the sort is
 * stable. By members the largest comes first: for 40 and 120 the result is 120 - 40 = 80, which
 * puts 120 ahead. The keys must match the select's option values, since the chosen value is cast
 * to them without a check.
 */
const orders = {
  order: () => 0,
  name: (a: Colony, b: Colony) => a.name.localeCompare(b.name),
  members: (a: Colony, b: Colony) => memberCountOf(b) - memberCountOf(a),
}

/** In which colonies others see what the person is doing. */
export function ColonyActivityPrivacyList() {
  const { t } = useTranslation()
  const sharing = useSettingsGroup('activitySharing')
  const colonies = realColonies(useWhereabouts().colonies)
  const [search, setSearch] = useState('')
  const [order, setOrder] = useState<keyof typeof orders>('order')

  // Passes the same count that the row shows and the sort uses, so a colony without a member count
  // is judged by its fallback number.
  const isShared = (colony: Colony) => sharesActivity({ id: colony.id, membersCount: memberCountOf(colony) }, sharing.values)
  // One shared colony is enough to make the button switch all off. With 3 of 10 shared it writes
  // false for all 10; it offers to switch all on only when none is shared.
  const isAnyShared = colonies.some(isShared)
  // Puts all the changed colonies into one change: two colonies with ids a and b and isOn false
  // become { a: false, b: false }. A single row passes a list of one.
  const choose = (changed: Colony[], isOn: boolean) => sharing.changeIn('colonies', Object.fromEntries(changed.map(({ id }) => [id, isOn])))

  const words = search.trim().toLowerCase()
  // Empty words match every name. toSorted returns a new array, so the order of `colonies` stays
  // as it was.
  const found = colonies.filter(({ name }) => name.toLowerCase().includes(words)).toSorted(orders[order])
  // With 8 found, 5 are shown and 3 go here; with 5 or fewer this is empty and no expander is
  // drawn.
  const rest = found.slice(shownAtFirst)
  const renderRow = (colony: Colony) => (
    <ColonyRow
      key={colony.id}
      colony={colony}
      isShared={isShared(colony)}
      delivery={sharing.deliveryOf('colonies', colony.id)}
      onChange={(isOn) => choose([colony], isOn)}
    />
  )
  // Names for the expander's hint. With 7 in the rest it shows three names and then 4 more as a
  // number.
  const restNames = rest.slice(0, 3).map(({ name }) => name)

  return (
    <>
      <SettingsGroup title={t('Share my activity in colonies')} action={<UnsentMark delivery={sharing.deliveryOf('scope')} />}>
        <ChoiceRows
          label={t('Share my activity in colonies')}
          options={[
            { value: 'all', title: t('Share in all colonies') },
            { value: 'small', title: t('Share in colonies with 200 or fewer members') },
            { value: 'none', title: t('Do not share in any colonies') },
          ]}
          value={sharing.values.scope}
          onChange={(scope) => sharing.change({ scope })}
        />
        <FormProblem isPlain text={sharing.problemOf('scope')} />
      </SettingsGroup>
      <SettingsGroup>
        <div className="flex flex-wrap items-center gap-2 pt-2 pb-1">
          <div className="flex min-w-48 flex-1">
            <SearchInput thin value={search} onChange={setSearch} placeholder={t('Search my colonies')} />
          </div>
          <FormSelect
            size="sm"
            className="w-40"
            placeholder={t('Urutan daftar')}
            options={[
              { value: 'order', label: t('Colony Order') },
              { value: 'name', label: t('Colony Name') },
              { value: 'members', label: t('Member Count') },
            ]}
            value={order}
            onChange={(chosen) => setOrder(chosen as keyof typeof orders)}
          />
          <Button variant="link" size="sm" className="px-0" disabled={colonies.length === 0} onClick={() => choose(colonies, !isAnyShared)}>
            {t(isAnyShared ? 'Toggle All Off' : 'Toggle All On')}
          </Button>
        </div>
        <FormProblem isPlain text={sharing.problemOf('colonies')} />
        {found.length === 0 && (
          <p className="py-2 text-sm text-quiet">
            {t(words ? 'Tidak ada colony yang cocok dengan pencarian.' : 'Belum ada colony yang diikuti.')}
          </p>
        )}
        <ul>{found.slice(0, shownAtFirst).map(renderRow)}</ul>
        {rest.length > 0 && (
          <Expander
            label={t('Show {{count}} more colonies', { count: rest.length })}
            openLabel={t('Hide additional colonies')}
            hint={restNames.join(', ') + (rest.length > 3 ? t(', and +{{rest}} more', { rest: rest.length - 3 }) : '')}
            icon={<span className="grid size-8 place-items-center rounded-lg bg-muted text-xs font-semibold">{`+${rest.length}`}</span>}
          >
            <ul className="pl-4">{rest.map(renderRow)}</ul>
          </Expander>
        )}
      </SettingsGroup>
    </>
  )
}

/**
 * Takes the type of `delivery` from Unsent, so it stays in step with what UnsentMark is given.
 */
type ColonyRowProps = Pick<Unsent, 'delivery'> & { colony: Colony; isShared: boolean; onChange(isShared: boolean): void }

/**
 * Keeps no state: the switch shows isShared as worked out by the list, so a change of scope can
 * move it as well.
 */
function ColonyRow({ colony, isShared, delivery, onChange }: ColonyRowProps) {
  const { t } = useTranslation()
  return (
    <li className="flex items-center gap-3 py-2">
      <span className="size-8 shrink-0 overflow-hidden rounded-lg bg-muted [&_img]:rounded-lg">
        <HubIcon hub={colony} />
      </span>
      <div className="min-w-0 flex-1">
        <p className="truncate text-sm">{colony.name}</p>
        <p className="text-xs/4.5 text-quiet">{t('{{count}} anggota', { count: showNumber(memberCountOf(colony), t) })}</p>
      </div>
      <UnsentMark delivery={delivery} />
      <Switch aria-label={colony.name} checked={isShared} onCheckedChange={onChange} />
    </li>
  )
}
