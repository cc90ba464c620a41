/*
 * Shows the current activity with a switch for its visibility, a form to set it, and the connected
 * accounts below. Saved data comes in through profileWidgets, and each change goes out as a whole
 * new set through persistWidgets. The form's draft is held by the card, while the form checks and
 * trims it before handing it back to be saved.
 */
import { Pencil, Plus, Trash2 } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import type { ConnectedAccount } from '@/core/records'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { IconButton } from '@/ui/IconButton'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import { TextField } from '@/ui/TextField'
import { useUnsaved } from '@/ui/useUnsaved'
import { ConnectedAccountsCard } from '../connections/ConnectedAccountsCard'
import { useTranslation } from '../editor/texts'
import { ACTIVITY_PRESETS } from './activityPresets'
import { FormActions } from './FormActions'
import type { ProfileWidgets } from './profileWidgets'
import { FormFrame, widgetGround } from './WidgetCard'

type ActivityStatusCardProps = {
  profileWidgets: ProfileWidgets
  persistWidgets(widgets: ProfileWidgets): void
  userConnections: ConnectedAccount[]
  onOpenConnectModal(platformId?: string): void
}

/**
 * The form's draft, always plain strings so that the inputs stay controlled.
 */
type Fields = { title: string; subtitle: string; icon: string }

/** What somebody is doing right now, and where else they can be found. */
export function ActivityStatusCard({ profileWidgets, persistWidgets, userConnections, onOpenConnectModal }: ActivityStatusCardProps) {
  const { t } = useTranslation()
  const [isFormOpen, setIsFormOpen] = useState(false)
  // The draft is kept here and not in the form, so it outlives the form's closing: after a cancel
  // with no activity set, opening it again shows what had been typed.
  const [fields, setFields] = useState<Fields>({ title: '', subtitle: '', icon: '💻' })
  // Two separate things: the switch alters only showActivity and the bin only activity, so a
  // hidden activity keeps its text.
  const { activity, showActivity } = profileWidgets
  // Everything but the given part is carried over from the current props. Two calls in one handler
  // would both start from the same set, and the second would not contain the first's change, so
  // put such changes into one call.
  const change = (part: Partial<ProfileWidgets>) => persistWidgets({ ...profileWidgets, ...part })

  // An emptied icon field is saved as the laptop, so a saved activity has an icon. The title
  // arrives here already checked and trimmed.
  const save = ({ icon, ...said }: Fields) => {
    change({ activity: { ...said, icon: icon || '💻' } })
    setIsFormOpen(false)
  }
  // Starts from the saved activity, which replaces any draft left over from a cancelled edit.
  const edit = () => {
    if (activity) setFields({ title: activity.title, subtitle: activity.subtitle, icon: activity.icon || '💻' })
    setIsFormOpen(true)
  }

  return (
    <div className="space-y-4">
      <SwitchRow
        label={t('Tampilkan Aktivitas Saat Ini')}
        hint={t('Tampilkan status aktivitas Anda (seperti coding, fokus, atau audio) pada profil.')}
        checked={showActivity}
        onChange={(isShown) => change({ showActivity: isShown })}
      />
      {activity ? (
        <section className={`${widgetGround} flex items-center gap-3`}>
          <span aria-hidden className="grid size-10 shrink-0 place-items-center rounded-lg bg-press text-lg">
            {activity.icon || '💻'}
          </span>
          <div className="min-w-0 flex-1 text-sm wrap-anywhere">
            <h4 className="font-semibold">{activity.title}</h4>
            <p className="text-xs text-quiet">{activity.subtitle}</p>
          </div>
          <IconButton size="icon-xs" icon={Pencil} label={t('Edit Aktivitas')} onClick={edit} />
          <IconButton size="icon-xs" icon={Trash2} label={t('Hapus Aktivitas')} onClick={() => change({ activity: null })} />
        </section>
      ) : (
        <section className={widgetGround}>
          <h4 className="text-sm font-semibold">{t('Belum ada aktivitas aktif')}</h4>
          <p className="mt-1 mb-3 text-xs text-quiet">
            {t('Bagikan apa yang sedang Anda kerjakan (seperti coding, riset, atau mendengarkan audio) kepada kawan satu komunitas.')}
          </p>
          <Button type="button" variant="secondary" size="sm" className="bg-press" onClick={() => setIsFormOpen(true)}>
            <Plus aria-hidden />
            {t('Atur Aktivitas Sekarang')}
          </Button>
        </section>
      )}
      {isFormOpen && <ActivityForm fields={fields} onChange={setFields} onSave={save} onClose={() => setIsFormOpen(false)} />}
      <ConnectedAccountsCard userConnections={userConnections} onOpenConnectModal={onOpenConnectModal} />
    </div>
  )
}

type ActivityFormProps = { fields: Fields; onChange(fields: Fields): void; onSave(fields: Fields): void; onClose(): void }

/**
 * Mounted only while it is open, so its message and its starting point begin anew each time. The
 * fields themselves belong to the card, and every keystroke goes there through onChange.
 */
function ActivityForm({ fields, onChange, onSave, onClose }: ActivityFormProps) {
  const { t } = useTranslation()
  const [problem, setProblem] = useState('')
  // No setter is taken: this stays the object the form was opened with.
  const [atFirst] = useState(fields)
  // Compares the objects and not their texts. Each edit and each preset builds a new object, so a
  // letter typed and deleted again still counts as a change.
  useUnsaved(fields !== atFirst)
  const save = (event: FormEvent) => {
    // Otherwise the browser would send the form itself and load a new page.
    event.preventDefault()
    const title = fields.title.trim()
    // Only the title is required. One made of spaces is empty after trimming, and then the form
    // stays open with its message.
    if (!title) return setProblem(t('Nama aktivitas diperlukan'))
    // The trimmed values must come after the spread, or the raw ones would win: '  Coding ' is
    // saved as 'Coding'.
    onSave({ ...fields, title, subtitle: fields.subtitle.trim() })
  }
  return (
    <FormFrame title={t('Atur Status Aktivitas')} onClose={onClose}>
      <form onSubmit={save} className="space-y-3">
        <fieldset>
          <legend className="mb-1.5 text-xs font-semibold">{t('Preset Cepat')}</legend>
          <div className="flex flex-wrap gap-1.5">
            {ACTIVITY_PRESETS.map(({ label, ...preset }) => (
              <Button key={label} type="button" variant="secondary" size="sm" onClick={() => onChange(preset)}>
                {label}
              </Button>
            ))}
          </div>
        </fieldset>
        <div className="grid grid-cols-[4.5rem_1fr] gap-3">
          <TextField
            label={t('Ikon')}
            maxLength={16}
            value={fields.icon}
            onChange={({ target }) => onChange({ ...fields, icon: target.value })}
          />
          <TextField
            label={t('Judul Aktivitas')}
            placeholder={t('e.g. Coding / UI Design / Focus Mode')}
            value={fields.title}
            onChange={({ target }) => onChange({ ...fields, title: target.value })}
          />
        </div>
        <TextField
          label={t('Detail / Status')}
          placeholder={t('e.g. Sprint 2 Frontend / Lo-Fi Chill')}
          value={fields.subtitle}
          onChange={({ target }) => onChange({ ...fields, subtitle: target.value })}
        />
        <p className="text-xs text-quiet">{t('Ikon dan detail hanya terlihat oleh Anda.')}</p>
        <FormProblem isPlain text={problem} />
        <FormActions submitLabel={t('Simpan Aktivitas')} onCancel={onClose} />
      </form>
    </FormFrame>
  )
}
