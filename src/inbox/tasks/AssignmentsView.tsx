/*
 * The page of one's tasks, narrowed by tab, search and colony. The parent owns the tasks; kept
 * here are only the choices, the open dialogs and the last problem. On each render listTasks
 * derives the visible rows, while the numbers on the tabs come from countTasks, which knows
 * nothing of search and colony. Toggling and deleting go through one shared request whose problem
 * stands above the list, whereas the reply to an edit goes back to its dialog.
 */
import { useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import { homeColonyId } from '@/core/localCache'
import type { Assignment, Colony } from '@/core/records'
import type { Reply } from '@/core/services/answers'
import { Button } from '@/ui/Button'
import { celebrate } from '@/ui/celebrate'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { EmptyList } from '@/ui/lists/EmptyList'
import { FilterSelect } from '@/ui/lists/FilterSelect'
import { LateRefusals } from '@/ui/lists/LateRefusals'
import { LongList } from '@/ui/lists/LongList'
import type { Arrival } from '@/ui/lists/useArrival'
import { CollapsibleSearchInput } from '@/ui/page/CollapsibleSearchInput'
import { TabbedPage } from '@/ui/page/TabbedPage'
import { TovikEmptyState } from '@/ui/page/TovikEmptyState'
import { useToday } from '@/ui/useToday'
import { useTranslation } from '../texts'
import { AssignmentListItem } from './AssignmentListItem'
import { DeleteTaskDialog } from './DeleteTaskDialog'
import { EditTaskDialog } from './EditTaskDialog'
import { countTasks, listTasks, type TaskTab } from './taskLists'
import { isDone } from './taskStates'
import type { TaskChanges } from './useAssignments'

type AssignmentsViewProps = {
  assignments: Assignment[]
  arrival: Arrival
  colonies: Colony[]
  onOpenBoard(colonyId: string, channelId: string): void
  /**
   * Gets the id alone, so the parent has to work out whether the task is being finished or
   * reopened.
   */
  onToggleComplete(id: string): Promise<Reply>
  onUpdateAssignment(id: string, changes: TaskChanges): Promise<Reply>
  onDeleteAssignment(id: string): Promise<Reply>
  onOpenColonies(): void
  onLook(): void
  onOpenSidebar(): void
}

/**
 * Shown only while neither search nor colony narrows the list. The Record type demands a text for
 * every tab that is added.
 */
const emptyTitles: Record<TaskTab, KnownText> = {
  assigned_to_me: 'Tidak ada tugas yang perlu dikerjakan',
  upcoming: 'Tidak ada tugas mendatang',
  overdue: 'Hebat! Tidak ada tugas yang terlewat',
  completed: 'Belum ada tugas yang selesai',
}

/** One's cards from the boards of all colonies. */
export function AssignmentsView({ assignments, arrival, colonies, onLook, onOpenSidebar, ...props }: AssignmentsViewProps) {
  const { t } = useTranslation()
  // One value serves the list, the counts and the rows, so they agree on what is overdue.
  const today = useToday()
  // Also the key of LongList: another tab mounts the list anew instead of carrying over the state
  // of the previous one.
  const [tab, setTab] = useState<TaskTab>('assigned_to_me')
  const [search, setSearch] = useState('')
  // "all" stands for no filter; any other value is the id of a colony.
  const [colonyId, setColonyId] = useState('all')
  // The task as it was when clicked, and its dialog is open while this isn't null. Later changes
  // to the assignments don't reach this copy.
  const [edited, setEdited] = useState<Assignment | null>(null)
  // The dialog closes before the deletion is asked for, so a refusal can only show in the problem
  // text of the page.
  const [doomed, setDoomed] = useState<Assignment | null>(null)
  const changing = useRequest({ sideBySide: true })

  // The home colony is missing both from the choices of the filter and from the colonies listTasks
  // is given.
  const joined = colonies.filter(({ id }) => id !== homeColonyId)
  const listed = listTasks(assignments, { tab, search, colonyId, colonies: joined, today })
  // With 5 tasks finished, the completed tab says 5 even when a search shows just one of them.
  const count = (one: TaskTab) => countTasks(assignments, one, today)
  // Decides what an empty list says and offers. A search without a match gets a button that shows
  // all tasks; a tab that is empty without any filter gets its own title and a button to the
  // colonies.
  const isNarrowed = search !== '' || colonyId !== 'all'
  // Leaves the tab as it is, so "all" means all tasks of the current one.
  const showAll = () => {
    setSearch('')
    setColonyId('all')
  }
  // The task still has its old state here, so not done means that it is being finished now;
  // reopening gets no confetti. The burst starts before the service has replied and isn't awaited,
  // so it never holds up the change.
  const toggle = (task: Assignment) => {
    if (!isDone(task)) void celebrate({ particleCount: 50, spread: 60, height: 0.8 })
    void changing.ask(() => props.onToggleComplete(task.id))
  }

  return (
    <TabbedPage
      title={t('Tugas Saya')}
      tabs={[
        { value: 'assigned_to_me', label: t('Perlu Dikerjakan'), count: count('assigned_to_me') },
        { value: 'upcoming', label: t('Mendatang') },
        { value: 'overdue', label: t('Tugas terlewat'), waiting: count('overdue') },
        { value: 'completed', label: t('Selesai'), count: count('completed') },
      ]}
      tab={tab}
      onTabChange={setTab}
      onLook={onLook}
      onOpenSidebar={onOpenSidebar}
      actions={
        <>
          <FilterSelect
            label={t('Filter colony')}
            options={[{ value: 'all', label: t('Semua Colony') }, ...joined.map(({ id, name }) => ({ value: id, label: name }))]}
            value={colonyId}
            onChange={setColonyId}
            isIcon={colonyId === 'all'}
            className="max-w-[min(12rem,100%-8rem)] shrink-9999" // before the tabs do
          />
          <CollapsibleSearchInput value={search} onChange={setSearch} placeholder={t('Cari tugas...')} inputWidth="w-36 xl:w-48" />
        </>
      }
    >
      <FormProblem text={changing.problem} className="mt-0 mb-3" />
      <LateRefusals list="cards" className="mb-3" />
      {listed.length === 0 && (
        <EmptyList arrival={arrival} onRetry={onLook}>
          <TovikEmptyState
            picture="/tovik-tasks-empty.png"
            title={t(isNarrowed ? 'Tidak ada tugas yang cocok' : emptyTitles[tab])}
            description={t('Tugas untuk Anda di papan colony akan otomatis terkumpul di halaman ini.')}
            action={
              <Button type="button" variant="secondary" size="sm" onClick={isNarrowed ? showAll : props.onOpenColonies}>
                {t(isNarrowed ? 'Tampilkan semua tugas' : 'Lihat colony')}
              </Button>
            }
          />
        </EmptyList>
      )}
      <LongList key={tab} items={listed} className="space-y-1.5">
        {(task) => (
          <AssignmentListItem
            task={task}
            today={today}
            onToggle={toggle}
            onOpenBoard={({ colonyId, channelId }) => props.onOpenBoard(colonyId, channelId)}
            onEdit={setEdited}
            onDelete={setDoomed}
          />
        )}
      </LongList>
      {edited && (
        <EditTaskDialog task={edited} onClose={() => setEdited(null)} onSave={(changes) => props.onUpdateAssignment(edited.id, changes)} />
      )}
      {doomed && (
        <DeleteTaskDialog
          task={doomed}
          onClose={() => setDoomed(null)}
          onDelete={({ id }) => void changing.ask(() => props.onDeleteAssignment(id))}
        />
      )}
    </TabbedPage>
  )
}
