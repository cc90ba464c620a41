/*
 * Lets a member with the manageColony right edit a colony's engagement settings as a draft and
 * save them together. engagementOf turns the stored record into a complete set of values, useDraft
 * holds the edits on top, and each control hands its one changed field to change. Saving sends an
 * updater through onUpdateColony, then settles the draft and may close the settings; cancelling
 * resets the draft and closes. The widget panel shares the same draft, while the counters just
 * receive the colony's id and two lengths.
 */
import { isTextChannel } from '@/core/channelLists'
import { useOwnRights } from '@/core/ownRights'
import type { EngagementSettings } from '@/core/records'
import { toast } from '@/core/toast'
import { FormSelect } from '@/ui/FormSelect'
import { useRequest } from '@/ui/forms/useRequest'
import { KeptOnly } from '@/ui/settings-shell/KeptOnly'
import { SaveActions } from '@/ui/settings-shell/SaveActions'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import { defineDraft, useDraft } from '@/ui/settings-shell/settingsDrafts'
import type { SectionProps } from '../SectionProps'
import { useTranslation } from '../texts'
import { ColonyCounters } from './ColonyCounters'
import { ColonyWidgetPanel } from './ColonyWidgetPanel'
import { engagementOf, isVoice } from './engagementFields'
import { NotificationChoice } from './NotificationChoice'

/**
 * Defined once outside the component, so that each render hands the same definition to useDraft.
 */
const engagementDraft = defineDraft<EngagementSettings>('engagement')

/**
 * Stands for null in the select of inactive channels, whose option values are strings. It is
 * translated both ways: a stored null is shown as 'none', and picking 'none' writes null to the
 * draft.
 */
const noChannel = 'none'
/**
 * Pairs of seconds and label. The select works with strings, so 300 goes in as '300' and comes
 * back through Number as 300. That value is also what engagementOf fills in when no timeout is
 * stored, so the default has an option here. With "as const" the labels keep their literal types
 * instead of widening to string.
 */
const timeouts = [
  [60, '1 minute'],
  [300, '5 minutes'],
  [900, '15 minutes'],
  [1800, '30 minutes'],
  [3600, '1 hour'],
] as const

/** What keeps a colony alive: its own messages, its defaults for members, its widget. */
export function ColonyEngagementSection({ activeColony: colony, channels, members, drafts, onUpdateColony, onClose }: SectionProps) {
  const { t } = useTranslation()
  // This one right decides three things below: whether the fieldset is enabled, whether the widget
  // switch is, and whether the save bar is rendered at all.
  const mayEdit = useOwnRights()('manageColony')
  // The draft starts from engagementOf and not from the raw record, so the controls get a value
  // for each field even where the record has none: a stored timeout of 0 arrives as 300, a missing
  // welcome switch as true.
  const { values, change, over, reset, settle } = useDraft(drafts, engagementDraft, engagementOf(colony, channels))
  const saving = useRequest()

  const save = async () => {
    // The updater works on the colony it is given as latest, not on the one from this render, so
    // the settings are computed from the record as it stands when the update is made. engagementOf
    // runs again there because that record may have gaps too.
    const request = () => onUpdateColony(colony.id, (latest) => ({ engagementSettings: over(engagementOf(latest, channels)) }))
    // After a failed request everything below is skipped: the draft is not settled and the
    // settings stay open, so the person can try again with the same values.
    if (!(await saving.ask(request, t('Perubahan tidak dapat disimpan.')))) return
    toast.success(t('Pengaturan Engagement berhasil disimpan! 🚀'))
    settle()
    // The toast and settle belong to the saved data and run either way. Closing concerns the view,
    // so it depends on isStillOpen, asked after the wait because the view may have changed in the
    // meantime.
    if (saving.isStillOpen()) onClose()
  }
  // The draft is handed in through drafts and not created here, so closing alone is not relied on
  // to drop the edits; reset comes first.
  const cancel = () => {
    reset()
    onClose()
  }

  // The description is added only where there is one: "# umum — Obrolan" with it, "# umum"
  // without. The ids in this list also decide below whether the chosen channel can be shown by
  // name.
  const systemChannels = channels.filter(isTextChannel).map(({ id, name, description }) => ({
    value: id,
    label: description ? `# ${name} — ${description}` : `# ${name}`,
  }))

  // A system channel that is not among the options is passed to the select as '', so the
  // placeholder says that it is one the person doesn't see; the draft itself keeps the id until
  // another channel is picked. The widget panel stands outside the fieldset and so needs its own
  // disabled flag.
  return (
    <div className="max-w-3xl space-y-5">
      <fieldset disabled={!mayEdit} className="min-w-0 space-y-5">
        <p className="text-sm text-quiet">
          {t('Manage settings that help keep your colony active.')}{' '}
          <KeptOnly
            rules={[
              'Prompt members to reply to welcome messages with a sticker.',
              'Send helpful tips for colony setup.',
              'Activity Feed Settings',
              'Default Notification Settings',
              'Inactive Channel',
              'Widget Colony',
            ]}
          />
        </p>
        <SettingsGroup title={t('System Messages')} hint={t('Configure system event messages sent to your colony.')}>
          <SwitchRow
            label={t('Send a welcome message when someone joins this colony.')}
            checked={values.sendWelcomeMessage}
            onChange={(sendWelcomeMessage) => change({ sendWelcomeMessage })}
          />
          <SwitchRow
            label={t('Prompt members to reply to welcome messages with a sticker.')}
            checked={values.replyWelcomeSticker}
            onChange={(replyWelcomeSticker) => change({ replyWelcomeSticker })}
          />
          <SwitchRow
            label={t('Send helpful tips for colony setup.')}
            checked={values.sendSetupTips}
            onChange={(sendSetupTips) => change({ sendSetupTips })}
          />
          <FormSelect
            className="mt-3"
            label={t('System Messages Channel')}
            description={t('Pesan sistem dikirim ke saluran ini, jika anggota baru bisa melihatnya.')}
            options={systemChannels.length > 0 ? systemChannels : [{ value: '', label: '# general' }]}
            placeholder={t('Saluran yang tidak Anda lihat')}
            value={systemChannels.some(({ value }) => value === values.systemChannelId) ? values.systemChannelId : ''}
            onValueChange={(systemChannelId) => change({ systemChannelId })}
          />
        </SettingsGroup>
        <SettingsGroup
          title={t('Activity Feed Settings')}
          hint={t('Shows a feed of activity from games and connected apps in this colony.')}
        >
          <SwitchRow
            label={t('Display Activity Feed in this colony')}
            checked={values.activityFeedEnabled}
            onChange={(activityFeedEnabled) => change({ activityFeedEnabled })}
          />
        </SettingsGroup>
        <NotificationChoice value={values.defaultNotifications} onChange={(defaultNotifications) => change({ defaultNotifications })} />
        <SettingsGroup>
          <div className="grid gap-3 sm:grid-cols-2">
            <FormSelect
              label={t('Inactive Channel')}
              options={[
                { value: noChannel, label: t('No Inactive Channel') },
                ...channels.filter(isVoice).map(({ id, name }) => ({ value: id, label: `🔊 ${name}` })),
              ]}
              value={values.afkChannelId ?? noChannel}
              onValueChange={(id) => change({ afkChannelId: id === noChannel ? null : id })}
            />
            <FormSelect
              label={t('Inactive Timeout')}
              options={timeouts.map(([seconds, label]) => ({ value: String(seconds), label: t(label) }))}
              value={String(values.afkTimeout)}
              onValueChange={(seconds) => change({ afkTimeout: Number(seconds) })}
            />
          </div>
          <p className="mt-2 text-xs/4.5 text-pretty text-quiet">
            {t(
              'Automatically move members to this channel and mute them when they have been idle for longer than the inactive timeout. This does not affect browsers.',
            )}
          </p>
        </SettingsGroup>
      </fieldset>
      <ColonyWidgetPanel
        disabled={!mayEdit}
        widgetEnabled={values.widgetEnabled}
        setWidgetEnabled={(widgetEnabled) => change({ widgetEnabled })}
        activeColonyId={colony.id}
      />
      <ColonyCounters colonyId={colony.id} channelCount={channels.length} memberCount={members.length} />
      {mayEdit && <SaveActions problem={saving.problem} isSaving={saving.isRunning} onSave={save} onCancel={cancel} />}
    </div>
  )
}
