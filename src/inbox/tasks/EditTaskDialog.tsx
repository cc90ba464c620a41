import { type FormEvent, useId, useState } from 'react'
import type { Assignment } from '@/core/records'
import type { Reply } from '@/core/services/answers'
import { DialogShell } from '@/ui/DialogShell'
import { FormProblem } from '@/ui/FormProblem'
import { FormSelect } from '@/ui/FormSelect'
import { Textarea } from '@/ui/Textarea'
import { TextField } from '@/ui/TextField'
import { TYPOGRAPHY } from '@/ui/tokens'
import { useTranslation } from '@/ui/translation/useTranslation'
import { localDay } from '../days'
import { useRefusal } from '../page/useRefusal'
import { kanbanColumns, priorities } from './kanbanColumns'
import type { TaskChanges } from './useAssignments'

type EditTaskDialogProps = { task: Assignment; onClose(): void; onSave(changes: TaskChanges): Promise<Reply> }

const toOption = ({ id, title }: { id: string; title: string }) => ({ value: id, label: title })

export function EditTaskDialog({ task, onClose, onSave }: EditTaskDialogProps) {
  const { t } = useTranslation()
  const descriptionId = useId()
  const [title, setTitle] = useState(task.title)
  const [description, setDescription] = useState(task.description ?? '')
  const [columnId, setColumnId] = useState(task.columnId ?? 'todo')
  const [priority, setPriority] = useState(task.priority ?? 'medium')
  const [dueDate, setDueDate] = useState(localDay(task.dueDate ?? ''))
  const [isSaving, setIsSaving] = useState(false)
  const { refusal, watch } = useRefusal()

  const submit = async (event: FormEvent) => {
    event.preventDefault()
    if (!title.trim() || isSaving) return
    setIsSaving(true)
    // Emptied fields are sent as such: missing ones would leave what stood there.
    const changes = { title: title.trim(), description: description.trim(), priority, columnId, dueDate: dueDate || null }
    const isSaved = await watch(onSave(changes))
    setIsSaving(false)
    if (isSaved) onClose()
  }

  return (
    <DialogShell
      open
      onOpenChange={onClose}
      title={t('Edit Tugas')}
      description={t('Perbarui detail tugas papan Kanban ini.')}
      onSubmit={submit}
      confirmLabel={t('Simpan Perubahan')}
      isLoading={isSaving}
      bodyClassName="space-y-4"
    >
      <TextField
        label={t('Judul Tugas')}
        required
        maxLength={200}
        value={title}
        placeholder={t('Judul tugas...')}
        onChange={({ target }) => setTitle(target.value)}
      />
      <div>
        <label htmlFor={descriptionId} className={TYPOGRAPHY.LABEL_INPUT}>
          {t('Deskripsi')}
        </label>
        <Textarea
          id={descriptionId}
          rows={3}
          value={description}
          placeholder={t('Deskripsi tugas opsional...')}
          onChange={({ target }) => setDescription(target.value)}
        />
      </div>
      <div className="grid grid-cols-2 gap-3">
        <FormSelect
          label={t('Status')}
          placeholder={t('Pilih status')}
          options={kanbanColumns.map(toOption)}
          value={columnId}
          onChange={(chosen) => setColumnId(kanbanColumns.find(({ id }) => id === chosen)?.id ?? columnId)}
        />
        <FormSelect
          label={t('Prioritas')}
          placeholder={t('Pilih prioritas')}
          options={priorities.map(toOption)}
          value={priority}
          onChange={(chosen) => setPriority(priorities.find(({ id }) => id === chosen)?.id ?? priority)}
        />
      </div>
      <TextField label={t('Tenggat Waktu')} type="date" value={dueDate} onChange={({ target }) => setDueDate(target.value)} />
      <FormProblem text={refusal} />
    </DialogShell>
  )
}
