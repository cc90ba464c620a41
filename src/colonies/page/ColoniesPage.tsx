import { Compass, Plus } from 'lucide-react'
import { useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import type { Colony } from '@/core/records'
import type { RequireAuth } from '@/core/session/RequireAuth'
import { useReturns } from '@/core/useReturns'
import { CollapsibleSearchInput } from '@/ui/page/CollapsibleSearchInput'
import { mainTitleId } from '@/ui/page/mainTitleId'
import { ScrollArea } from '@/ui/page/ScrollArea'
import { SidebarToggleButton } from '@/ui/page/SidebarToggleButton'
import { TopBarActionButton } from '@/ui/page/TopBarActionButton'
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@/ui/Tabs'
import { useTranslation } from '../texts'
import { ColonyDirectory } from './ColonyDirectory'
import { isFound } from './directoryCategories'
import { JoinedColonies } from './JoinedColonies'
import { PendingInvitations } from './PendingInvitations'
import { useDirectory } from './useDirectory'
import { useInvitations } from './useInvitations'

type ColoniesPageProps = {
  colonies: Colony[]
  onSelectColony(colonyId: string): void
  onOpenCreateColony(): void
  onOpenSidebar(): void
  requireAuth: RequireAuth
}

const searchHints = { joined: 'Cari server saya...', pending: 'Cari undangan...', explore: 'Cari komunitas...' } as const
type Tab = keyof typeof searchHints

const isTab = (name: string): name is Tab => name in searchHints

/** One's colonies, the invitations that wait for an answer, and the colonies that anybody may join. */
export function ColoniesPage({ colonies, onSelectColony, onOpenCreateColony, onOpenSidebar, requireAuth }: ColoniesPageProps) {
  const { t } = useTranslation()
  const [tab, setTab] = useState<Tab>('joined')
  const [search, setSearch] = useState('')
  const look = `${tab} ${useReturns()}`
  const { invitations, ...answers } = useInvitations(look)
  const joined = colonies.filter(({ id }) => id !== homeColonyId)
  const directory = useDirectory([look, ...joined.map(({ id }) => id)].join(' '))
  const found = invitations.filter(
    ({ serverName, serverDescription, inviterName }) =>
      isFound({ name: serverName, description: serverDescription }, search) || isFound({ name: inviterName }, search),
  )
  const actions = { onSelectColony, onOpenCreateColony, requireAuth, t }

  return (
    <Tabs value={tab} onValueChange={(name) => isTab(name) && setTab(name)} className="min-h-0 min-w-0 flex-1">
      <header className="flex h-12 shrink-0 items-center gap-1 border-b border-line px-2 sm:gap-2 lg:px-4">
        <h1 id={mainTitleId} className="sr-only">
          {t('Colony')}
        </h1>
        <SidebarToggleButton onClick={onOpenSidebar} />
        <TabsList className="h-8 min-w-0 pointer-coarse:h-10">
          <TabsTrigger value="joined" className={tabSize}>
            {t('Colony Saya')}
            {joined.length > 0 && <span className="tabular-nums">{`(${joined.length})`}</span>}
          </TabsTrigger>
          <TabsTrigger value="pending" className={tabSize}>
            {t('Tertunda')}
            {invitations.length > 0 && (
              <span className="min-w-4 rounded-full bg-alert px-1 text-center text-2xs font-bold text-white tabular-nums">
                {invitations.length}
              </span>
            )}
          </TabsTrigger>
          <TabsTrigger value="explore" title={t('Jelajahi Colony')} aria-label={t('Jelajahi Colony')} className={tabSize}>
            <Compass aria-hidden strokeWidth={1.75} />
            <span className="hidden lg:inline">{t('Jelajahi Colony')}</span>
          </TabsTrigger>
        </TabsList>
        <span className="flex-1" />
        <CollapsibleSearchInput value={search} onChange={setSearch} placeholder={t(searchHints[tab])} />
        <TopBarActionButton
          icon={<Plus aria-hidden />}
          label={t('Buat Colony')}
          title={t('Buat Colony')}
          iconOnlyTablet
          onClick={onOpenCreateColony}
        />
      </header>
      <ScrollArea>
        <div className="mx-auto w-full max-w-300 px-2.5 py-4 sm:px-4 lg:px-6">
          <TabsContent value="joined" className={panel}>
            <JoinedColonies
              {...actions}
              colonies={joined.filter((colony) => isFound(colony, search))}
              onExplore={() => setTab('explore')}
            />
          </TabsContent>
          <TabsContent value="pending" className={panel}>
            <PendingInvitations {...actions} {...answers} invitations={found} />
          </TabsContent>
          <TabsContent value="explore" className={panel}>
            <ColonyDirectory {...actions} directory={directory} search={search} joinedColonies={joined} />
          </TabsContent>
        </div>
      </ScrollArea>
    </Tabs>
  )
}

const tabSize = 'px-2 text-xs sm:px-3 sm:text-sm'
const panel = 'mt-0 space-y-4'
