/*
 * Draws the signed-in person as one button that opens the profile editor, or nothing when nobody
 * is signed in.
 */
import { useWhereabouts } from '@/core/whereabouts'
import { useProfiles } from '@/profiles/useProfiles'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { useTranslation } from './texts'

/** Who is signed in, and the way to how others see them. */
export function OwnCard() {
  const { t } = useTranslation()
  const { currentUser } = useWhereabouts()
  const { openProfileEditor } = useProfiles()
  // Has to stay below the hooks: React needs the same hooks in the same order at each render,
  // signed in or not.
  if (!currentUser) return null
  return (
    <button
      type="button"
      className="flex w-full items-center gap-3 rounded-lg px-1.5 py-1 text-left transition-colors hover:bg-hover active:bg-press"
      onClick={openProfileEditor}
    >
      <UserAvatar name={currentUser.name} imageUrl={currentUser.imageUrl} size={36} />
      <span className="min-w-0">
        <span className="block truncate text-sm font-semibold">{currentUser.name}</span>
        <span className="block text-xs text-link">{t('Ubah Profil')}</span>
      </span>
    </button>
  )
}
