/*
 * Edits the name and colour of a role and shows how a name in that colour looks in a chat. Both
 * values are controlled: a change goes out through onChange and becomes visible once it returns in
 * fields. The style and the two switches are different, as they live only in this component and
 * never reach onChange. They last as long as the tab stays mounted, which OpenRole ensures while
 * somebody looks at its other tabs.
 */
import { Check } from 'lucide-react'
import { useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import { Tag } from '@/ui/Tag'
import { TextField } from '@/ui/TextField'
import { useTranslation } from '../texts'
import { defaultRoleColor, type RoleFields, roleColors } from './roleFields'

/**
 * onChange gets just the field that was touched, such as { name }, so the receiver has to merge it
 * with the rest.
 */
type RoleDisplayTabProps = { fields: RoleFields; isNew?: boolean; onChange(changes: Partial<RoleFields>): void }

const styles: { value: string; label: KnownText }[] = [
  { value: 'solid', label: 'Solid' },
  { value: 'gradient', label: 'Gradient' },
  { value: 'holographic', label: 'Holographic' },
]

/**
 * Puts the cursor in the name of a new role with the whole text selected, so that typing replaces
 * it. As one function outside the component it runs when the field appears, and with null when it
 * goes. Written inline it would be a new ref at each render and select everything again after
 * every keystroke, so the next letter would wipe out the last.
 */
function selectAll(field: HTMLInputElement | null): void {
  field?.focus()
  field?.select()
}

/** How a role looks. */
export function RoleDisplayTab({ fields, isNew, onChange }: RoleDisplayTabProps) {
  const { t } = useTranslation()
  const { name, color } = fields
  // Starts at 'solid', which must be one of the values in styles for a button to appear pressed.
  const [style, setStyle] = useState('solid')
  const [isHoisted, setIsHoisted] = useState(false)
  const [isMentionable, setIsMentionable] = useState(false)
  // Only a visual mark beside the two titles; nothing here stops an empty name from going to
  // onChange.
  const required = <span className="text-danger-text">*</span>

  // The name in the preview mixes 54% of the role's colour with 46% of the foreground colour of
  // the theme, so it follows the theme and isn't the exact shade of the chosen button. It reads
  // color from fields, so it changes together with the pressed preset.
  return (
    <div className="space-y-5">
      <TextField
        ref={isNew ? selectAll : undefined}
        label={
          <>
            {t('Role name')} {required}
          </>
        }
        placeholder={t('new role')}
        maxLength={100}
        value={name}
        onChange={({ target }) => onChange({ name: target.value })}
      />
      <SettingsGroup
        title={
          <>
            {t('Role color')} {required}
          </>
        }
        hint={t('Members use the color of their role.')}
        className="flex flex-wrap gap-1.5"
      >
        {[defaultRoleColor, ...roleColors].map((preset) => {
          // Only the role's colour is put in lower case, so the presets must be written that way
          // themselves: a role with '#AB12CD' matches a preset '#ab12cd', but not the other way
          // round. A colour outside the presets leaves every button unpressed.
          const isChosen = preset === color.toLowerCase()
          // The default colour gets words, as pressing it amounts to taking the colour away. The
          // others are named by their colour value, both in the tooltip and for screen readers.
          const label = preset === defaultRoleColor ? t('Clear / Default') : preset
          return (
            <button
              key={preset}
              type="button"
              title={label}
              aria-label={label}
              aria-pressed={isChosen}
              className="relative grid size-8 touch-target place-items-center rounded-full text-white outline-offset-2 aria-pressed:outline-2 aria-pressed:outline-link"
              style={{ backgroundColor: preset }}
              onClick={() => onChange({ color: preset })}
            >
              {isChosen && <Check aria-hidden className="size-4" strokeWidth={2.5} />}
            </button>
          )
        })}
      </SettingsGroup>
      <SettingsGroup title={t('Role Preview')}>
        <div className="flex items-start gap-3 rounded-xl border border-line px-4 py-3">
          <span aria-hidden className="grid size-9.5 place-items-center rounded-full bg-press text-xl">
            🤖
          </span>
          <div className="min-w-0">
            <p className="flex items-baseline gap-2">
              <strong className="text-base/5 font-semibold" style={{ color: `color-mix(in oklab, ${color} 54%, var(--foreground))` }}>
                Tovik
              </strong>
              <time className="text-xs text-quiet">14:49</time>
            </p>
            <p className="text-base/5.5 text-soft">{t('Beginilah namamu terlihat di obrolan.')}</p>
          </div>
        </div>
      </SettingsGroup>
      <SettingsGroup
        title={
          <span className="flex items-center gap-2">
            {t('Role Style')} <Tag className="bg-tint text-link">{t('NEW')}</Tag>
          </span>
        }
        hint={t('Gaya dan dua tombol ini hanya pratinjau: layanan belum menyimpannya.')}
      >
        <div className="flex flex-wrap gap-2">
          {styles.map(({ value, label }) => (
            <button
              key={value}
              type="button"
              aria-pressed={value === style}
              className="h-9 rounded-lg border border-line px-4 text-sm font-medium transition-colors hover:bg-hover aria-pressed:border-link aria-pressed:bg-tint pointer-coarse:h-11"
              onClick={() => setStyle(value)}
            >
              {t(label)}
            </button>
          ))}
        </div>
        <div className="mt-2">
          <SwitchRow
            label={t('Display role members separately from online members')}
            hint={t('Menampilkan anggota peran ini dalam kategori khusus di daftar anggota.')}
            checked={isHoisted}
            onChange={setIsHoisted}
          />
          <SwitchRow label={t('Allow anyone to @mention this role')} checked={isMentionable} onChange={setIsMentionable} />
        </div>
      </SettingsGroup>
    </div>
  )
}
