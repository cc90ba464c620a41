/*
 * Offers the three parts of a colony tag for editing: its name, its badge and its colour. The
 * fields hold no copy of the tag; each shows the one it is given and reports a partial change with
 * its own key, which the owner merges. Because of that, the glyph beside the name and those in the
 * colour grid follow the other choices at once.
 */
import { Pipette } from 'lucide-react'
import { useId, useState } from 'react'
import type { ColonyTag } from '@/core/records'
import { Button } from '@/ui/Button'
import { Input } from '@/ui/Input'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { useTranslation } from '../texts'
import { TagGlyph } from './TagGlyph'
import { tagBadgeIcons } from './tagBadgeIcons'
import { isSameColor, tagColors } from './tagColors'
import { cleanTagName } from './tagFields'

type ChoiceProps = { tag: ColonyTag; onChange(change: Partial<ColonyTag>): void }

const grid = 'grid grid-cols-5 gap-2 sm:max-w-md'
/**
 * Shared by buttons and by the label around the colour input. A label cannot be disabled itself,
 * so the has-disabled variants dim it when its input is. The relative position holds that input,
 * which is laid over the whole cell.
 */
const cell =
  'relative grid h-11 place-items-center rounded-lg border border-line transition-colors hover:bg-hover aria-pressed:border-link aria-pressed:bg-tint disabled:pointer-events-none disabled:opacity-50 has-disabled:pointer-events-none has-disabled:opacity-50'
const resting = '#94a3b8'
/**
 * Two full rows of the five-column grid. The whole list of 20 badges fills four.
 */
const firstBadges = 10

export function TagNameField({ tag, onChange }: ChoiceProps) {
  const { t } = useTranslation()
  // Ties the label, which is passed in as the group's title, to the input further down.
  const id = useId()
  // The name is cleaned on each change, so the draft receives no other characters from here:
  // "ab-12x" loses the hyphen, is cut to "ab12" and arrives as "AB12".
  return (
    <SettingsGroup title={<label htmlFor={id}>{t('Nama Colony Tag')}</label>} hint={t('Maksimal 4 karakter huruf & angka.')}>
      <div className="relative w-40">
        <TagGlyph badge={tag.badge} color={tag.color} className="absolute inset-y-0 left-3 my-auto size-4.5" />
        <Input
          id={id}
          placeholder="TAG"
          autoComplete="off"
          spellCheck={false}
          value={tag.name}
          onChange={({ target }) => onChange({ name: cleanTagName(target.value) })}
          className="pl-9.5 font-bold tracking-wide"
        />
      </div>
    </SettingsGroup>
  )
}

export function BadgeChoice({ tag, onChange }: ChoiceProps) {
  const { t } = useTranslation()
  // When true, slice gets undefined as its end and returns the whole list.
  const [showsAll, setShowsAll] = useState(false)
  return (
    <SettingsGroup title={t('Pilih Ikon Lencana')} hint={t('Pilih simbol visual yang mewakili identitas komunitas Anda.')}>
      <div className={grid}>
        {tagBadgeIcons.slice(0, showsAll ? undefined : firstBadges).map(({ id, name }) => (
          <button
            key={id}
            type="button"
            title={t(name)}
            aria-label={t(name)}
            aria-pressed={id === tag.badge}
            onClick={() => onChange({ badge: id })}
            className={cell}
          >
            <TagGlyph badge={id} color={id === tag.badge ? tag.color : resting} className="size-5" />
          </button>
        ))}
      </div>
      <Button type="button" variant="link" size="sm" className="mt-1 px-0" onClick={() => setShowsAll(!showsAll)}>
        {t(showsAll ? 'Tampilkan lebih sedikit' : 'Tampilkan semua lencana')}
      </Button>
    </SettingsGroup>
  )
}

export function ColorChoice({ tag, onChange }: ChoiceProps) {
  const { t } = useTranslation()
  // True when no palette entry matches, whatever the case of the letters: "#EC4899" still counts
  // as pink, while "#123456" marks the custom cell and colours its pipette.
  const isCustom = !tagColors.some(({ hex }) => isSameColor(hex, tag.color))
  // The 14 palette colours and the custom cell make three full rows of five. The native colour
  // input lies transparent over its cell, so a click opens the browser's own picker. It can still
  // take the focus, which is why the label draws the outline for it.
  return (
    <SettingsGroup title={t('Pilih Warna Lencana & Tag')}>
      <div className={grid}>
        {tagColors.map(({ id, hex, name }) => (
          <button
            key={id}
            type="button"
            title={t(name)}
            aria-label={t(name)}
            aria-pressed={isSameColor(hex, tag.color)}
            onClick={() => onChange({ color: hex })}
            className={cell}
          >
            <TagGlyph badge={tag.badge} color={hex} className="size-5" />
          </button>
        ))}
        <label
          title={t('Pilih Warna Kustom')}
          className={mergeClassNames(
            cell,
            'cursor-pointer border-dashed border-edge outline-focus has-focus-visible:outline-2',
            isCustom && 'border-solid border-link bg-tint',
          )}
        >
          <Pipette aria-hidden className="size-4.5" style={isCustom ? { color: tag.color } : undefined} strokeWidth={1.75} />
          <input
            type="color"
            aria-label={t('Pilih Warna Kustom')}
            value={tag.color}
            onChange={({ target }) => onChange({ color: target.value })}
            className="absolute inset-0 size-full cursor-pointer opacity-0"
          />
        </label>
      </div>
    </SettingsGroup>
  )
}
