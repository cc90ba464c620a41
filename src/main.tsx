import '@/ui/styles/fonts'
import { StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { refreshCredentials } from '@/core/socket/socket'
import { readItem } from '@/core/storage'
import { whenIdle } from '@/core/whenIdle'
import { loadTexts } from '@/ui/translation/defineTexts'
import { untilLoaded } from '@/ui/untilLoaded'
import { App } from './app/App'
import { endSharing } from './app/askAhead'
import { loadAhead } from './app/loadAhead'

const patience = 1_000 // milliseconds

/** Earlier versions kept what waits in other places. */
function holdsOldUnsent(): boolean {
  const isOld = ([key, text]: [string, string]) =>
    /^quorvane_(ai_(unsent|set)_|unsent_[a-z_]+$)/.test(key) || (/^quorvane_thread(s|_msgs)_/.test(key) && text.includes('"delivery":"'))
  try {
    return Object.entries(localStorage).some(isOld)
  } catch {
    return false // a storage that this browser forbids holds nothing
  }
}

async function start(page: HTMLElement): Promise<void> {
  if (holdsOldUnsent()) await untilLoaded(async () => (await import('@/core/outbox/moveOldUnsent')).moveOldUnsent())
  const view = Promise.race([loadAhead(), new Promise((done) => setTimeout(done, patience))]) // on a slow line the frame comes first
  await Promise.all([view, untilLoaded(() => loadTexts(readItem('quorvane_locale') ?? 'id'))])
  refreshCredentials() // not earlier: what the service tells a new connection, the page must be there to hear
  createRoot(page).render(
    <StrictMode>
      <App />
    </StrictMode>,
  )
  whenIdle(endSharing)
  whenIdle(() => void untilLoaded(() => import('@/ui/lateListeners'), 0))
}

const page = document.getElementById('root')
if (page) void start(page)
