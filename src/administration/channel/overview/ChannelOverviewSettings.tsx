/*
 * Edits a channel's general settings as a draft that is saved in one go. The stored channel is
 * turned into form fields, every control writes its part through `change`, and the bar for saving
 * appears while the draft differs. Saving tidies the fields, works out what differs from the
 * stored channel and sends only that. The draft is settled after a successful request and kept
 * after a failed one.
 */
import { PartyPopper } from 'lucide-react'
import type { FormEvent } from 'react'
import type { Category, Channel } from '@/core/records'
import type { Refused } from '@/core/services/answers'
import { channelIcons } from '@/ui/channelIcons'
import { FormSelect } from '@/ui/FormSelect'
import { useRequest } from '@/ui/forms/useRequest'
import { IconButton } from '@/ui/IconButton'
import { Switch } from '@/ui/Switch'
import { ChoiceCards } from '@/ui/settings-shell/ChoiceCards'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { defineDraft, type SettingsDrafts, useDraft } from '@/ui/settings-shell/settingsDrafts'
import { UnsavedBar } from '@/ui/settings-shell/UnsavedBar'
import { TextField } from '@/ui/TextField'
import { useTranslation } from '../texts'
import { autoArchiveOptions, channelTypeOptions, slowmodeOptions, visibilityOptions } from './channelOptions'
import { changesOf, finished, type OverviewFields, overviewOf } from './overviewFields'
import { TopicField } from './TopicField'
import { VoiceFields } from './VoiceFields'

type ChannelOverviewSettingsProps = {
  channel: Channel
  categories: Category[]
  drafts: SettingsDrafts
  /**
   * Gets only the changed fields. A refusal comes back as a value and not as a channel, and
   * `saving.ask` sits between it and the form.
   */
  onUpdateChannel(channelId: string, changes: Partial<Channel>): Promise<Channel | Refused>
}

/**
 * Defined once outside the component, so every render hands `useDraft` the same definition.
 */
const overviewDraft = defineDraft<OverviewFields>('overview')

/**
 * The selects compare strings, so 60 becomes "60" here; their handlers turn the choice back with
 * `Number`.
 */
const asTexts = (options: { label: string; value: number }[]) => options.map(({ label, value }) => ({ label, value: String(value) }))

/** What a channel is and how people write in it. */
export function ChannelOverviewSettings({ channel, categories, drafts, onUpdateChannel }: ChannelOverviewSettingsProps) {
  const { t } = useTranslation()
  // Worked out afresh on each render, so the draft and the later comparison both start from the
  // channel as it is now. Missing values already have their defaults here, and a default therefore
  // doesn't count as a change.
  const stored = overviewOf(channel)
  const { values, change, reset, settle, hasChanges } = useDraft(drafts, overviewDraft, stored)
  const saving = useRequest()

  // Four steps whose order matters: tidy the fields, refuse an empty name, work out the changes,
  // then send them. The first two returns end it without a request.
  const save = async () => {
    const next = finished(values)
    // Checks the tidied name, because that is the one that would be sent, not what stands in the
    // input.
    if (!next.name) return saving.setProblem(t('Nama channel tidak boleh kosong.'))
    // Translates back to the channel's own names: `topic` travels as `description` and
    // `channelType` as `type`, the latter together with the announcement flag.
    const changes = changesOf(next, stored, categories)
    // A topic typed as "rules " against a stored "rules" differs in the draft but not once
    // trimmed. Resetting drops that difference, and the bar with it, without sending an empty
    // update.
    if (Object.keys(changes).length === 0) return reset() // blanks alone
    // `values` are those from when saving began, so anything typed while the request was running
    // isn't part of what is settled here.
    if (await saving.ask(() => onUpdateChannel(channel.id, changes), t('Gagal menyimpan pengaturan channel.'))) settle(values)
  }
  /** With its flag it would stay an announcement channel, whatever the kind. */
  const chooseKind = (chosen: string) => {
    // The select hands over a plain string; looking it up gives the proper type, and an unknown
    // one keeps the current kind.
    const channelType = channelTypeOptions.find(({ value }) => value === chosen)?.value ?? values.channelType
    // `values.channelType` is still the kind being left. Going from "announcement" to "text"
    // clears the flag, while going from "text" to "voice" keeps one that was switched on by hand.
    change({ channelType, isAnnouncement: values.isAnnouncement && values.channelType !== 'announcement' })
  }
  // Enter in the name field arrives here. Without `preventDefault` the browser would load the page
  // anew, and `hasChanges` keeps an untouched form from being saved.
  const submit = (event: FormEvent) => {
    event.preventDefault()
    if (hasChanges) void save()
  }
  // The problem lives in `saving` and not in the bar, so a message left there would be back as
  // soon as the next edit brings up the bar.
  const discard = () => {
    saving.setProblem('')
    reset()
  }

  // An empty `categoryId` is a real choice, meaning no category, and is sent as such when it
  // differs from the stored one. The voice fields show only for the kind "voice", but their values
  // stay in the draft when another kind is picked, so switching back finds them unchanged. The
  // name's icon follows the kind in the draft, before anything is saved.
  return (
    <form className="max-w-3xl" onSubmit={submit}>
      <SettingsSection title={t('Overview')}>
        <div className="space-y-5 pt-2">
          <div className="relative">
            <TextField
              label={t('Channel Name')}
              icon={channelIcons[values.channelType]}
              className="pr-10"
              maxLength={100}
              autoComplete="off"
              placeholder={channel.name || 'new-channel'}
              value={values.name}
              onChange={({ target }) => change({ name: target.value })}
            />
            <IconButton
              icon={PartyPopper}
              label="Emoji"
              size="icon-sm"
              className="absolute right-1 bottom-0.5"
              onClick={() => change({ name: `${values.name}🎉` })}
            />
          </div>
          <div className="grid gap-x-4 gap-y-5 sm:grid-cols-2">
            <FormSelect
              label={t('Category')}
              description={t('Kelompokkan saluran ini ke dalam kategori tertentu agar susunan colony lebih teratur.')}
              placeholder={t('No Category')}
              options={[
                { value: '', label: t('Tanpa Kategori (Root)') },
                ...categories.map(({ id, name }) => ({ value: id, label: `📁 ${name}` })),
              ]}
              value={values.categoryId}
              onValueChange={(categoryId) => change({ categoryId })}
            />
            <FormSelect
              label={t('Tipe Channel')}
              description={t('Ubah format interaksi saluran sesuai kebutuhan diskusi colony.')}
              options={channelTypeOptions}
              value={values.channelType}
              onValueChange={chooseKind}
            />
          </div>
          <TopicField value={values.topic} onChange={(topic) => change({ topic })} />
          {values.channelType === 'voice' && <VoiceFields bitrate={values.bitrate} userLimit={values.userLimit} change={change} />}
          <FormSelect
            label={t('Slowmode')}
            description={t(
              'Members will be restricted to sending one message or creating one thread per this interval, unless they have the Manage Messages permission. Replies in threads aren’t limited.',
            )}
            placeholder="Off"
            options={asTexts(slowmodeOptions)}
            value={String(values.slowmode)}
            onValueChange={(seconds) => change({ slowmode: Number(seconds) })}
          />
        </div>
      </SettingsSection>
      <SettingsSection title={t('Content Visibility')} isKept={values.contentVisibility !== 'default' && 'loudly'}>
        <ChoiceCards
          label={t('Content Visibility')}
          options={visibilityOptions.map(({ value, title, hint }) => ({ value, title: t(title), hint: t(hint) }))}
          value={values.contentVisibility}
          onChange={(contentVisibility) => change({ contentVisibility })}
        />
      </SettingsSection>
      <SettingsSection
        title={t('Announcement Channel')}
        hint={t('Semua membaca, dan hanya yang diberi izin yang menulis.')}
        action={
          <Switch
            aria-label={t('Announcement Channel')}
            checked={values.isAnnouncement}
            onCheckedChange={(isAnnouncement) => change({ isAnnouncement })}
          />
        }
      />
      <SettingsSection title={t('Hide After Inactivity')} isKept="loudly">
        <FormSelect
          label={<span className="sr-only">{t('Hide After Inactivity')}</span>}
          description={t('New threads will not show in the channel list after being inactive for the specified duration.')}
          placeholder="3 Days"
          options={asTexts(autoArchiveOptions)}
          value={String(values.defaultAutoArchiveDuration)}
          onValueChange={(minutes) => change({ defaultAutoArchiveDuration: Number(minutes) })}
        />
      </SettingsSection>
      {hasChanges && <UnsavedBar problem={saving.problem} isSaving={saving.isRunning} onSave={save} onReset={discard} />}
    </form>
  )
}
