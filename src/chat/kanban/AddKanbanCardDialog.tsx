/*
 * Shows the form for a new task card and stores the card through `assignmentsApi`. Texts,
 * priority, assignee and due date live here, while the column and whether the dialog is open
 * belong to the parent. `submit` gathers both into one record, waits for the service and only then
 * clears the texts and closes; after a failure everything typed is still there. `listAssignees`
 * supplies the people to choose from, with the writer as the fallback.
 */
import { type FormEvent, useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import type { Channel, Colony, CurrentUser, Person } from '@/core/records'
import { assignmentsApi } from '@/core/services/assignmentsApi'
import { toast } from '@/core/toast'
import { type ColumnId, kanbanColumns, type Priority, priorities } from '@/inbox/tasks/kanbanColumns'
import { Button } from '@/ui/Button'
import { DialogShell } from '@/ui/DialogShell'
import { FormProblem } from '@/ui/FormProblem'
import { FormSelect } from '@/ui/FormSelect'
import { useRequest } from '@/ui/forms/useRequest'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { TextAreaField } from '@/ui/TextAreaField'
import { TextField } from '@/ui/TextField'
import { useTranslation } from '../texts'
import { dayFromToday } from './kanbanCards'

type AddKanbanCardDialogProps = {
  isOpen: boolean
  onClose(): void
  channel: Channel
  colony?: Colony
  columnId: ColumnId
  /**
   * The column picked in the form takes this way out and comes back as `columnId`; without the
   * parent's update the select wouldn't move.
   */
  onColumnChange(columnId: ColumnId): void
  displayMembers: Person[]
  currentUser: CurrentUser | null
}

/**
 * Both the starting value and what the form is reset to. It is shared, so it must not be changed
 * in place; `write` makes a copy.
 */
const noTexts = { title: '', description: '', tags: '' }

/** The texts go once the card is there; what was chosen stays for the next one. */
export function AddKanbanCardDialog({ isOpen, onClose, channel, colony, columnId, ...props }: AddKanbanCardDialogProps) {
  const { t } = useTranslation()
  const [texts, setTexts] = useState(noTexts)
  const [priority, setPriority] = useState<Priority>('medium')
  // Empty until someone is picked, which makes the first of `people`, the writer, the assignee.
  const [assigneeId, setAssigneeId] = useState('')
  // Worked out once, when the component mounts; from then on only the date field changes it.
  const [dueDate, setDueDate] = useState(() => dayFromToday(3))
  const adding = useRequest({ isOpen })

  const people = listAssignees(props.currentUser, props.displayMembers, t('Saya Sendiri'))
  // Looked up at each render, so if the chosen person drops out of `displayMembers`, the select
  // and the saved card both fall back to the first entry. `listAssignees` returns at least one, so
  // this is never undefined.
  const assignee = people.find((person) => person.id === assigneeId) ?? people[0]
  // Makes the change handler for one field: `write('title')` replaces the title and copies the
  // other two. Each edit yields a new object, which `submit` relies on to notice typing during a
  // save.
  const write = (key: keyof typeof texts) => (event: { target: { value: string } }) => setTexts({ ...texts, [key]: event.target.value })

  // Clears the problem so that the next opening doesn't start with an old one. The texts are left
  // alone, so a cancelled draft is still there while the component stays mounted.
  const close = () => {
    adding.setProblem('')
    onClose()
  }

  async function submit(event: FormEvent) {
    event.preventDefault()
    // A title of nothing but spaces counts as none, by the same test that disables the submit
    // button.
    const title = texts.title.trim()
    if (title === '') return
    // Tags are cut at commas and blanks dropped: 'Frontend, , Bug,' gives 'Frontend' and 'Bug',
    // and an empty field gives an empty list. A cleared date is sent as `null`, and without a
    // colony the card goes to `homeColonyId`.
    const card = {
      title,
      description: texts.description.trim(),
      tags: texts.tags
        .split(',')
        .map((tag) => tag.trim())
        .filter(Boolean),
      columnId,
      priority,
      dueDate: dueDate || null,
      assigneeId: assignee.id,
      assigneeName: assignee.name,
      assigneeAvatar: assignee.avatar ?? null,
      channelId: channel.id,
      channelName: channel.name,
      colonyId: colony?.id ?? homeColonyId,
      hubName: colony?.name ?? 'Komunitas',
    }
    // On failure it stops before anything is cleared, so the person can send the same card again.
    if (!(await adding.ask(() => assignmentsApi.createAssignment(card), t('Gagal menyimpan kartu ke database.')))) return
    toast.success(t('Kartu tugas berhasil disimpan ke database! 🎉'))
    // `texts` is the object from the moment of submitting. The comparison is by identity, so a
    // single keystroke during the save is enough to keep what the fields now hold.
    setTexts((latest) => (latest === texts ? noTexts : latest)) // else the next card is being written
    // The person may have closed the dialog during the save, and `onClose` shouldn't then be
    // called again.
    if (adding.isStillOpen()) close()
  }

  return (
    <DialogShell
      open={isOpen}
      onOpenChange={close}
      onSubmit={submit}
      title={t('Tambah Kartu Tugas')}
      description={t('Tambahkan tugas baru ke papan #{{channelName}}', { channelName: channel.name })}
      bodyClassName="space-y-4"
      footer={
        <>
          <Button type="button" variant="secondary" size="sm" onClick={close}>
            {t('Batal')}
          </Button>
          <Button type="submit" size="sm" loading={adding.isRunning} disabled={texts.title.trim() === ''}>
            {adding.isRunning ? t('Menyimpan...') : t('Simpan Kartu')}
          </Button>
        </>
      }
    >
      <TextField
        label={t('Judul Tugas *')}
        required
        maxLength={200}
        value={texts.title}
        placeholder={t('Contoh: Implementasi sistem autentikasi')}
        onChange={write('title')}
      />
      <TextAreaField
        label={t('Deskripsi Tugas')}
        value={texts.description}
        placeholder={t('Detail instruksi atau rincian pekerjaan...')}
        onChange={write('description')}
      />
      <div className="grid grid-cols-2 gap-3">
        <FormSelect
          label={t('Kolom Status')}
          placeholder={t('Pilih Kolom')}
          options={kanbanColumns.map(({ id, title }) => ({ value: id, label: t(title) }))}
          value={columnId}
          onChange={(value) => props.onColumnChange(kanbanColumns.find((column) => column.id === value)?.id ?? 'todo')}
        />
        <FormSelect
          label={t('Tingkat Prioritas')}
          options={priorities.map(({ id, title }) => ({ value: id, label: t(title) }))}
          value={priority}
          onChange={(value) => setPriority(priorities.find((one) => one.id === value)?.id ?? 'medium')}
        />
        <FormSelect
          label={t('Penerima Tugas')}
          placeholder={t('Pilih Penerima')}
          options={people.map(({ id, name, avatar }) => ({
            value: id,
            label: name,
            icon: <UserAvatar name={name} imageUrl={avatar} size={20} />,
          }))}
          value={assignee.id}
          onChange={setAssigneeId}
        />
        <TextField label={t('Tenggat Waktu')} type="date" value={dueDate} onChange={({ target }) => setDueDate(target.value)} />
      </div>
      <TextField
        label={t('Label / Tag (Pisahkan koma)')}
        value={texts.tags}
        placeholder="Frontend, Bug, Priority"
        onChange={write('tags')}
      />
      <FormProblem text={adding.problem} />
    </DialogShell>
  )
}

/**
 * The part of a person that a card stores, and the common shape for the current user, whose
 * picture is called `imageUrl` instead of `avatar`.
 */
type Assignee = Pick<Person, 'id' | 'name' | 'avatar'>

/** Whoever writes the card comes first. */
function listAssignees(user: CurrentUser | null, members: Person[], ownName: string): [Assignee, ...Assignee[]] {
  // `||` also replaces an empty id or name, which `??` would let through. With no user the entry
  // has the id 'current-user' and the name passed as `ownName`.
  const self = { id: user?.id || 'current-user', name: user?.name || ownName, avatar: user?.imageUrl ?? null }
  // The writer is usually a member too and would otherwise be listed twice under one value: user
  // 'a' with members 'a' and 'b' gives 'a', 'b'. The return type promises a first entry, which
  // holds even for an empty `members`.
  return [self, ...members.filter(({ id }) => id !== self.id)]
}
