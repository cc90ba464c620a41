import { settings } from '@/core/settings'
import type { PlayerInterface } from './EmbeddedPlayer'

const scriptId = 'youtube-iframe-api'
const longestWait = 20_000

const loaded = (): PlayerInterface | undefined => {
  const { YT } = window as { YT?: Partial<PlayerInterface> }
  return YT?.Player && { Player: YT.Player }
}

/** A script that didn't come makes room for the next attempt. */
function addScript(onError: () => void): void {
  const script = document.getElementById(scriptId) ?? document.createElement('script')
  script.addEventListener('error', () => {
    script.remove()
    onError()
  })
  if (script.isConnected) return
  Object.assign(script, { id: scriptId, src: `${settings.videoSite.origin}/iframe_api` })
  document.head.append(script)
}

/** The video site's own script, loaded when a video is first opened. It says by itself when it is ready, but only to one listener. */
export function loadPlayerInterface(): Promise<PlayerInterface> {
  return new Promise((resolve, reject) => {
    const fail = () => {
      clearInterval(timer)
      reject(new Error('The player could not be loaded'))
    }
    const start = performance.now()
    const look = () => {
      const found = loaded()
      if (found) {
        clearInterval(timer)
        resolve(found)
      } else if (performance.now() - start > longestWait) fail()
    }
    const timer = setInterval(look, 50)
    if (!loaded()) {
      if (settings.videoSite.origin) addScript(fail)
      else fail()
    }
  })
}
