/*
 * Draws a profile's widget cards, suggestions and forms from one record that the parent owns. The
 * state kept here is small: which form is open, the draft of a note, and a hint for a press that
 * changed nothing. Edits run through `change`, which lays the changed part over the current record
 * and hands the whole to `persistWidgets`. A card therefore appears or goes only once the parent
 * passes the new record back in.
 */
import { Pin, Plus } from 'lucide-react'
import { useState } from 'react'
import type { Colony } from '@/core/records'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/page/EmptyState'
import { useTranslation } from '../editor/texts'
import { ColonyChooser } from './ColonyChooser'
import { FeaturedColonyCard } from './FeaturedColonyCard'
import { InterestsCard } from './InterestsCard'
import { LinkFields } from './LinkFields'
import { LinksCard } from './LinksCard'
import { NoteCard } from './NoteCard'
import { NoteForm } from './NoteForm'
import type { ProfileLink, ProfileNote, ProfileWidgets } from './profileWidgets'
import { SuggestedWidgets } from './SuggestedWidgets'
import { FormFrame } from './WidgetCard'

type ProfileWidgetsBoardProps = {
  profileWidgets: ProfileWidgets
  /** Shows and stores the whole record. */
  persistWidgets(widgets: ProfileWidgets): void
  /**
   * The colony suggestion features the first entry without asking; with an empty list it asks for
   * the chooser instead.
   */
  userColoniesList: Colony[]
}

export function ProfileWidgetsBoard({ profileWidgets, persistWidgets, userColoniesList: colonies }: ProfileWidgetsBoardProps) {
  const { t } = useTranslation()
  // One value for all forms, so opening one closes the other. The links and colony forms also need
  // their widget to be missing before they are drawn.
  const [openForm, setOpenForm] = useState<'note' | 'links' | 'colony' | null>(null)
  // The draft lives here and not in the form, so text typed into a note is still there after the
  // form was closed and opened again.
  const [noteFields, setNoteFields] = useState<ProfileNote>({ title: '', content: '', emoji: '📌' })
  const [hint, setHint] = useState('')
  const { customNote, interests, socialLinks, featuredColony, dismissedSuggested } = profileWidgets
  // Counts widgets that exist, not what is in them: interests with no tags are still an object and
  // count as one. The activity is left out.
  const count = [customNote, interests, socialLinks, featuredColony].filter(Boolean).length

  const change = (part: Partial<ProfileWidgets>) => {
    setHint('')
    // The spread starts from the record of this render, which also carries along keys this board
    // doesn't know. Two changes in one handler would both start from that same record and the
    // second would undo the first, so a handler should make a single call.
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
    // Copies the stored note into the draft, so that typing leaves the record alone until it is
    // saved. `||` is needed because a missing emoji is read as an empty text, not as null.
    if (customNote) setNoteFields({ ...customNote, emoji: customNote.emoji || '📌' })
    open('note')
  }
  // These texts are stored as they stand.
  const saveTags = (tags: string[]) => change({ interests: { title: interests?.title || 'Minat & Keahlian', tags } })
  // The list given replaces the stored one, so callers pass all links and not just the new one. A
  // stored title wins; an empty one gives way to the default.
  const saveLinks = (links: ProfileLink[]) => change({ socialLinks: { title: socialLinks?.title || 'Tautan & Jejaring', links } })
  const feature = ({ id, name, iconUrl }: Colony) => {
    // Name and icon are copied into the record, and the card is drawn from that copy, not from the
    // list of colonies. Without an icon the key is left out rather than stored empty.
    change({ featuredColony: { colonyId: id, colonyName: name, ...(iconUrl && { icon: iconUrl }), role: 'Anggota' } })
    open(null)
  }
  // Looks for the first gap in the order note, interests, links, colony. With only a note present
  // it stores interests with an empty tag list at once, since that card takes its tags itself and
  // needs no form.
  const addMissing = () => {
    if (!customNote) return open('note')
    if (!interests) return saveTags([])
    if (!socialLinks) return open('links')
    return open(featuredColony ? 'note' : 'colony')
  }

  return (
    <div className="space-y-4">
      <header className="flex items-center gap-2.5">
        <h3 className="text-base font-bold">{t('Your Widgets')}</h3>
        <span className="rounded-full bg-press px-2 py-0.5 text-xs font-medium">{`${count} ${t('Aktif')}`}</span>
        <Button type="button" variant="secondary" size="sm" className="ml-auto" onClick={addMissing}>
          <Plus aria-hidden />
          {t('Add Widget')}
        </Button>
      </header>
      <p className="text-xs text-warn-text">{t('Untuk saat ini hanya Anda yang melihat widget ini.')}</p>

      {!dismissedSuggested && (
        <SuggestedWidgets
          hint={hint}
          onAddTags={() => (interests ? setHint(t('Widget Minat & Keahlian sudah aktif')) : saveTags([]))}
          onAddNote={() => open('note')}
          onAddLinks={() => (socialLinks ? setHint(t('Widget Tautan sudah aktif')) : open('links'))}
          onAddColony={() => (colonies[0] ? feature(colonies[0]) : open('colony'))}
          onClose={() => change({ dismissedSuggested: true })}
        />
      )}

      {openForm === 'note' && <NoteForm fields={noteFields} onChange={setNoteFields} onSave={saveNote} onClose={() => open(null)} />}
      {openForm === 'links' && !socialLinks && (
        <FormFrame title={t('Tambah Tautan Baru')} onClose={() => open(null)}>
          <LinkFields
            onAdd={(link) => {
              // A list of one overwrites nothing here, because this form is drawn only while there
              // is no links widget.
              saveLinks([link])
              open(null)
            }}
            onCancel={() => open(null)}
          />
        </FormFrame>
      )}
      {openForm === 'colony' && !featuredColony && <ColonyChooser colonies={colonies} onChoose={feature} onClose={() => open(null)} />}

      {customNote && <NoteCard note={customNote} onEdit={editNote} onRemove={() => change({ customNote: null })} />}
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
      {featuredColony && <FeaturedColonyCard colony={featuredColony} onRemove={() => change({ featuredColony: null })} />}

      {count === 0 && openForm === null && (
        <EmptyState
          compact
          icon={<Pin aria-hidden strokeWidth={1.75} />}
          title={t('Belum ada widget di Board')}
          description={t('Tambahkan catatan kustom, daftar minat & keahlian, atau tautan profil Anda.')}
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
