import { lazy, useEffect, useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import type { Channel, Colony } from '@/core/records'
import { hasItem } from '@/core/storage'
import { DialogPane } from '@/ui/DialogPane'
import { untilLoaded } from '@/ui/untilLoaded'

type ColonyOnboardingProps = { activeColony: Colony; channels: Channel[] }

const ColonyOnboardingDialog = lazy(async () => ({
  default: (await untilLoaded(() => import('./ColonyOnboardingDialog'))).ColonyOnboardingDialog,
}))

const isGreeted = ({ id, role, onboarding }: Colony): boolean =>
  id !== homeColonyId && onboarding?.enabled === true && role !== 'owner' && !hasItem('quorvane_onboarded', id)

/** A new role, or a greeting that was switched on just now, interrupts nobody: the words that come next would press its buttons. */
const isWriting = (): boolean => document.activeElement instanceof HTMLTextAreaElement

/** Greets whoever enters a colony that wants it. Who closes the greeting, or is writing, meets it at the next visit. */
export function ColonyOnboarding({ activeColony, channels }: ColonyOnboardingProps) {
  const { id, role, onboarding } = activeColony
  const visit = [id, role, onboarding?.enabled].join(' ')
  const [greeting, setGreeting] = useState({ visit: '', isOpen: false })
  if (greeting.visit !== visit) setGreeting({ visit, isOpen: isGreeted(activeColony) && !isWriting() })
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
