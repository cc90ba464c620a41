/*
 * Edits the colony's name, icon, banner, traits and description, with a live card beside the form.
 * Two drafts hold the unsaved edits, one for the profile fields and one for the tags, and both
 * form and card read their values from these. Saving works the edits out against the colony that
 * onUpdateColony passes in, then settles both drafts; cancelling resets both. Whatever touches one
 * draft at the end of an edit has to touch the other too.
 */
import { ImageUp } from 'lucide-react'
import { useId, useState } from 'react'
import { useOwnRights } from '@/core/ownRights'
import { changedIn } from '@/core/rebase'
import type { Colony } from '@/core/records'
import { toast } from '@/core/toast'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { usePicture } from '@/ui/forms/usePicture'
import { useRequest } from '@/ui/forms/useRequest'
import { Input } from '@/ui/Input'
import { SaveActions } from '@/ui/settings-shell/SaveActions'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { defineDraft, useDraft } from '@/ui/settings-shell/settingsDrafts'
import { Textarea } from '@/ui/Textarea'
import type { SectionProps } from '../SectionProps'
import { useTranslation } from '../texts'
import { BannerChoice } from './BannerChoice'
import { ColonyPreview } from './ColonyPreview'
import { type ProfileFields, profileOf, tagsDraft, tagsOf, withoutBlanks } from './profileFields'
import { TraitFields } from './TraitFields'

/**
 * Defined once outside the component, so every render hands useDraft the same definition.
 * tagsDraft bears the same section name but is a definition of its own.
 */
const profileDraft = defineDraft<ProfileFields>('profile')

/** How the colony presents itself, beside its card as others will see it. */
export function ColonyProfileSection({ activeColony: colony, members, drafts, onUpdateColony, onClose }: SectionProps) {
  const { t } = useTranslation()
  // Without this right the fieldset below disables the controls inside it, the picture button on
  // the card included, and the save and cancel buttons are left out.
  const mayEdit = useOwnRights()('manageColony')
  const fieldId = useId()
  const profile = useDraft(drafts, profileDraft, profileOf(colony))
  // The stored tags as they were when the focus entered the trait fields, or null while nobody is
  // writing there. If somebody else's save puts a tag at the front meanwhile, the slots still rest
  // on the held list and do not shift under the cursor.
  const [heldTags, setHeldTags] = useState<string[] | null>(null)
  const tags = useDraft(drafts, tagsDraft, { tags: heldTags ?? tagsOf(colony) })
  // A new picture only puts its address into the draft. The colony gets it with the next save,
  // like the other fields.
  const picture = usePicture({ label: t('Unggah Foto Colony') }, (iconUrl) => profile.change({ iconUrl }))
  const saving = useRequest()
  const { name, description, color } = profile.values

  const save = async () => {
    // A blank name is refused only if it differs from the stored one, so a colony whose stored
    // name is already blank can still have its other fields saved.
    if (name !== colony.name && !name.trim()) return saving.setProblem(t('Colony harus punya nama.'))
    // Takes the colony as an argument instead of using the rendered one, which may be older by the
    // time this runs. Blank slots are dropped only here, since doing it during typing would move
    // later traits forward: ['chess', '', 'tea'] is sent as ['chess', 'tea'].
    const changesOf = (latest: Colony) => {
      const now = profileOf(latest)
      return { ...changedIn(now, profile.over(now)), tags: withoutBlanks(tags.over({ tags: tagsOf(latest) }).tags) }
    }
    // After a failed request both drafts keep their edits and the section stays open, so the
    // person can try again.
    if (!(await saving.ask(() => onUpdateColony(colony.id, changesOf), t('Perubahan tidak dapat disimpan.')))) return
    toast.success(t('Profil colony berhasil diperbarui! ✅'))
    profile.settle()
    tags.settle()
    // The request may end after the person has left. The drafts are settled in either case, but
    // onClose is called only while this is still open.
    if (saving.isStillOpen()) onClose()
  }
  // The drafts are handed in from outside, so closing alone is not relied on to discard the edits;
  // both are reset first.
  const cancel = () => {
    profile.reset()
    tags.reset()
    onClose()
  }

  // One chooser serves both the icon button and the picture on the card. Moving from one trait
  // slot to the next reports writing again, and `heldTags ??` then keeps the first snapshot
  // instead of taking a newer one.
  return (
    <fieldset disabled={!mayEdit} className="flex min-w-0 flex-col gap-8 lg:flex-row lg:flex-wrap lg:items-start">
      <div className="min-w-0 flex-1 space-y-5 lg:max-w-2xl lg:basis-64">
        <p className="text-sm text-pretty text-quiet">
          {t('Customize how your colony appears in invitations and, if it is public, in Explore colonies')}
        </p>
        <SettingsGroup title={<label htmlFor={`${fieldId}-name`}>{t('Name')}</label>}>
          <Input
            id={`${fieldId}-name`}
            maxLength={100}
            placeholder={t("e.g. velko's colony")}
            value={name}
            onChange={({ target }) => profile.change({ name: target.value })}
          />
        </SettingsGroup>
        <SettingsGroup title={t('Icon')} hint={t('We recommend an image of at least 512x512.')}>
          <Button type="button" variant="secondary" loading={picture.isStoring} onClick={picture.choose}>
            <ImageUp aria-hidden />
            {t('Change Colony Icon')}
          </Button>
          {picture.chooser}
          <FormProblem text={picture.problem} />
        </SettingsGroup>
        <BannerChoice color={color} onChange={(next) => profile.change({ color: next })} />
        <TraitFields
          tags={tags.values.tags}
          onChange={(next) => tags.change({ tags: next })}
          onWriting={(isWriting) => setHeldTags(isWriting ? (heldTags ?? tagsOf(colony)) : null)}
        />
        <SettingsGroup
          title={<label htmlFor={`${fieldId}-description`}>{t('Description')}</label>}
          hint={t('Bagaimana colony Anda dimulai? Mengapa orang perlu bergabung?')}
        >
          <Textarea
            id={`${fieldId}-description`}
            rows={3}
            maxLength={2000}
            placeholder={t('Ceritakan sedikit tentang colony ini.')}
            value={description}
            onChange={({ target }) => profile.change({ description: target.value })}
          />
        </SettingsGroup>
        {mayEdit && <SaveActions problem={saving.problem} isSaving={saving.isRunning} onSave={save} onCancel={cancel} />}
      </div>
      <ColonyPreview colony={colony} profile={profile.values} tags={tags.values.tags} members={members} onChangePicture={picture.choose} />
    </fieldset>
  )
}
