/*
 * Edits two things behind one pair of buttons: the colony tag, which the service keeps through
 * calls of its own, and the category tags, which are part of the colony record. Each has its own
 * draft, and the preview reads the tag's draft directly, so it follows every change. Saving writes
 * the tag first and then the colony, with the service's answer included. Both drafts settle after
 * the two writes have succeeded, while cancelling resets both and closes.
 */
import { useOwnRights } from '@/core/ownRights'
import { isRefused } from '@/core/services/answers'
import { coloniesApi } from '@/core/services/coloniesApi'
import { saveOverLatest } from '@/core/services/saveOverLatest'
import { toast } from '@/core/toast'
import { Badge } from '@/ui/Badge'
import { Button } from '@/ui/Button'
import { useRequest } from '@/ui/forms/useRequest'
import { KeptOnly } from '@/ui/settings-shell/KeptOnly'
import { SaveActions } from '@/ui/settings-shell/SaveActions'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { addTypedEntries, useDraft } from '@/ui/settings-shell/settingsDrafts'
import { tagsDraft, tagsOf } from '../profile/profileFields'
import type { SectionProps } from '../SectionProps'
import { useTranslation } from '../texts'
import { CategoryTags, tagEntry } from './CategoryTags'
import { BadgeChoice, ColorChoice, TagNameField } from './TagChoices'
import { TagPreview } from './TagPreview'
import { tagFrom } from './tagFields'
import { useColonyTag } from './useColonyTag'

/** The mark beside members' names, and the tags under which the directory lists the colony. */
export function ColonyTagSection({ activeColony: colony, drafts, onUpdateColony, onNavigateSection, onClose }: SectionProps) {
  const { t } = useTranslation()
  // Without this right the fieldset disables the controls inside it and the save actions are left
  // out. The preview stands outside the fieldset.
  const mayEdit = useOwnRights()('manageColony')
  const tag = useColonyTag(colony, drafts)
  const categories = useDraft(drafts, tagsDraft, { tags: tagsOf(colony) })
  const saving = useRequest()

  const store = async () => {
    // Reading and writing sit in one callback, so the edits are laid over the tag the service
    // holds at that moment, not over the one loaded when the section opened.
    const serverTag = await saveOverLatest(async () => {
      const latest = tag.over(tagFrom(await coloniesApi.getColonyTag(colony.id)))
      // The second tagFrom matters after the trim: a name of blanks becomes empty, and tagFrom
      // then puts the default name in its place.
      return coloniesApi.updateColonyTag(colony.id, tagFrom({ ...latest, name: latest.name.trim() }))
    })
    // Stops before the colony record is touched, so a refusal is never stored as its serverTag.
    if (isRefused(serverTag)) return serverTag
    return onUpdateColony(colony.id, (now) => ({ serverTag, tags: categories.over({ tags: tagsOf(now) }).tags }))
  }
  const save = async () => {
    if (!addTypedEntries(drafts)) return
    const saved = await saving.ask(store, t('Gagal menyimpan colony tag'))
    if (!saved) return
    toast.success(t('Colony Tag & Lencana berhasil disimpan! 🎉'))
    // Fields the saved record leaves empty are taken from the edited values. This settle also
    // replaces the tag that useColonyTag has loaded, so the draft's base moves along with it.
    tag.settle(tagFrom(saved.serverTag, tag.values))
    categories.settle()
    // The request may end after the section has gone, and then there is nothing left to close.
    if (saving.isStillOpen()) onClose()
  }
  const cancel = () => {
    tag.reset()
    // The category still being typed is an entry apart from the list of tags, so it is named here
    // to be reset too.
    categories.reset(tagEntry)
    onClose()
  }

  return (
    <div className="flex flex-col gap-8 lg:flex-row lg:flex-wrap lg:items-start">
      <fieldset disabled={!mayEdit} className="min-w-0 flex-1 space-y-5 lg:max-w-2xl lg:basis-64">
        <header>
          <h3 className="flex items-center gap-2 text-lg font-bold">
            {t('Tag & Lencana Colony')}
            <Badge variant="info">{t('Identity')}</Badge>
          </h3>
          <p className="mt-1 text-sm text-pretty text-quiet">
            {t('Tag dan lencana untuk nama anggota di obrolan.')} <KeptOnly />
          </p>
          <p className="mt-2 text-xs/4.5 text-quiet">
            <Button type="button" variant="link" className="h-auto p-0 text-xs" onClick={() => onNavigateSection('profile')}>
              {t('Edit Profil Server')}
            </Button>
          </p>
        </header>
        <TagNameField tag={tag.values} onChange={tag.change} />
        <BadgeChoice tag={tag.values} onChange={tag.change} />
        <ColorChoice tag={tag.values} onChange={tag.change} />
        <SettingsGroup
          title={t('Tag Kategori Colony')}
          hint={t('Tag ini membantu pengguna menemukan colony Anda di menu Eksplorasi Komunitas.')}
        >
          <CategoryTags tags={categories.values.tags} drafts={drafts} onChange={(tags) => categories.change({ tags })} />
        </SettingsGroup>
        {mayEdit && <SaveActions problem={saving.problem} isSaving={saving.isRunning} onSave={save} onCancel={cancel} />}
      </fieldset>
      <TagPreview tag={tag.values} />
    </div>
  )
}
