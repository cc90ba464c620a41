/*
 * Puts joined colonies, pending invitations and the public directory into three tabs under one
 * bar, with a single search text for all of them. The page owns the tab and the search, while two
 * hooks supply the invitations and the directory. Both hooks get a text key that changes with the
 * tab. The first two lists are filtered here; the directory receives the search text and filters
 * its own.
 */
import { Compass, Plus } from 'lucide-react'
import { useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import type { Colony } from '@/core/records'
import type { RequireAuth } from '@/core/session/RequireAuth'
import { useReturns } from '@/core/useReturns'
import { CollapsibleSearchInput } from '@/ui/page/CollapsibleSearchInput'
import { EmptyState } from '@/ui/page/EmptyState'
import { ScrollArea } from '@/ui/page/ScrollArea'
import { TabBar } from '@/ui/page/TabBar'
import { WaitingBadge } from '@/ui/page/TabbedPage'
import { TopBarActionButton } from '@/ui/page/TopBarActionButton'
import { Tabs, TabsContent, TabsTrigger } from '@/ui/Tabs'
import { useTranslation } from '../texts'
import { ColonyDirectory } from './ColonyDirectory'
import { isFound } from './directoryCategories'
import { JoinedColonies } from './JoinedColonies'
import { PendingInvitations } from './PendingInvitations'
import { useDirectory } from './useDirectory'
import { useInvitations } from './useInvitations'

type ColoniesPageProps = {
  colonies: Colony[]
  isSignedIn: boolean
  onSelectColony(colonyId: string): void
  onOpenCreateColony(): void
  onOpenSidebar(): void
  requireAuth: RequireAuth
}

/**
 * The keys are the tab names: `Tab` is derived from them and `isTab` checks against them, so a new
 * tab begins with an entry here. `as const` keeps the hints as literal types instead of plain
 * strings.
 */
const searchHints = { joined: 'Cari colony saya...', pending: 'Cari undangan...', explore: 'Cari komunitas...' } as const
type Tab = keyof typeof searchHints

/**
 * The tab bar reports a plain string, which this narrows before it reaches `setTab`.
 */
const isTab = (name: string): name is Tab => name in searchHints

/** One's colonies, the invitations that wait for an answer, and the colonies that anybody may join. */
export function ColoniesPage({ colonies, isSignedIn, onSelectColony, onOpenCreateColony, onOpenSidebar, requireAuth }: ColoniesPageProps) {
  const { t } = useTranslation()
  const [tab, setTab] = useState<Tab>('joined')
  const [search, setSearch] = useState('')
  // Part of the key for both hooks. Going from 'joined' to 'explore' changes the text even if
  // `useReturns` gives the same value as before.
  const look = `${tab} ${useReturns()}`
  const { invitations, ...answers } = useInvitations(look)
  // The home colony is taken out before anything is counted or filtered, so it is missing from the
  // number on the tab, from the list and from what the directory treats as joined.
  const joined = colonies.filter(({ id }) => id !== homeColonyId)
  // The ids of the joined colonies belong to the key, so joining or leaving one changes it. Only
  // the ids go in: a new member count in `colonies` must leave the key alone, or storing a fresh
  // reading could set off the next one. Signed out, the key is the same on every tab.
  const directory = useDirectory(isSignedIn ? [look, ...joined.map(({ id }) => id)].join(' ') : '')
  // An invitation is found by the colony's name or description, or by who sent it. The inviter is
  // tested in a call of its own because `isFound` looks at one record with one name.
  const found = invitations.filter(
    ({ serverName, serverDescription, inviterName }) =>
      isFound({ name: serverName, description: serverDescription }, search) || isFound({ name: inviterName }, search),
  )
  // The numbers on the tabs come from the unfiltered lists, so typing a search doesn't change
  // them.
  const foundJoined = joined.filter((colony) => isFound(colony, search))
  // Stands in only where the unfiltered list has entries and the search hides them all. With 3
  // joined colonies and no match this text appears; with none joined, `JoinedColonies` gets the
  // empty list and answers for it.
  const nothingFound = <EmptyState title={t('Tidak ada hasil ditemukan.')} />
  const actions = { onSelectColony, onOpenCreateColony, requireAuth, t }

  return (
    <Tabs value={tab} onValueChange={(name) => isTab(name) && setTab(name)} className="min-h-0 min-w-0 flex-1">
      <TabBar
        title={t('Colony')}
        onOpenSidebar={onOpenSidebar}
        actions={
          <>
            <CollapsibleSearchInput value={search} onChange={setSearch} placeholder={t(searchHints[tab])} />
            <TopBarActionButton
              icon={<Plus aria-hidden />}
              label={t('Buat Colony')}
              title={t('Buat Colony')}
              iconOnlyTablet
              onClick={onOpenCreateColony}
            />
          </>
        }
      >
        <TabsTrigger value="joined">
          {t('Colony Saya')}
          {joined.length > 0 && <span className="tabular-nums">{`(${joined.length})`}</span>}
        </TabsTrigger>
        <TabsTrigger value="pending">
          {t('Tertunda')}
          {invitations.length > 0 && <WaitingBadge count={invitations.length} />}
        </TabsTrigger>
        <TabsTrigger value="explore" title={t('Jelajahi Colony')} aria-label={t('Jelajahi Colony')}>
          <Compass aria-hidden strokeWidth={1.75} />
          <span className="hidden lg:inline">{t('Jelajahi Colony')}</span>
        </TabsTrigger>
      </TabBar>
      <ScrollArea>
        <div className="mx-auto w-full max-w-300 px-2.5 py-4 sm:px-4 lg:px-6">
          <TabsContent value="joined" className={panel}>
            {joined.length > 0 && foundJoined.length === 0 ? (
              nothingFound
            ) : (
              <JoinedColonies {...actions} colonies={foundJoined} onExplore={() => setTab('explore')} />
            )}
          </TabsContent>
          <TabsContent value="pending" className={panel}>
            {invitations.length > 0 && found.length === 0 ? (
              nothingFound
            ) : (
              <PendingInvitations {...actions} {...answers} invitations={found} />
            )}
          </TabsContent>
          <TabsContent value="explore" className={panel}>
            <ColonyDirectory {...actions} directory={directory} search={search} joinedColonies={joined} isSignedIn={isSignedIn} />
          </TabsContent>
        </div>
      </ScrollArea>
    </Tabs>
  )
}

/**
 * The component above may use this although it is declared later: its body runs at rendering, when
 * the module has finished loading.
 */
const panel = 'mt-0 space-y-4'
