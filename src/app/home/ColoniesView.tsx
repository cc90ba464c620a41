import { ColoniesPage } from '@/colonies/page/ColoniesPage'
import { announce } from '@/core/windowEvents'
import { beginColony } from '../beginColony'
import type { MainContentProps } from '../layout/regions/MainContentProps'

export default function ColoniesView({ colonies, requireAuth, onOpenSidebar, showColoniesInRail, t }: MainContentProps) {
  const openColony = (id: string) => {
    showColoniesInRail()
    announce('quorvane_switch_colony', id)
  }
  return (
    <ColoniesPage
      colonies={colonies}
      onSelectColony={openColony}
      onOpenCreateColony={() => beginColony(requireAuth, t)}
      onOpenSidebar={onOpenSidebar}
      requireAuth={requireAuth}
    />
  )
}
