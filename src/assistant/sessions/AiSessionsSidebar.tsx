/*
 * Shows the conversations with a search field and a button for a new one, the pinned ones in a
 * group above the others. The list and each action come from the props or, where one is missing,
 * from the shared context. The search filters the list before it is split into groups. Choosing or
 * starting a conversation also announces a window event, for the drawer in which the list may lie.
 */
import { Plus } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import { anyContains } from '@/core/anyContains'
import type { CurrentUser } from '@/core/records'
import type { RequireAuth } from '@/core/session/RequireAuth'
import { announce } from '@/core/windowEvents'
import { Button } from '@/ui/Button'
import { CollapseSidebarButton } from '@/ui/page/CollapseSidebarButton'
import { EmptyState } from '@/ui/page/EmptyState'
import { SearchInput } from '@/ui/SearchInput'
import { useTranslation } from '../texts'
import { AiSessionRow } from './AiSessionRow'
import type { AiSession } from './aiSession'
import { useAiSessionsContext } from './useAiSessionsContext'

/**
 * Each action falls back to the context on its own, so a list from the props can be combined with
 * actions from there. Results are typed unknown because they are ignored, promises included.
 */
type SessionActions = {
  onSelectSession?(id: string): void
  onCreateNewSession?(): unknown
  onRenameSession?(id: string, title: string): unknown
  onDeleteSession?(id: string): unknown
  onTogglePinSession?(id: string): unknown
}

type AiSessionsSidebarProps = SessionActions & {
  sessions?: AiSession[]
  activeSessionId?: string | null
  currentUser?: CurrentUser | null
  requireAuth?: RequireAuth
  onToggleCollapseSidebar?(): void
}

/** Looks in what was said too: people remember a word, not the title. */
const matches = ({ title, messages }: AiSession, search: string): boolean =>
  anyContains([title, ...messages.map(({ content }) => content)], search)

function Group({ heading, children }: { heading: string; children: ReactNode }) {
  return (
    <section aria-label={heading} className="mt-2.5 space-y-px">
      <h3 className="flex h-7 items-center px-2 text-xs font-semibold text-quiet">{heading}</h3>
      {children}
    </section>
  )
}

function NoSessions({ onCreate }: { onCreate(): void }) {
  const { t } = useTranslation()
  // If the first picture fails to load, the second takes its place. Should that fail too, setting
  // the same value again changes nothing, so the error handler can't loop.
  const [picture, setPicture] = useState('/tovik-standing.png')
  return (
    <EmptyState
      compact
      media={
        <img src={picture} alt="Tovik Mascot" className="h-24 w-auto object-contain" onError={() => setPicture('/tovik-mascot.png')} />
      }
      title={t('Belum Ada Riwayat')}
      description={t('Belum ada riwayat perintah AI.')}
      action={
        <Button variant="outline" size="sm" onClick={onCreate}>
          {t('Buat Obrolan')}
        </Button>
      }
    />
  )
}

/** The assistant's conversations. Without sessions of its own in the props it shows those of the provider. */
export function AiSessionsSidebar({ currentUser, requireAuth, onToggleCollapseSidebar, ...props }: AiSessionsSidebarProps) {
  const { t } = useTranslation()
  const shared = useAiSessionsContext()
  const [search, setSearch] = useState('')

  // An empty list in the props counts as given and hides the provider's sessions; only a missing
  // one falls back. Without a provider the list is empty and the actions do nothing.
  const sessions = props.sessions ?? shared?.sessions ?? []
  // Null falls back like undefined here, so a null in the props can't express that no session is
  // active while the provider has one.
  const activeSessionId = props.activeSessionId ?? shared?.activeSessionId
  const onSelectSession = props.onSelectSession ?? shared?.setActiveSessionId
  const create = props.onCreateNewSession ?? shared?.handleCreateNewSession
  const rename = props.onRenameSession ?? shared?.handleRenameSession
  const remove = props.onDeleteSession ?? shared?.handleDeleteSession
  const togglePin = props.onTogglePinSession ?? shared?.handleTogglePinSession

  const found = sessions.filter((session) => matches(session, search))
  // Both groups keep the order of `sessions`, and each session found lands in exactly one of them.
  const pinned = found.filter(({ isPinned }) => isPinned)
  const others = found.filter(({ isPinned }) => !isPinned)

  // On a phone this list lies in a drawer over the conversation.
  const select = (id: string) => {
    onSelectSession?.(id)
    announce('quorvane_close_mobile_channels')
  }

  const createSession = () => {
    // Kept as a function of its own so that it can run at once or be handed to requireAuth.
    const start = () => {
      void create?.()
      announce('quorvane_close_mobile_channels')
      // Focusing a field on a touch device would bring up the on-screen keyboard, so the cursor is
      // only placed for finer pointers.
      if (matchMedia('(pointer: coarse)').matches) return
      // Creation isn't awaited, so this finds the first text area that is in the page right now.
      // If there is none, nothing gets the focus.
      const prompt = document.querySelector<HTMLTextAreaElement>('main textarea')
      prompt?.setSelectionRange(prompt.value.length, prompt.value.length) // one goes on with what waits there
      prompt?.focus()
    }
    // Without requireAuth there is no way to ask for a sign-in, so the conversation starts even
    // when no user is given.
    if (currentUser || !requireAuth) return start()
    requireAuth(start, t('Obrolan Baru Tovik'), t('Masuk ke Quorvane untuk membuat obrolan baru dengan Tovik Agent.'))
  }

  // The key ties a title edit to its session while rows are filtered or reordered around it.
  // Pinning moves the row to another parent, where it is mounted anew and loses such state.
  const renderRow = (session: AiSession) => (
    <AiSessionRow
      key={session.id}
      session={session}
      isActive={session.id === activeSessionId}
      onSelect={() => select(session.id)}
      onRename={(title) => void rename?.(session.id, title)}
      onDelete={() => void remove?.(session.id)}
      onTogglePin={() => void togglePin?.(session.id)}
    />
  )

  // The count in the second heading leaves out pinned sessions and follows the search: of five
  // sessions with two pinned, a search that finds one of each shows 1. That group is left out only
  // when there are no sessions and the context's isHere is exactly false. The message for no
  // results looks at both groups, so a hit among the pinned ones suppresses it.
  return (
    <div className="flex h-full min-h-0 flex-col text-sm">
      <div className="flex h-12 shrink-0 items-center gap-1 pr-2 pl-1">
        <SearchInput
          thin
          value={search}
          placeholder={t('Cari riwayat perintah...')}
          className="border-line text-[0.8125rem] shadow-none"
          onChange={setSearch}
        />
        {onToggleCollapseSidebar && <CollapseSidebarButton onClick={onToggleCollapseSidebar} />}
      </div>
      <div className="min-h-0 flex-1 overflow-y-auto pt-1 pr-2 pb-18 pl-1">
        <Button variant="secondary" size="sm" className="w-full" onClick={createSession}>
          <Plus aria-hidden />
          {t('Obrolan Baru')}
        </Button>
        {pinned.length > 0 && <Group heading={t('Disematkan')}>{pinned.map(renderRow)}</Group>}
        {(sessions.length > 0 || shared?.isHere !== false) && (
          <Group heading={t('Riwayat Percakapan ({{count}})', { count: others.length })}>
            {others.map(renderRow)}
            {sessions.length === 0 && <NoSessions onCreate={createSession} />}
            {sessions.length > 0 && found.length === 0 && <p className="px-2 text-sm text-quiet">{t('Tidak ada hasil ditemukan.')}</p>}
          </Group>
        )}
      </div>
    </div>
  )
}
