import '@/ui/styles/fonts'
import { StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { moveOldUnsent } from '@/core/outbox/moveOldUnsent'
import { refreshCredentials } from '@/core/socket/socket'
import { readItem } from '@/core/storage'
import { whenIdle } from '@/core/whenIdle'
import { loadTexts } from '@/ui/translation/defineTexts'
import { untilLoaded } from '@/ui/untilLoaded'
import { App } from './app/App'
import { endSharing } from './app/askAhead'
import { loadAhead } from './app/loadAhead'

const patience = 1_000 // milliseconds

async function start(page: HTMLElement): Promise<void> {
  moveOldUnsent()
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
