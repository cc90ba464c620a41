/*
 * Lets people browse public colonies, narrow them by category and search, and join one from its
 * card or through the box at the top. The loaded list and its arrival state come in from outside;
 * what is kept here is the category and the joining. One `useRequest` serves all the cards, and
 * `joiningId` tells which of them its progress and its refusal belong to.
 */
import { Compass, Plus } from 'lucide-react'
import { useState } from 'react'
import type { Colony } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import type { RequireAuth } from '@/core/session/RequireAuth'
import { toast } from '@/core/toast'
import { Button } from '@/ui/Button'
import { useRequest } from '@/ui/forms/useRequest'
import { EmptyList } from '@/ui/lists/EmptyList'
import { knownCount } from '@/ui/lists/useArrival'
import { EmptyState } from '@/ui/page/EmptyState'
import { SectionHeader } from '@/ui/page/SectionHeader'
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@/ui/Tabs'
import { useTranslation } from '../texts'
import { CardGrid, CardGridBones } from './CardGrid'
import { ColonyCard } from './ColonyCard'
import { directoryCategories, isFound, isInCategory } from './directoryCategories'
import { JoinBox } from './JoinBox'
import type { Directory } from './useDirectory'

type ColonyDirectoryProps = {
  /** Null while it is on its way. */
  directory: Directory
  /**
   * The text as typed; the directory is filtered by it here.
   */
  search: string
  /**
   * These only mark cards, matched by id. A joined colony stays in the directory, with a button
   * that opens it.
   */
  joinedColonies: Colony[]
  isSignedIn: boolean
  requireAuth: RequireAuth
  onSelectColony(colonyId: string): void
  onOpenCreateColony(): void
}

/** Colonies that anybody may join. */
export function ColonyDirectory({
  directory,
  search,
  joinedColonies,
  isSignedIn,
  requireAuth,
  onSelectColony,
  onOpenCreateColony,
}: ColonyDirectoryProps) {
  const { t } = useTranslation()
  const [category, setCategory] = useState('all')
  // Deliberately outlives the request: after hub_2 was refused it still says 'hub_2', which keeps
  // the reason on that card until a join of another colony begins.
  const [joiningId, setJoiningId] = useState('')
  const joining = useRequest()
  // A colony has to pass both filters, so a search looks only within the chosen category.
  const found = directory.colonies.filter((colony) => isFound(colony, search) && isInCategory(colony, category))

  // `enter` is handed to `requireAuth` and not called here, so the request starts only when that
  // runs it. The two texts go along to explain why a login is needed.
  const join = (colony: Colony) => {
    const enter = async () => {
      // The card being joined keeps its `onJoin`, so a further press on it has to be stopped here.
      if (joining.isRunning) return
      setJoiningId(colony.id)
      // Without a result there is neither a greeting nor a move into the colony; the card shows
      // `joining.problem` instead.
      const joined = await joining.ask(() => coloniesApi.joinColony(colony), t('Gagal bergabung ke colony'))
      if (!joined) return
      toast.success(t('Berhasil bergabung dengan {{name}}! 🎉', { name: colony.name }))
      // The success message comes either way, but the move depends on this check, so that a late
      // answer doesn't pull somebody away from where they have gone meanwhile. It uses the id from
      // the answer, not the one on the card.
      if (joining.isStillOpen()) onSelectColony(joined.id)
    }
    requireAuth(enter, t('Gabung Komunitas'), t('Masuk ke Quorvane untuk bergabung dengan colony komunitas ini.'))
  }

  // The single panel takes the current category as its value, so it is the active one whichever
  // tab is chosen, and only the list in it changes. While hub_2 is being joined, its card shows
  // the progress; hub_3 gets no `onJoin` and its button is disabled unless it is joined already.
  // `EmptyList` is given the arrival state because an empty list may also mean that the answer is
  // still on its way or has failed.
  return (
    <>
      <JoinBox requireAuth={requireAuth} onJoined={({ id }) => onSelectColony(id)} />
      <Tabs value={category} onValueChange={setCategory} className="gap-4">
        <TabsList variant="outline" className="-mx-1">
          {directoryCategories.map(({ id, label, icon: Icon }) => (
            <TabsTrigger key={id} value={id} variant="outline">
              <Icon aria-hidden strokeWidth={1.75} />
              {t(label)}
            </TabsTrigger>
          ))}
        </TabsList>
        <TabsContent value={category} className="mt-0 space-y-4">
          {isSignedIn && (
            <SectionHeader icon={Compass} title={t('Daftar Direktori Komunitas')} count={knownCount(found, directory.arrival)} />
          )}
          {found.length === 0 && (
            <EmptyList
              arrival={directory.arrival}
              onRetry={directory.refetch}
              bones={<CardGridBones label={t('Memuat direktori colony komunitas...')} />}
            >
              {isSignedIn ? (
                <NothingFound isEmpty={directory.colonies.length === 0} onOpenCreateColony={onOpenCreateColony} />
              ) : (
                <SignIn onSignIn={() => requireAuth(() => {})} />
              )}
            </EmptyList>
          )}
          <CardGrid>
            {found.map((colony) => (
              <ColonyCard
                key={colony.id}
                colony={colony}
                isJoined={joinedColonies.some(({ id }) => id === colony.id)}
                isJoining={joining.isRunning && joiningId === colony.id}
                problem={joiningId === colony.id ? joining.problem : ''}
                onJoin={joining.isRunning && joiningId !== colony.id ? undefined : join}
                onOpen={onSelectColony}
              />
            ))}
          </CardGrid>
        </TabsContent>
      </Tabs>
    </>
  )
}

/**
 * `isEmpty` is about the directory before filtering. With 12 colonies loaded and none matching, it
 * is false and the text points to the filter or the search; with none loaded, it suggests creating
 * a colony.
 */
function NothingFound({ isEmpty, onOpenCreateColony }: { isEmpty: boolean; onOpenCreateColony(): void }) {
  const { t } = useTranslation()
  return (
    <EmptyState
      icon={<Compass aria-hidden />}
      title={t(isEmpty ? 'Belum Ada Colony Publik' : 'Tidak Ada Colony di Kategori Ini')}
      description={t(
        isEmpty
          ? 'Belum ada colony publik yang dapat dijelajahi. Buat colony baru atau bergabung melalui tautan/kode undangan!'
          : 'Belum ada colony publik yang cocok dengan filter atau pencarian Anda.',
      )}
      action={
        <Button type="button" onClick={onOpenCreateColony}>
          <Plus aria-hidden />
          {t('Buat Colony Baru')}
        </Button>
      }
    />
  )
}

/**
 * Takes the place of `NothingFound` for somebody signed out. Its button calls `requireAuth` with
 * an action that does nothing, because the login itself is all that is wanted.
 */
function SignIn({ onSignIn }: { onSignIn(): void }) {
  const { t } = useTranslation()
  return (
    <EmptyState
      icon={<Compass aria-hidden />}
      title={t('Jelajahi Komunitas')}
      description={t('Masuk ke Quorvane untuk menjelajahi komunitas publik.')}
      action={
        <Button type="button" size="sm" onClick={onSignIn}>
          {t('Login')}
        </Button>
      }
    />
  )
}
