import { lazy, useEffect, useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import type { Channel, Colony } from '@/core/records'
import { hasItem } from '@/core/storage'
import { DialogPane } from '@/ui/DialogPane'
import { isTyping } from '@/ui/isTyping'
import { untilLoaded } from '@/ui/untilLoaded'

type ColonyOnboardingProps = { activeColony: Colony; channels: Channel[] }

const ColonyOnboardingDialog = lazy(async () => ({
  default: (await untilLoaded(() => import('./ColonyOnboardingDialog'))).ColonyOnboardingDialog,
}))

const isGreeted = ({ id, role, onboarding }: Colony): boolean =>
  id !== homeColonyId && onboarding?.enabled === true && role !== 'owner' && !hasItem('quorvane_onboarded', id)

/**
 * Greets whoever enters a colony that wants it. Who closes the greeting meets it again at the next visit, and so does who is
 * typing when they get another role, or when it is switched on: their next words would press its buttons.
 */
export function ColonyOnboarding({ activeColony, channels }: ColonyOnboardingProps) {
  const { id, role, onboarding } = activeColony
  const visit = [id, role, onboarding?.enabled].join(' ')
  const [greeting, setGreeting] = useState({ visit: '', isOpen: false })
  if (greeting.visit !== visit) {
    const { activeElement } = document
    const isArrival = !greeting.visit.startsWith(`${id} `) && activeElement?.closest('[role="dialog"]') != null // with the code of an invite
    setGreeting({ visit, isOpen: isGreeted(activeColony) && (isArrival || !isTyping(activeElement)) })
  }
  const close = () => setGreeting({ visit, isOpen: false })
  useEffect(() => {
    const follow = () => {
      if (hasItem('quorvane_onboarded', id)) setGreeting((latest) => ({ ...latest, isOpen: false })) // answered in another tab
    }
    window.addEventListener('storage', follow)
    return () => window.removeEventListener('storage', follow)
  }, [id])

  return (
    <DialogPane isOpen={greeting.isOpen} onClose={close}>
      <ColonyOnboardingDialog
        isOpen={greeting.isOpen}
        onClose={close}
        activeColony={activeColony}
        channels={channels.filter(({ colonyId }) => colonyId === id)}
      />
    </DialogPane>
  )
}
