/*
 * Shows the parts that stand around a page's content: top bar buttons and tabs, a collapsible
 * search, a section header, a scroll area and a filter sheet. The query, the chosen tab and the
 * open sheet are three separate states. Typing or choosing a tab changes only its own control and
 * filters nothing below. One filter button opens the sheet, which then closes itself through
 * `onOpenChange` or its reset.
 */
import { Plus, Users } from 'lucide-react'
import { useState } from 'react'
import { CollapsibleSearchInput } from '../../page/CollapsibleSearchInput'
import { FilterSheet } from '../../page/FilterSheet'
import { FilterToggleButton } from '../../page/FilterToggleButton'
import { ScrollArea } from '../../page/ScrollArea'
import { SectionHeader } from '../../page/SectionHeader'
import { SidebarToggleButton } from '../../page/SidebarToggleButton'
import { TopBarActionButton } from '../../page/TopBarActionButton'
import { TopBarTabButton } from '../../page/TopBarTabButton'
import { Panel } from '../Panel'
import { useSay } from '../useSay'

/**
 * Indonesian text first, then English. The Indonesian one is also the React key and the value kept
 * in `tab`, so it must be distinct, and the chosen tab survives a change of language.
 */
const tabs: [string, string][] = [
  ['Semua', 'All'],
  ['Online', 'Online'],
  ['Tertunda', 'Pending'],
]
/**
 * The numbers 1 to 12: index 0 gives 1 and index 11 gives 12.
 */
const rows = Array.from({ length: 12 }, (_, index) => index + 1)

export function PageFurniture() {
  const say = useSay()
  const [query, setQuery] = useState('merbabu')
  // Must equal the first text of an entry in `tabs`, or no tab starts out active.
  const [tab, setTab] = useState('Semua')
  const [isOpen, setIsOpen] = useState(false)
  // The first filter button follows `isOpen`; the second is fixed as closed, with no count and no
  // handler. The count of 2 is fixed as well, so a reset closes the sheet but leaves the count as
  // it was.
  return (
    <Panel title="Page furniture" className="space-y-4">
      <div className="flex flex-wrap items-center gap-2">
        <SidebarToggleButton onClick={() => {}} />
        {tabs.map(([indonesian, english]) => (
          <TopBarTabButton key={indonesian} active={tab === indonesian} onClick={() => setTab(indonesian)}>
            {say(indonesian, english)}
          </TopBarTabButton>
        ))}
        <CollapsibleSearchInput value={query} onChange={setQuery} placeholder={say('Cari...', 'Search...')} />
        <FilterToggleButton isOpen={isOpen} activeCount={2} onClick={() => setIsOpen(true)} />
        <FilterToggleButton isOpen={false} />
        <TopBarActionButton icon={<Plus aria-hidden />} label={say('Tambah Teman', 'Add friend')} shortLabel={say('Tambah', 'Add')} />
      </div>
      <SectionHeader
        icon={Users}
        title={say('Teman', 'Friends')}
        count={0}
        countLabel="online"
        description={say('Terbaru dulu', 'Latest first')}
      />
      <ScrollArea className="h-24 rounded-lg border border-line">
        {rows.map((row) => (
          <p key={row} className="px-3 py-1 text-quiet">
            {say('Baris', 'Row')} {row}
          </p>
        ))}
      </ScrollArea>
      <FilterSheet
        open={isOpen}
        onOpenChange={setIsOpen}
        title={say('Saring Colony', 'Filter colonies')}
        activeFilterCount={2}
        onReset={() => setIsOpen(false)}
      />
    </Panel>
  )
}
