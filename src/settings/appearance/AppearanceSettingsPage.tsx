/*
 * Lays out the appearance settings and holds the one preview that can be open. All sections work
 * on the same settings group, fetched once here, so they share its values, its change function and
 * its problems. The look object is built from that group and handles the theme and icon choices. A
 * preview lives just in this page's state: trying something on changes the state, while the tiles
 * on the page itself make the real choice.
 */
import { Eye } from 'lucide-react'
import { useState } from 'react'
import type { AllUserSettings } from '@/core/services/defaultUserSettings'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { ChoiceCards } from '@/ui/settings-shell/ChoiceCards'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SwitchRows, type SwitchSetting } from '@/ui/settings-shell/SwitchRows'
import { useSettingsGroup } from '@/ui/settings-shell/useSettingsGroup'
import type { PageProps } from '../dialog/SettingsPage'
import { AppearancePreviewPanel, type Preview } from './AppearancePreviewPanel'
import { AppIconTiles } from './LookTiles'
import { MessagesSection } from './MessagesSection'
import { StreamerModeSection } from './StreamerModeSection'
import { ThemeSection } from './ThemeSection'
import { useTranslation } from './texts'
import { useAppearance } from './useAppearance'

/**
 * Limits the row keys to the appearance settings, so a misspelled key fails the type check.
 */
type Rows = SwitchSetting<AllUserSettings['appearance']>[]

/**
 * The labels are keys of the text table and not finished wording, which is why these lists can
 * stand outside the component, where no translation hook is at hand. The rows are listed in the
 * order in which they should appear.
 */
const chatBox: Rows = [{ key: 'showSendMessageButton', label: 'Show send message button' }]
const typing: Rows = [
  { key: 'previewMarkdownAsType', label: 'Preview emoji, mentions, and markdown syntax as you type' },
  {
    key: 'convertEmoticonsToEmoji',
    label: 'Automatically convert emoticons in your messages to emoji',
    hint: 'For example, when you type :) Quorvane will convert it to 🙂',
  },
  { key: 'showStickersAutocomplete', label: 'Show stickers in autocomplete results' },
  { key: 'showGamesAutocomplete', label: 'Show games in autocomplete results' },
]

export default function AppearanceSettingsPage({ onNavigateSection }: PageProps) {
  const { t } = useTranslation()
  const appearance = useSettingsGroup('appearance')
  const { values, change, problemOf } = appearance
  // Takes the group from above instead of fetching its own. That is why a failed icon choice, made
  // through look.chooseAppIcon, can be read with problemOf('selectedAppIcon').
  const look = useAppearance(appearance)
  // Null means that no panel is open. A theme preview starts at the chosen colour theme, or at
  // 'default_dark' when none is chosen, so the panel has an id to put on from the start. An icon
  // preview starts at the current icon.
  const [preview, setPreview] = useState<Preview | null>(null)

  // The panel's key is the preview's mode. Going from a theme preview straight to an icon preview
  // therefore unmounts the first panel, and its cleanup restores the theme. Without the key the
  // same panel would carry on in the new mode and the tried theme would stay on. Within one mode
  // the key stays the same, so choosing another tile just passes a new id.
  return (
    <div className="max-w-3xl">
      <ThemeSection
        appearance={appearance}
        look={look}
        onPreview={() => setPreview({ mode: 'theme', id: look.colorTheme || 'default_dark' })}
        onNavigateSection={onNavigateSection}
      />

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

      <MessagesSection appearance={appearance} onNavigateSection={onNavigateSection} />

      <SettingsSection id="appearance-chat-box" title={t('Chat Box')}>
        <SwitchRows settings={appearance} rows={chatBox} />
        <SettingsGroup isKept>
          <SwitchRows settings={appearance} rows={typing} />
        </SettingsGroup>
      </SettingsSection>

      <SettingsSection id="appearance-search" title={t('Search')}>
        <SettingsGroup title={t('By default, searching in DMs...')} isKept>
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

      <StreamerModeSection appearance={appearance} />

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
