/*
 * Lays out the settings for how messages are shown. Plain switches come from lists of rows, while
 * the two settings that need more than that are written out between and after them. Everything
 * reads from and writes to the settings group handed in, so the section has no state of its own.
 */
import type { AllUserSettings } from '@/core/services/defaultUserSettings'
import { LeadRow } from '@/ui/settings-shell/LeadRow'
import { SelectRow } from '@/ui/settings-shell/SelectRow'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import { SwitchRows, type SwitchSetting } from '@/ui/settings-shell/SwitchRows'
import type { SettingsOf } from '@/ui/settings-shell/useSettingsGroup'
import { Tag } from '@/ui/Tag'
import { RelatedSettings } from '../dialog/RelatedSettings'
import type { PageProps } from '../dialog/SettingsPage'
import { useTranslation } from './texts'

/**
 * Each key must be one of the appearance settings, and the compiler checks that.
 */
type Rows = SwitchSetting<AllUserSettings['appearance']>[]

/**
 * The switches are split into three lists because of their place on the page: media and embeds
 * come before the spoiler choice, people after it. Moving a row to another list moves it past that
 * choice.
 */
const media: Rows = [
  { key: 'showMediaFromLinks', label: 'GIFs' },
  { key: 'showMediaUploaded', label: 'When uploaded directly to Quorvane' },
]
const embeds: Rows = [
  { key: 'showEmbedsPreviews', label: 'Show embeds and link previews', isKept: true },
  { key: 'showEmojiReactions', label: 'Show emoji reactions' },
]
const people: Rows = [
  { key: 'openThreadsSplitView', label: 'Open threads in split view', isKept: true },
  { key: 'showUserAvatars', label: 'Show user avatars' },
]

/**
 * The group comes from the page, which shares it with the other sections. onNavigateSection is
 * typed after the page's own prop, so the two can't drift apart.
 */
type MessagesSectionProps = { appearance: SettingsOf<'appearance'>; onNavigateSection: PageProps['onNavigateSection'] }

export function MessagesSection({ appearance, onNavigateSection }: MessagesSectionProps) {
  const { t } = useTranslation()
  // change takes an object with just the settings that differ. In the handlers below the parameter
  // name is also the setting's name, as in change({ spoilerDisplay }), so renaming the parameter
  // would address another setting.
  const { values, change, problemOf } = appearance

  // Among the spoiler options, 'click', 'mod' and 'always' are the values that are stored; only
  // the labels are translated, so wording can change without touching saved settings. The
  // favourites switch isn't part of a list because its label holds a tag next to the text. The
  // last row changes nothing and leads to the visual density part of the accessibility settings.
  return (
    <SettingsSection id="appearance-messages" title={t('Messages')}>
      <SettingsGroup title={t('Show images, videos, and lolcats...')}>
        <SwitchRows settings={appearance} rows={media} />
        <SwitchRows settings={appearance} rows={embeds} />
        <SelectRow
          label={t('Show spoiler content')}
          hint={t('Pilih kapan konten spoiler ditampilkan')}
          options={[
            { value: 'click', label: t('On click') },
            { value: 'mod', label: t('Di colony yang saya moderasi') },
            { value: 'always', label: t('Always') },
          ]}
          value={values.spoilerDisplay}
          onChange={(spoilerDisplay) => change({ spoilerDisplay })}
          problem={problemOf('spoilerDisplay')}
        />
        <SwitchRows settings={appearance} rows={people} />
        <SwitchRow
          label={
            <span className="flex items-center gap-2">
              {t('Tampilkan colony Favorit')} <Tag className="bg-tint text-link">BETA</Tag>
            </span>
          }
          isKept
          checked={values.showFavoritesServer}
          onChange={(showFavoritesServer) => change({ showFavoritesServer })}
          problem={problemOf('showFavoritesServer')}
        />
      </SettingsGroup>
      <RelatedSettings>
        <LeadRow
          label={t('Accessibility')}
          hint={t('Adjust the visual density of chat messages and UI')}
          onClick={() => onNavigateSection('accessibility-visual-density')}
        />
      </RelatedSettings>
    </SettingsSection>
  )
}
