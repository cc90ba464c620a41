import { lastUserId } from './session/storedSession'

const ownerKey = (key: string): string => `${key}_of`

/**
 * What is being written in this tab, and in no other. A reload takes no words along, whoever asked for it: a sign-in, or a newer
 * version of the page. A browser may also open the tab again when somebody else has signed in: they get none of it.
 */
export function readTabText(key: string): string {
  try {
    const owner = sessionStorage.getItem(ownerKey(key))
    return owner && owner !== lastUserId() ? '' : (sessionStorage.getItem(key) ?? '')
  } catch {
    return '' // Storage is forbidden here: the text begins anew.
  }
}

export function writeTabText(key: string, text: string): void {
  try {
    sessionStorage.setItem(ownerKey(key), lastUserId())
    sessionStorage.setItem(key, text)
  } catch {
    // Forbidden, or full.
  }
}

/** Whether there are any words of whoever is here. */
export const isWriting = (): boolean =>
  Object.keys(sessionStorage).some((key) => key.endsWith(ownerKey('')) && readTabText(key.slice(0, -3)) !== '')

/** Another tab may have changed who is here: it can't reach what was being written in this one. */
export function forgetTabTexts(): void {
  try {
    sessionStorage.clear()
  } catch {
    // Forbidden: there is nothing.
  }
}
