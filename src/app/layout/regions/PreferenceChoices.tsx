/*
 * Turns the two tables below into menu items for theme and language. A click hands the key of the
 * chosen entry to `setTheme` or `setLocale`. Nothing is stored here: the tick moves when the
 * caller passes the new value back. The items come without a menu around them, so they must be
 * rendered inside one.
 */
import { Check, Languages, Palette } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import { DropdownMenuItem, DropdownMenuLabel } from '@/ui/DropdownMenu'
import { DropdownMenuSub, DropdownMenuSubContent, DropdownMenuSubTrigger } from '@/ui/DropdownMenuSub'
import { useDeviceMode } from '@/ui/useDeviceMode'
import { useTranslation } from '../../texts'

/**
 * The keys are what `setTheme` receives and `theme` is compared with; the values are texts for
 * `t`. 'midnight' is thus shown as the translation of 'Tengah malam'.
 */
const themes = { dark: 'Gelap', midnight: 'Tengah malam', light: 'Terang', system: 'Ikuti perangkat' } as const
const languages = { id: 'Bahasa Indonesia', en: 'English' } as const

export type PreferenceChoicesProps = {
  theme: string
  setTheme(name: string): void
  locale: string
  setLocale(name: string): void
}

export function PreferenceChoices({ theme, setTheme, locale, setLocale }: PreferenceChoicesProps) {
  const { t } = useTranslation()
  return (
    <>
      <Choice icon={Palette} label={t('Tema')} options={themes} value={theme} onChoose={setTheme} />
      <Choice icon={Languages} label={t('Bahasa')} options={languages} value={locale} onChoose={setLocale} />
    </>
  )
}

type ChoiceProps = {
  icon: typeof Palette
  label: string
  options: Record<string, KnownText>
  value: string
  onChoose(value: string): void
}

/** A phone has no room for a second menu beside the first: there the choices stand in it. */
function Choice({ icon: Icon, label, options, value, onChoose }: ChoiceProps) {
  const { t } = useTranslation()
  const { isMobile } = useDeviceMode()
  // A value that matches no key leaves the group without a tick. The icon is hidden from screen
  // readers, which learn the choice from `aria-checked`.
  const choices = Object.entries(options).map(([id, name]) => (
    <DropdownMenuItem key={id} role="menuitemradio" aria-checked={id === value} onSelect={() => onChoose(id)}>
      <span className="min-w-36 flex-1">{t(name)}</span>
      {id === value && <Check aria-hidden />}
    </DropdownMenuItem>
  ))
  // Both groups then share one menu, and without the label four themes and two languages would
  // read as one list.
  if (isMobile)
    return (
      <>
        <DropdownMenuLabel className="text-xs text-quiet">{label}</DropdownMenuLabel>
        {choices}
      </>
    )
  return (
    <DropdownMenuSub>
      <DropdownMenuSubTrigger>
        <Icon aria-hidden />
        {label}
      </DropdownMenuSubTrigger>
      <DropdownMenuSubContent>{choices}</DropdownMenuSubContent>
    </DropdownMenuSub>
  )
}
