/*
 * Offers the colony's default notification level as a group of radio buttons, keeping no state of
 * its own: the parent passes the chosen level in and receives the new one through onChange.
 */
import type { KnownText } from '@/core/KnownText'
import type { EngagementSettings } from '@/core/records'
import { Radio } from '@/ui/Radio'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { useTranslation } from '../texts'

/**
 * Taken from the record's type, so a level that is renamed or removed there fails to compile in
 * the list below. One that is added there does not, and has to be listed by hand.
 */
type Level = EngagementSettings['defaultNotifications']
type NotificationChoiceProps = { value: Level; onChange(level: Level): void }

/**
 * The order here is the order on the page. A level without a hint, such as 'all', gets its label
 * alone.
 */
const levels: { level: Level; label: KnownText; hint?: KnownText }[] = [
  { level: 'all', label: 'All Messages' },
  {
    level: 'mentions',
    label: 'Only @mentions',
    hint: 'Untuk colony komunitas, sebaiknya pilih hanya @sebutan.',
  },
]

export function NotificationChoice({ value, onChange }: NotificationChoiceProps) {
  const { t } = useTranslation()
  // The radios share one name, which makes them a single group for the keyboard, and the label
  // around each makes its text and hint clickable too.
  return (
    <SettingsGroup
      title={t('Default Notification Settings')}
      hint={t(
        'This will determine whether members who have not explicitly set their notification settings receive a notification for every message sent in this colony or not.',
      )}
    >
      <div role="radiogroup" aria-label={t('Default Notification Settings')}>
        {levels.map(({ level, label, hint }) => (
          <label key={level} className="flex cursor-pointer items-start gap-2.5 rounded-lg py-2">
            <Radio name="default-notifications" checked={level === value} onChange={() => onChange(level)} className="mt-px" />
            <span className="text-sm">
              {t(label)}
              {hint && <span className="block text-xs/4.5 text-quiet">{t(hint)}</span>}
            </span>
          </label>
        ))}
      </div>
    </SettingsGroup>
  )
}
