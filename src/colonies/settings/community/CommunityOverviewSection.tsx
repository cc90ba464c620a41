/*
 * Edits a colony's community settings: its special channels, main language and description, plus
 * the switch that turns the community on or off. Field edits gather in a draft and reach the
 * colony only through the bar's save, whereas the switch is sent at once and leaves the draft
 * alone. Both send a function of the latest colony instead of finished values, so changes made
 * elsewhere since the last render are kept.
 */
import { useId } from 'react'
import { useOwnRights } from '@/core/ownRights'
import type { Colony } from '@/core/records'
import { toast } from '@/core/toast'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { FormSelect } from '@/ui/FormSelect'
import { useRequest } from '@/ui/forms/useRequest'
import { KeptOnly } from '@/ui/settings-shell/KeptOnly'
import { SavedNote } from '@/ui/settings-shell/SavedNote'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { defineDraft, useDraft } from '@/ui/settings-shell/settingsDrafts'
import { UnsavedBar } from '@/ui/settings-shell/UnsavedBar'
import { Textarea } from '@/ui/Textarea'
import type { SectionProps } from '../SectionProps'
import { useTranslation } from '../texts'
import { CommunitySteps } from './CommunitySteps'
import { type CommunityFields, communityOf, noChannel } from './communityFields'

/**
 * Same text as this section's id in the navigation, which the dialog compares with its unsaved
 * sections to place the mark and to lead back here.
 */
const communityDraft = defineDraft<CommunityFields>('community-overview')

/**
 * The value is what gets stored; the label is only shown. 'English' has to remain among the values
 * because `communityOf` falls back to it.
 */
const languages = [
  { value: 'English', label: 'English' },
  { value: 'Indonesian', label: 'Indonesian (Bahasa Indonesia)' },
  { value: 'Japanese', label: 'Japanese (日本語)' },
  { value: 'Spanish', label: 'Spanish (Español)' },
  { value: 'French', label: 'French (Français)' },
]

export function CommunityOverviewSection({
  activeColony: colony,
  channels,
  drafts,
  onUpdateColony,
  onNavigateSection,
  hasSection,
}: SectionProps) {
  const { t } = useTranslation()
  // The hook returns a function, which is asked at once. The answer only disables the fields; they
  // stay readable for those who may not edit.
  const mayEdit = useOwnRights()('manageColony')
  const descriptionId = useId()
  // The stored fields are the base over which the draft lays its edits, so `values` is what the
  // form shows.
  const { values, change, over, reset, settle, hasChanges } = useDraft(drafts, communityDraft, communityOf(colony, channels))
  const saving = useRequest()
  // Kept apart from `saving`, so that the switch has its own spinner and its problem appears
  // beside it and not in the bar.
  const switching = useRequest()
  // Only a stored false counts as off. Without any communitySettings the comparison is undefined
  // !== false, so the community is shown as enabled.
  const isEnabled = colony.communitySettings?.enabled !== false

  const save = async () => {
    // Works out the fields anew from the latest colony and lays the edits over them. In the
    // spread, `enabled: true` comes first and is merely a default: a stored false overrides it, so
    // saving the fields does not switch the community back on.
    const changesOf = (latest: Colony) => {
      const now = communityOf(latest, channels)
      const made = over(now)
      // The form may show a description taken from communitySettings when the colony itself has
      // none. With '' on the colony and 'Hi' in the settings, an untouched field leaves the
      // colony's ''; editing it to 'Hello' writes 'Hello'.
      const description = made.description === now.description ? latest.description : made.description
      return { communitySettings: { enabled: true, ...latest.communitySettings, ...made }, description }
    }
    // On failure the function ends here, leaving the edits in the draft so that saving can be
    // tried again.
    if (!(await saving.ask(() => onUpdateColony(colony.id, changesOf), t('Gagal menyimpan pengaturan komunitas')))) return
    toast.success(t('Pengaturan Community berhasil disimpan! 🌐'))
    // Only after success, since settling ends the unsaved state.
    settle()
  }
  const discard = () => {
    // The message of a failed save belongs to the edits being dropped; left in place, it would
    // show up again with the next edit.
    saving.setProblem('')
    reset()
  }
  // Copies the stored settings and replaces only `enabled`: { rulesChannelId: 'a', enabled: true }
  // becomes { rulesChannelId: 'a', enabled: false }. The chosen channels are thus still there when
  // the community is switched on again.
  const setEnabled = (enabled: boolean) =>
    void switching.ask(() =>
      onUpdateColony(colony.id, ({ communitySettings }) => ({ communitySettings: { ...communitySettings, enabled } })),
    )

  const channelOptions = channels.map(({ id, name }) => ({ value: id, label: `#${name}` }))
  // Puts the choice of no channel first, under the wording each field wants. The rules channel
  // uses the plain list, so it can be changed but not cleared.
  const optionalChannels = (none: string) => [{ value: noChannel, label: none }, ...channelOptions]

  // The disabled fieldset also disables the controls within it. The steps stand outside, because
  // moving to another section needs no right to edit.
  return (
    <div className="max-w-3xl space-y-5">
      <h3 className="text-lg font-bold">{t('Community Settings')}</h3>
      <CommunitySteps hasSection={hasSection} onNavigateSection={onNavigateSection} />
      <fieldset disabled={!mayEdit} className="min-w-0 space-y-5">
        <p className="text-sm">
          <KeptOnly
            rules={['Rules or guidelines channel', 'Community Updates Channel', 'Safety Notifications Channel', 'Bahasa Utama Colony']}
          />
        </p>
        <FormSelect
          label={t('Rules or guidelines channel')}
          description={t(
            'Please select the channel that hosts your rules. This channel will by default start from the top and will feature a special header.',
          )}
          placeholder={t('Pilih Channel Rules')}
          options={channelOptions}
          value={values.rulesChannelId}
          onValueChange={(rulesChannelId) => change({ rulesChannelId })}
        />
        <FormSelect
          label={t('Community Updates Channel')}
          description={
            <>
              {t(
                'This is the channel where Quorvane will send relevant updates for Community admins and moderators. As some info might be sensitive, we recommend selecting a role-restricted channel.',
              )}
              <span className="mt-1 block">
                {t("Optional. Without a moderator channel, raid alerts and lockdown notices won't be delivered.")}
              </span>
            </>
          }
          placeholder={t('None')}
          options={optionalChannels(t('None'))}
          value={values.communityUpdatesChannelId}
          onValueChange={(communityUpdatesChannelId) => change({ communityUpdatesChannelId })}
        />
        <FormSelect
          label={t('Safety Notifications Channel')}
          description={t(
            'Di saluran ini Quorvane mengirim kabar keamanan penting tentang colony Anda. Karena isinya bisa sensitif, sebaiknya pilih saluran khusus peran tertentu.',
          )}
          placeholder={t('Select...')}
          options={optionalChannels(t('Select...'))}
          value={values.safetyNotificationsChannelId}
          onValueChange={(safetyNotificationsChannelId) => change({ safetyNotificationsChannelId })}
        />
        <FormSelect
          label={t('Bahasa Utama Colony')}
          description={t('This helps Quorvane customize features for you and your members.')}
          placeholder="English"
          options={languages}
          value={values.primaryLanguage}
          onValueChange={(primaryLanguage) => change({ primaryLanguage })}
        />
        <SettingsGroup
          title={<label htmlFor={descriptionId}>{t('Deskripsi Colony')}</label>}
          hint={t('Gambarkan komunitas Anda. Deskripsi ini tampil di Jelajahi Colony.')}
        >
          <Textarea
            id={descriptionId}
            rows={3}
            maxLength={2000}
            placeholder={t('Ceritakan sedikit tentang colony ini.')}
            value={values.description}
            onChange={({ target }) => change({ description: target.value })}
          />
        </SettingsGroup>
        <SettingsGroup
          title={t('Disable Community')}
          hint={isEnabled && t('Colony ini tidak akan tampil lagi di Jelajahi Colony.')}
          className="space-y-3"
        >
          {!isEnabled && <SavedNote>{t('Colony ini tidak tampil di Jelajahi Colony.')}</SavedNote>}
          <Button
            type="button"
            variant={isEnabled ? 'destructive' : 'secondary'}
            loading={switching.isRunning}
            onClick={() => setEnabled(!isEnabled)}
          >
            {t(isEnabled ? 'Disable Community' : 'Aktifkan Komunitas')}
          </Button>
          <FormProblem text={switching.problem} />
        </SettingsGroup>
      </fieldset>
      {hasChanges && <UnsavedBar problem={saving.problem} isSaving={saving.isRunning} onSave={save} onReset={discard} />}
    </div>
  )
}
