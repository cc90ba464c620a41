import '@/ui/styles/index.css'
import { StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { refreshCredentials } from '@/core/socket/socket'
import { readItem } from '@/core/storage'
import { loadTexts } from '@/ui/translation/defineTexts'
import { untilLoaded } from '@/ui/untilLoaded'
import { App } from './app/App'
import { loadAhead } from './app/loadAhead'

async function start(page: HTMLElement): Promise<void> {
  refreshCredentials() // the connection comes while the page is still being drawn
  loadAhead()
  await untilLoaded(() => loadTexts(readItem('quorvane_locale') ?? 'id'))
  createRoot(page).render(
    <StrictMode>
      <App />
    </StrictMode>,
  )
}

const page = document.getElementById('root')
if (page) void start(page)
