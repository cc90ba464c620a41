import { useEffect } from 'react'
import { startOutbox } from '@/core/outbox/startOutbox'
import { OwnRightsContext } from '@/core/ownRights'
import { WhereaboutsContext } from '@/core/whereabouts'
import { useAppController } from './controller/useAppController'
import { FeatureProviders } from './FeatureProviders'
import { MainLayout } from './layout/MainLayout'

/** The element of every application route: moving between them keeps it, and all state with it. */
export function MainScreen() {
  useEffect(startOutbox, [])
  const { ownRights, whereabouts, layout } = useAppController()
  return (
    <WhereaboutsContext value={whereabouts}>
      <OwnRightsContext value={ownRights}>
        <FeatureProviders>
          <MainLayout {...layout} />
        </FeatureProviders>
      </OwnRightsContext>
    </WhereaboutsContext>
  )
}
