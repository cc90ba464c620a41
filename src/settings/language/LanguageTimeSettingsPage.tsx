/*
 * Offers the display language and the clock format as two groups of choices, both built the same
 * way. Each group takes its current value from a hook and hands the matching setter straight to
 * the rows, so a pick takes effect through that setter with no save step on this page.
 */
import { setTimeFormat, useTimeFormat } from '@/core/timeFormat'
import { ChoiceRows } from '@/ui/settings-shell/ChoiceRows'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { useTranslation } from './texts'

/** Each in its own words, whatever is being read. */
const languages = [
  { value: 'id', title: '🇮🇩 Bahasa Indonesia' },
  { value: 'en', title: '🇺🇸 English' },
]

/** Both belong to this device. */
export default function LanguageTimeSettingsPage() {
  // The picked locale comes from the same hook as t, so the marked row and the wording around it
  // have one source. The two format examples are fixed texts for one and the same time: 13:33 less
  // 12 hours is 1:33 PM.
  const { t, locale, setLocale } = useTranslation()
  const timeFormat = useTimeFormat()
  return (
    <div className="max-w-3xl">
      <SettingsSection title={t('Select a Language')} hint={t('Pilih bahasa yang Anda inginkan untuk tampilan Quorvane.')}>
        <ChoiceRows label={t('Select a Language')} options={languages} value={locale} onChange={setLocale} />
      </SettingsSection>
      <SettingsSection title={t('Time format')}>
        <ChoiceRows
          label={t('Time format')}
          options={[
            { value: 'auto', title: t('Auto'), hint: t('Matches your selected language locale settings') },
            { value: '12h', title: t('12-hour'), hint: t('Example: 1:33 PM') },
            { value: '24h', title: t('24-hour'), hint: t('Example: 13:33') },
          ]}
          value={timeFormat}
          onChange={setTimeFormat}
        />
      </SettingsSection>
    </div>
  )
}
