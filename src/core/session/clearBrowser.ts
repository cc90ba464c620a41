import { storedToken } from '../http'
import { forgetMessages } from '../messageCache'
import { forgetFiles } from '../outbox/unsentFiles'
import { forgetUnsent } from '../outbox/unsentRecords'
import { settings } from '../settings'
import { isKept } from '../storage'

function clearLocalStorage(): void {
  forgetMessages()
  forgetUnsent()
  const kept = Object.keys(localStorage)
    .filter(isKept)
    .map((key) => ({ key, value: localStorage.getItem(key) }))
  localStorage.clear()
  for (const { key, value } of kept) if (value !== null) localStorage.setItem(key, value)
}

/** Key by key: emptying the whole storage is how the tab in which somebody signs out tells the others. */
function removeLeftovers(): void {
  forgetMessages()
  for (const key of Object.keys(localStorage)) if (!isKept(key)) localStorage.removeItem(key)
}

function expireCookies(): void {
  const domains = ['', window.location.hostname, settings.cookieDomain]
  const names = document.cookie.split(';').map((cookie) => cookie.split('=')[0]?.trim())
  for (const name of names.filter(Boolean)) {
    for (const domain of domains) {
      // biome-ignore lint/suspicious/noDocumentCookie: the newer cookie store is missing in some browsers.
      document.cookie = `${name}=; expires=Thu, 01 Jan 1970 00:00:00 GMT; path=/${domain && `; domain=${domain}`}`
    }
  }
}

async function deleteCaches(): Promise<void> {
  for (const name of await caches.keys()) await caches.delete(name)
}

/** Removes all that this browser holds of the person; how it looks and speaks stays. One failing store spares no other. */
export function clearBrowser(clearStorage = clearLocalStorage): void {
  const steps = [clearStorage, () => sessionStorage.clear(), forgetFiles, expireCookies, () => void deleteCaches().catch(() => undefined)]
  for (const step of steps) {
    try {
      step()
    } catch {
      // A store that this browser forbids holds nothing of the person.
    }
  }
}

// Tabs hear of each other a moment late: what this one has stored after another one had signed out goes, too.
if (typeof window !== 'undefined') {
  window.addEventListener('storage', ({ key, storageArea }) => {
    if (key === null && storageArea === localStorage && !storedToken()) clearBrowser(removeLeftovers)
  })
}
