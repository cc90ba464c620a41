import { Check, Languages, Palette, Settings } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import type { CurrentUser } from '@/core/records'
import { UserPanel } from '@/profiles/panel/UserPanel'
import {
  DropdownMenu,
  DropdownMenuContent,
  DropdownMenuItem,
  DropdownMenuLabel,
  DropdownMenuSub,
  DropdownMenuSubContent,
  DropdownMenuSubTrigger,
  DropdownMenuTrigger,
} from '@/ui/DropdownMenu'
import { IconButton } from '@/ui/IconButton'
import { useDeviceMode } from '@/ui/useDeviceMode'
import { useTranslation } from '../../texts'

export type UserBottomDockProps = {
  currentUser: CurrentUser | null
  currentUserName: string
  theme: string
  setTheme(name: string): void
  locale: string
  setLocale(name: string): void
  onOpenLoginDialog(): void
}

const themes = { dark: 'Gelap', midnight: 'Tengah malam', light: 'Terang', system: 'Ikuti perangkat' } as const
const languages = { id: 'Bahasa Indonesia', en: 'English' } as const

/** The foot of the left column. */
export const UserBottomDock = ({ currentUser, currentUserName, onOpenLoginDialog, ...preferences }: UserBottomDockProps) => (
  <UserPanel
    currentUser={currentUser}
    currentUserName={currentUserName}
    onOpenLoginDialog={onOpenLoginDialog}
    preferences={<PreferencesMenu {...preferences} />}
  />
)

type PreferencesProps = Pick<UserBottomDockProps, 'theme' | 'setTheme' | 'locale' | 'setLocale'>

/** For whoever isn't signed in: they have no settings, but can choose theme and language. */
function PreferencesMenu(preferences: PreferencesProps) {
  const { t } = useTranslation()
  return (
    <DropdownMenu>
      <DropdownMenuTrigger asChild>
        <IconButton icon={Settings} label={t('Pengaturan')} />
      </DropdownMenuTrigger>
      <DropdownMenuContent side="top" align="end" className="w-56">
        <Choice icon={Palette} label={t('Tema')} options={themes} value={preferences.theme} onChoose={preferences.setTheme} />
        <Choice icon={Languages} label={t('Bahasa')} options={languages} value={preferences.locale} onChoose={preferences.setLocale} />
      </DropdownMenuContent>
    </DropdownMenu>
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
  const choices = Object.entries(options).map(([id, name]) => (
    <DropdownMenuItem key={id} role="menuitemradio" aria-checked={id === value} onSelect={() => onChoose(id)}>
      <span className="min-w-36 flex-1">{t(name)}</span>
      {id === value && <Check aria-hidden />}
    </DropdownMenuItem>
  ))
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
