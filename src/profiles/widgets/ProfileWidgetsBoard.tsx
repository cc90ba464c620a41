import { Castle, Link2, type LucideIcon, Pencil, Pin, Plus, Sparkles, X } from 'lucide-react'
import { useState } from 'react'
import type { Colony } from '@/core/records'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { EmptyState } from '@/ui/page/EmptyState'
import { useTranslation } from '../editor/texts'
import { ColonyChooser } from './ColonyChooser'
import { ColonyPicture } from './ColonyPicture'
import { InterestsCard } from './InterestsCard'
import { LinkFields } from './LinkFields'
import { LinksCard } from './LinksCard'
import { NoteForm } from './NoteForm'
import type { ProfileLink, ProfileNote, ProfileWidgets } from './profileWidgets'
import { FormFrame, RemoveWidget, widgetGround } from './WidgetCard'

type ProfileWidgetsBoardProps = {
  profileWidgets: ProfileWidgets
  /** Shows and stores the whole record. */
  persistWidgets(widgets: ProfileWidgets): void
  userColoniesList: Colony[]
}

const suggestedTags = ['UI/UX Design', 'Fullstack Dev']

export function ProfileWidgetsBoard({ profileWidgets, persistWidgets, userColoniesList: colonies }: ProfileWidgetsBoardProps) {
  const { t } = useTranslation()
  const [openForm, setOpenForm] = useState<'note' | 'links' | 'colony' | null>(null)
  const [noteFields, setNoteFields] = useState<ProfileNote>({ title: '', content: '', emoji: '📌' })
  const [hint, setHint] = useState('')
  const { customNote, interests, socialLinks, featuredColony, dismissedSuggested } = profileWidgets
  const count = [customNote, interests, socialLinks, featuredColony].filter(Boolean).length

  const change = (part: Partial<ProfileWidgets>) => {
    setHint('')
    persistWidgets({ ...profileWidgets, ...part })
  }
  const open = (form: typeof openForm) => {
    setHint('')
    setOpenForm(form)
  }
  const saveNote = (note: ProfileNote) => {
    change({ customNote: note })
    open(null)
  }
  const editNote = () => {
    if (customNote) setNoteFields({ ...customNote, emoji: customNote.emoji || '📌' })
    open('note')
  }
  // These texts are stored as they stand.
  const saveTags = (tags: string[]) => change({ interests: { title: interests?.title || 'Minat & Keahlian', tags } })
  const saveLinks = (links: ProfileLink[]) => change({ socialLinks: { title: socialLinks?.title || 'Tautan & Jejaring', links } })
  const feature = ({ id, name, iconUrl }: Colony) => {
    change({ featuredColony: { colonyId: id, colonyName: name, ...(iconUrl && { icon: iconUrl }), role: 'Anggota' } })
    open(null)
  }
  const addMissing = () => {
    if (!customNote) return open('note')
    if (!interests) return saveTags(suggestedTags)
    if (!socialLinks) return open('links')
    return open(featuredColony ? 'note' : 'colony')
  }
  const suggestColony = () => (colonies[0] ? feature(colonies[0]) : open('colony'))

  return (
    <div className="space-y-4">
      <header className="flex items-center gap-2.5">
        <h3 className="text-base font-bold">{t('Your Widgets')}</h3>
        <span className="rounded-full bg-press px-2 py-0.5 text-xs font-medium">
          {count} {t('Aktif')}
        </span>
        <Button type="button" variant="secondary" size="sm" className="ml-auto" onClick={addMissing}>
          <Plus aria-hidden />
          {t('Add Widget')}
        </Button>
      </header>

      {!dismissedSuggested && (
        <section>
          <div className="mb-1.5 flex items-center justify-between">
            <h4 className="text-xs font-medium text-quiet">{t('Suggested for you')}</h4>
            <IconButton size="icon-xs" icon={X} label={t('Tutup')} onClick={() => change({ dismissedSuggested: true })} />
          </div>
          <div className="grid grid-cols-2 gap-2.5 sm:grid-cols-4">
            <Suggestion
              icon={Sparkles}
              label={t('Minat & Keahlian')}
              onClick={() => (interests ? setHint(t('Widget Minat & Keahlian sudah aktif')) : saveTags(suggestedTags))}
            />
            <Suggestion icon={Pin} label={t('Catatan / Highlight')} onClick={() => open('note')} />
            <Suggestion
              icon={Link2}
              label={t('Tautan & Jejaring')}
              onClick={() => (socialLinks ? setHint(t('Widget Tautan sudah aktif')) : open('links'))}
            />
            <Suggestion icon={Castle} label={t('Komunitas Unggulan')} onClick={suggestColony} />
          </div>
          <p role="status" className="text-xs text-quiet not-empty:mt-2">
            {hint}
          </p>
        </section>
      )}

      {openForm === 'note' && <NoteForm fields={noteFields} onChange={setNoteFields} onSave={saveNote} onClose={() => open(null)} />}
      {openForm === 'links' && !socialLinks && (
        <FormFrame title={t('Tambah Tautan Baru')} onClose={() => open(null)}>
          <LinkFields
            onAdd={(link) => {
              saveLinks([link])
              open(null)
            }}
            onCancel={() => open(null)}
          />
        </FormFrame>
      )}
      {openForm === 'colony' && !featuredColony && <ColonyChooser colonies={colonies} onChoose={feature} onClose={() => open(null)} />}

      {customNote && (
        <section className={`${widgetGround} flex items-start gap-3`}>
          <span aria-hidden className="grid size-10 shrink-0 place-items-center rounded-lg bg-press text-lg">
            {customNote.emoji || '📌'}
          </span>
          <div className="min-w-0 flex-1 text-sm wrap-anywhere">
            <h4 className="font-semibold">{customNote.title}</h4>
            <p className="whitespace-pre-line">{customNote.content}</p>
          </div>
          <IconButton size="icon-xs" icon={Pencil} label={t('Edit Catatan')} onClick={editNote} />
          <RemoveWidget onClick={() => change({ customNote: null })} />
        </section>
      )}
      {interests && (
        <InterestsCard title={interests.title} tags={interests.tags} onChange={saveTags} onRemove={() => change({ interests: null })} />
      )}
      {socialLinks && (
        <LinksCard
          title={socialLinks.title}
          links={socialLinks.links}
          onChange={saveLinks}
          onRemove={() => change({ socialLinks: null })}
        />
      )}
      {featuredColony && (
        <section className={`${widgetGround} flex items-center gap-3`}>
          <ColonyPicture name={featuredColony.colonyName} url={featuredColony.icon} className="size-10" />
          <div className="min-w-0 flex-1">
            <p className="text-xs text-quiet">{t('Komunitas Unggulan')}</p>
            <h4 className="truncate text-sm font-semibold">{featuredColony.colonyName}</h4>
          </div>
          <RemoveWidget onClick={() => change({ featuredColony: null })} />
        </section>
      )}

      {count === 0 && openForm === null && (
        <EmptyState
          compact
          icon={<Pin aria-hidden strokeWidth={1.75} />}
          title={t('Belum ada widget di Board')}
          description={t(
            'Tambahkan catatan kustom, daftar minat & keahlian, atau tautan profil Anda untuk mempercantik kartu profil Quorvane.',
          )}
          action={
            <Button type="button" variant="secondary" size="sm" onClick={() => open('note')}>
              <Plus aria-hidden />
              {t('Tambah Widget Pertama')}
            </Button>
          }
        />
      )}
    </div>
  )
}

const Suggestion = ({ icon: Icon, label, onClick }: { icon: LucideIcon; label: string; onClick(): void }) => (
  <button
    type="button"
    onClick={onClick}
    className="flex h-19 flex-col justify-between rounded-lg border border-dashed border-border p-2.5 text-left text-xs font-medium hover:bg-hover"
  >
    <Icon aria-hidden className="size-4 text-link" strokeWidth={1.75} />
    {label}
  </button>
)
