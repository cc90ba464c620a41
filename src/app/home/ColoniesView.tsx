/*
 * Shows the colonies page and turns a selection into a switch of colony, announced as a window
 * event.
 */
import { ColoniesPage } from '@/colonies/page/ColoniesPage'
import { announce } from '@/core/windowEvents'
import { beginColony } from '../beginColony'
import type { MainContentProps } from '../layout/regions/MainContentProps'
import { useTranslation } from '../texts'

export default function ColoniesView({ colonies, currentUser, requireAuth, onOpenSidebar, showColoniesInRail }: MainContentProps) {
  const { t } = useTranslation()
  // The rail is asked to show colonies before the switch is announced, so the chosen colony is not
  // opened behind a rail that shows something else.
  const openColony = (id: string) => {
    showColoniesInRail()
    announce('quorvane_switch_colony', id)
  }
  return (
    <ColoniesPage
      colonies={colonies}
      isSignedIn={currentUser !== null}
      onSelectColony={openColony}
      onOpenCreateColony={() => beginColony(requireAuth, t)}
      onOpenSidebar={onOpenSidebar}
      requireAuth={requireAuth}
    />
  )
}
