import '@/ui/styles/index.css'
import { StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { refreshCredentials } from '@/core/socket/socket'
import { readItem } from '@/core/storage'
import { loadTranslator } from '@/ui/translation/translate'
import { App } from './app/App'
import { loadAhead } from './app/loadAhead'

async function start(page: HTMLElement): Promise<void> {
  refreshCredentials() // the connection comes while the page is still being drawn
  loadAhead()
  await loadTranslator(readItem('quorvane_locale'))
  createRoot(page).render(
    <StrictMode>
      <App />
    </StrictMode>,
  )
}

const page = document.getElementById('root')
if (page) void start(page)
