/*
 * A form for one task that sends what the person changed rather than the whole task. The fields
 * start from the task as it was on opening and live in local state until saved. Then changedIn
 * compares them with that first copy, and onSave gets the outcome; its Reply goes back to
 * SaveDialog.
 */
import { useState } from 'react'
import { changedIn } from '@/core/rebase'
import type { Assignment } from '@/core/records'
import type { Reply } from '@/core/services/answers'
import { FormSelect } from '@/ui/FormSelect'
import { SaveDialog, TitleField } from '@/ui/forms/SaveDialog'
import { TextAreaField } from '@/ui/TextAreaField'
import { TextField } from '@/ui/TextField'
import { localDay } from '../days'
import { useTranslation } from '../texts'
import { kanbanColumns, priorities } from './kanbanColumns'
import type { TaskChanges } from './useAssignments'

type EditTaskDialogProps = { task: Assignment; onClose(): void; onSave(changes: TaskChanges): Promise<Reply> }

export function EditTaskDialog({ task, onClose, onSave }: EditTaskDialogProps) {
  const { t } = useTranslation()
  // State takes its initial value on the first render only, so a newer task prop doesn't shift the
  // basis of the comparison. Say the title was A on opening and someone makes it B: compared with
  // B, the untouched A would count as a change and undo their work.
  const [atFirst] = useState(task) // others may change it meanwhile
  const [title, setTitle] = useState(task.title)
  const [description, setDescription] = useState(task.description ?? '')
  // The select hands back a chosen value that is looked up in kanbanColumns first; an unknown one
  // leaves the column as it was. Priority works the same way.
  const [columnId, setColumnId] = useState(task.columnId ?? 'todo')
  const [priority, setPriority] = useState(task.priority ?? 'medium')
  // A date input takes a plain day or an empty string, which here means no due date.
  const [dueDate, setDueDate] = useState(localDay(task.dueDate ?? ''))
  // Emptied fields are sent as such: missing ones would leave what stood there.
  const save = () => {
    // " Rapat " is sent as "Rapat", and an emptied date becomes null.
    const changes = { title: title.trim(), description: description.trim(), priority, columnId, dueDate: dueDate || null }
    // The first due date is brought into the same form as the edited one, a local day or null.
    // Otherwise a stored value with a time of day would differ from the bare day in the field, and
    // an untouched date would be sent as changed.
    return onSave(changedIn({ ...atFirst, dueDate: localDay(atFirst.dueDate ?? '') || null }, changes))
  }

  return (
    <SaveDialog
      title={t('Edit Tugas')}
      description={t('Perbarui detail tugas papan Kanban ini.')}
      confirmLabel={t('Simpan Perubahan')}
      onClose={onClose}
      onSave={save}
    >
      <TitleField
        label={t('Judul Tugas')}
        value={title}
        placeholder={t('Judul tugas...')}
        onChange={({ target }) => setTitle(target.value)}
      />
      <TextAreaField
        label={t('Deskripsi')}
        rows={3}
        value={description}
        placeholder={t('Deskripsi tugas opsional...')}
        onChange={({ target }) => setDescription(target.value)}
      />
      <div className="grid grid-cols-2 gap-3">
        <FormSelect
          label={t('Status')}
          placeholder={t('Pilih status')}
          options={kanbanColumns.map(({ id, title }) => ({ value: id, label: t(title) }))}
          value={columnId}
          onChange={(chosen) => setColumnId(kanbanColumns.find(({ id }) => id === chosen)?.id ?? columnId)}
        />
        <FormSelect
          label={t('Prioritas')}
          placeholder={t('Pilih prioritas')}
          options={priorities.map(({ id, title }) => ({ value: id, label: t(title) }))}
          value={priority}
          onChange={(chosen) => setPriority(priorities.find(({ id }) => id === chosen)?.id ?? priority)}
        />
      </div>
      <TextField label={t('Tenggat Waktu')} type="date" value={dueDate} onChange={({ target }) => setDueDate(target.value)} />
    </SaveDialog>
  )
}
