import { Eye, RefreshCw } from 'lucide-react'
import { useState } from 'react'
import type { AllUserSettings } from '@/core/services/defaultUserSettings'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { ChoiceCards } from '@/ui/settings-shell/ChoiceCards'
import { ChoiceTiles } from '@/ui/settings-shell/ChoiceTiles'
import { LeadRow } from '@/ui/settings-shell/LeadRow'
import { SelectRow } from '@/ui/settings-shell/SelectRow'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import { SwitchRows, type SwitchSetting } from '@/ui/settings-shell/SwitchRows'
import { useSettingsGroup } from '@/ui/settings-shell/useSettingsGroup'
import { Tag } from '@/ui/Tag'
import { RelatedSettings } from '../dialog/RelatedSettings'
import type { PageProps } from '../dialog/SettingsPage'
import { AppearancePreviewPanel, type Preview } from './AppearancePreviewPanel'
import { baseThemes } from './baseThemes'
import { AppIconTiles, ColorThemeTiles } from './LookTiles'
import { useTranslation } from './texts'
import { useAppearance } from './useAppearance'

type Rows = SwitchSetting<AllUserSettings['appearance']>[]

const otherDevices: Rows = [
  { key: 'syncThemeDevices', label: 'Sync theme across my devices' },
  { key: 'applyThemeToProfiles', label: "Apply theme to other users' profiles" },
]
const media: Rows = [
  { key: 'showMediaFromLinks', label: 'When posted as links to chat' },
  { key: 'showMediaUploaded', label: 'When uploaded directly to Quorvane' },
]
const embeds: Rows = [
  { key: 'showEmbedsPreviews', label: 'Show embeds and link previews' },
  { key: 'showEmojiReactions', label: 'Show emoji reactions' },
]
const people: Rows = [
  { key: 'openThreadsSplitView', label: 'Open threads in split view' },
  {
    key: 'showUserAvatars',
    label: 'Show user avatars',
    hint: 'To hide avatars, go to Accessibility and select Compact under Chat Message Display.',
  },
]
const chatBox: Rows = [
  { key: 'previewMarkdownAsType', label: 'Preview emoji, mentions, and markdown syntax as you type' },
  {
    key: 'convertEmoticonsToEmoji',
    label: 'Automatically convert emoticons in your messages to emoji',
    hint: 'For example, when you type :) Quorvane will convert it to 🙂',
  },
  { key: 'showStickersAutocomplete', label: 'Show stickers in autocomplete results' },
  { key: 'showGamesAutocomplete', label: 'Show games in autocomplete results' },
  { key: 'showSendMessageButton', label: 'Show send message button' },
]
const streamerMode: Rows = [
  {
    key: 'streamerModeEnabled',
    label: 'Enable Streamer Mode',
    hint: "Streamer Mode hides your personal info so others watching your stream can't see it.",
  },
  { key: 'autoStreamerModeObs', label: 'Automatically enable Streamer Mode if OBS or XSplit are running' },
]
const whileStreaming: Rows = [
  { key: 'streamerHidePersonalInfo', label: 'Hide my personal information, such as email, connected accounts, and notes' },
  { key: 'streamerHideInviteLinks', label: 'Hide invite links to my Quorvane colonies' },
  { key: 'streamerDisableSounds', label: 'Disable all sound effects' },
  { key: 'streamerDisableNotifications', label: 'Disable notifications' },
]
const windowCapture: Rows = [
  {
    key: 'streamerHideWindowCapture',
    label: 'Hide Quorvane Window from Screen Capture',
    hint: 'Hides most Quorvane windows from most screen capture software.',
  },
]

export default function AppearanceSettingsPage({ onNavigateSection }: PageProps) {
  const { t } = useTranslation()
  const appearance = useSettingsGroup('appearance')
  const { values, change, problemOf } = appearance
  const look = useAppearance(appearance)
  const [preview, setPreview] = useState<Preview | null>(null)
  const baseProblem = problemOf('selectedDefaultTheme')

  return (
    <div className="max-w-3xl">
      <SettingsSection id="appearance-theme" title={t('Theme')}>
        <SwitchRow
          label={t('Same as Device Theme')}
          hint={t("Match your device's light or dark mode.")}
          checked={look.followsDevice}
          onChange={look.followDevice}
        />
        <SettingsGroup title={t('Default Themes')}>
          <ChoiceTiles
            label={t('Default Themes')}
            options={baseThemes.map(({ id, label, ground }) => ({
              value: id,
              title: t(label),
              preview: (
                <span className="grid size-full place-items-center text-white" style={{ background: ground }}>
                  {id === 'system' && id !== look.baseTheme && <RefreshCw aria-hidden className="size-4.5" />}
                </span>
              ),
            }))}
            value={look.baseTheme}
            onChange={look.chooseBase}
            className="max-w-md grid-cols-5"
          />
          <FormProblem isPlain text={baseProblem} />
        </SettingsGroup>
        <SettingsGroup
          title={t('Color Themes')}
          action={
            <Button variant="secondary" size="sm" onClick={() => setPreview({ mode: 'theme', id: look.colorTheme || 'default_dark' })}>
              <Eye aria-hidden />
              {t('Preview Theme')}
            </Button>
          }
        >
          <ColorThemeTiles value={look.colorTheme} onChange={look.chooseColorTheme} />
          <FormProblem isPlain text={baseProblem ? '' : problemOf('selectedColorTheme')} />
          <SwitchRows settings={appearance} rows={otherDevices} />
        </SettingsGroup>
        <RelatedSettings>
          <LeadRow
            label={t('Accessibility')}
            hint={t('Change saturation of colors, enable high-contrast mode, and more')}
            onClick={() => onNavigateSection('accessibility-color-contrast')}
          />
        </RelatedSettings>
      </SettingsSection>

      <SettingsSection
        id="appearance-app-icon"
        title={t('App Icon')}
        action={
          <Button variant="secondary" size="sm" onClick={() => setPreview({ mode: 'icon', id: look.appIcon })}>
            <Eye aria-hidden />
            {t('Preview Icon')}
          </Button>
        }
      >
        <AppIconTiles value={look.appIcon} onChange={look.chooseAppIcon} />
        <FormProblem isPlain text={problemOf('selectedAppIcon')} />
      </SettingsSection>

      <SettingsSection id="appearance-messages" title={t('Messages')}>
        <SettingsGroup title={t('Show images, videos, and lolcats...')}>
          <SwitchRows settings={appearance} rows={media} />
          <SwitchRows settings={appearance} rows={embeds} />
          <SelectRow
            label={t('Show spoiler content')}
            hint={t('Pilih kapan konten spoiler disembunyikan')}
            options={[
              { value: 'click', label: t('On click') },
              { value: 'mod', label: t('On servers I moderate') },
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
                {t('Show Favorites server')} <Tag className="bg-tint text-link">BETA</Tag>
              </span>
            }
            hint={t('Your Favorites stay saved, even if you toggle this off. Learn more.')}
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

      <SettingsSection id="appearance-chat-box" title={t('Chat Box')}>
        <SwitchRows settings={appearance} rows={chatBox} />
      </SettingsSection>

      <SettingsSection id="appearance-search" title={t('Search')}>
        <SettingsGroup title={t('By default, searching in DMs...')}>
          <ChoiceCards
            label={t('By default, searching in DMs...')}
            options={[
              { value: 'single', title: t('Searches only in the selected DM') },
              { value: 'all', title: t('Searches across all my DMs') },
            ]}
            value={values.dmSearchScope}
            onChange={(dmSearchScope) => change({ dmSearchScope })}
          />
          <FormProblem isPlain text={problemOf('dmSearchScope')} />
        </SettingsGroup>
      </SettingsSection>

      <SettingsSection id="appearance-streamer-mode" title={t('Streamer Mode')}>
        <SwitchRows settings={appearance} rows={streamerMode} />
        <SettingsGroup title={t('If Streamer Mode is enabled...')}>
          <SwitchRows settings={appearance} rows={whileStreaming} />
        </SettingsGroup>
        <SwitchRows settings={appearance} rows={windowCapture} />
      </SettingsSection>

      {preview && (
        <AppearancePreviewPanel
          key={preview.mode}
          preview={preview}
          chosenIcon={look.appIcon}
          onSelectPreview={(id) => setPreview({ ...preview, id })}
          onExitPreview={() => setPreview(null)}
        />
      )}
    </div>
  )
}
