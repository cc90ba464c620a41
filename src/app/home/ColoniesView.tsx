import { ColoniesPage } from '@/colonies/page/ColoniesPage'
import { announce } from '@/core/windowEvents'
import type { MainContentProps } from '../layout/regions/MainContentProps'

export default function ColoniesView({ colonies, requireAuth, onOpenSidebar, showColoniesInRail, t }: MainContentProps) {
  const openColony = (id: string) => {
    showColoniesInRail()
    announce('quorvane_switch_colony', id)
  }
  const createColony = () =>
    requireAuth(
      () => announce('quorvane_open_create_colony'),
      t('Buat Colony Komunitas'),
      t('Masuk ke Quorvane untuk membuat colony komunitas Anda sendiri.'),
    )
  return (
    <ColoniesPage
      colonies={colonies}
      onSelectColony={openColony}
      onOpenCreateColony={createColony}
      onOpenSidebar={onOpenSidebar}
      requireAuth={requireAuth}
    />
  )
}
