import { useEffect, useState } from 'react'
import { query, replaceAddress } from '@/core/address'
import { startOutbox } from '@/core/outbox/startOutbox'
import { OwnRightsContext } from '@/core/ownRights'
import { type AuthSession, useAuthSession } from '@/core/session/useAuthSession'
import { WhereaboutsContext } from '@/core/whereabouts'
import { loadSoon } from '@/ui/loadSoon'
import { readPlace } from './address'
import { useAppController } from './controller/useAppController'
import { FeatureProviders } from './FeatureProviders'
import { pathOfHomeView } from './homeViews'
import { MainLayout } from './layout/MainLayout'
import { useTranslation } from './texts'

const loadSignIn = loadSoon(() => import('@/core/session/signIn'))

/** The element of every application route: moving between them keeps it, and all state with it. */
export function MainScreen() {
  useEffect(startOutbox, [])
  const { t } = useTranslation()
  const [people, setPeople] = useState(0)
  // Whatever one person had open, or half filled in, goes with them. Only an invite is meant for whoever comes.
  const beginAnew = () => {
    if (!query().has('invite')) replaceAddress(pathOfHomeView(readPlace().homeView ?? 'ai'), '')
    setPeople((count) => count + 1)
  }
  const session = useAuthSession({ t, loadSignIn, onResetAppState: beginAnew })
  return <PersonalScreen key={people} session={session} />
}

function PersonalScreen({ session }: { session: AuthSession }) {
  const { ownRights, whereabouts, layout } = useAppController(session)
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
