/*
 * Two sliders for voice channels, one for the bitrate and one for the number of people. Both
 * report through the form's `change`, so they edit the same draft as the other fields.
 */
import { SliderRow } from '@/ui/settings-shell/SliderRow'
import { useTranslation } from '../texts'
import type { OverviewFields } from './overviewFields'

/**
 * `change` takes a partial, so each slider names only the field it sets.
 */
type VoiceFieldsProps = Pick<OverviewFields, 'bitrate' | 'userLimit'> & { change(changes: Partial<OverviewFields>): void }

export function VoiceFields({ bitrate, userLimit, change }: VoiceFieldsProps) {
  const { t } = useTranslation()
  // The slider counts in kilobits while the field holds bits: 64 becomes 64,000.
  const setBitrate = (kilobits: number) => change({ bitrate: kilobits * 1000 })
  const setUserLimit = (limit: number) => change({ userLimit: limit })
  // The way back divides and rounds, so 96,000 stands at 96. A bitrate that rounds to 0 is shown
  // as 64, below which the slider itself goes down to 8. For the user limit, 0 is a proper value
  // and means unlimited.
  return (
    <div className="space-y-3">
      <SliderRow
        label={t('Bitrate')}
        isKept="loudly"
        min={8}
        max={96}
        step={8}
        marks={[
          { value: 8, label: '8kbps' },
          { value: 96, label: '96kbps' },
        ]}
        value={Math.round(bitrate / 1000) || 64}
        format={(kilobits) => `${kilobits}kbps`}
        onChange={setBitrate}
        onSettle={setBitrate}
      />
      <SliderRow
        label={t('User Limit')}
        hint={t('Membatasi jumlah pengguna yang dapat terhubung ke saluran suara ini secara bersamaan.')}
        min={0}
        max={99}
        marks={[
          { value: 0, label: t('Tidak Terbatas') },
          { value: 99, label: t('{{count}} Pengguna', { count: 99 }) },
        ]}
        value={userLimit}
        format={(count) => (count === 0 ? t('Tidak Terbatas') : t('{{count}} Pengguna', { count }))}
        onChange={setUserLimit}
        onSettle={setUserLimit}
      />
    </div>
  )
}
