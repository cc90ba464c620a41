/*
 * Fills the user panel with the current user, the way to sign in and a small settings menu. The
 * four preference props are gathered by the rest parameter and travel unchanged through
 * `PreferencesMenu` to `PreferenceChoices`. The menu is handed over as an element even for a
 * signed-in user, so showing it or not is up to `UserPanel`.
 */
import { Settings } from 'lucide-react'
import type { CurrentUser } from '@/core/records'
import { UserPanel } from '@/profiles/panel/UserPanel'
import { DropdownMenu, DropdownMenuContent, DropdownMenuTrigger } from '@/ui/DropdownMenu'
import { IconButton } from '@/ui/IconButton'
import { loadLater } from '@/ui/loadLater'
import { Opening } from '@/ui/Opening'
import { useTranslation } from '../../texts'
import type { PreferenceChoicesProps } from './PreferenceChoices'

/**
 * The code of the choices comes through a dynamic import. The import above takes just their type,
 * which vanishes on compiling; importing a value from there would pull them into this bundle.
 */
const PreferenceChoices = loadLater(async () => (await import('./PreferenceChoices')).PreferenceChoices)

export type UserBottomDockProps = PreferenceChoicesProps & {
  currentUser: CurrentUser | null
  currentUserName: string
  onOpenLoginDialog(): void
}

/** The foot of the left column. */
export const UserBottomDock = ({ currentUser, currentUserName, onOpenLoginDialog, ...preferences }: UserBottomDockProps) => (
  <UserPanel
    currentUser={currentUser}
    currentUserName={currentUserName}
    onOpenLoginDialog={onOpenLoginDialog}
    preferences={<PreferencesMenu {...preferences} />}
  />
)

/** For whoever isn't signed in: they have no settings, but can choose theme and language. */
function PreferencesMenu(preferences: PreferenceChoicesProps) {
  const { t } = useTranslation()
  return (
    <DropdownMenu>
      <DropdownMenuTrigger asChild>
        <IconButton icon={Settings} label={t('Pengaturan')} />
      </DropdownMenuTrigger>
      <DropdownMenuContent side="top" align="end" className="w-56">
        <Opening>
          <PreferenceChoices {...preferences} />
        </Opening>
      </DropdownMenuContent>
    </DropdownMenu>
  )
}
