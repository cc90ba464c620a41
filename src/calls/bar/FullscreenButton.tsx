/*
 * Draws the button that puts the whole page into full screen and takes it out again, asking the
 * document at each press which of the two is due.
 */
import { Maximize } from 'lucide-react'
import { useTranslation } from '../texts'
import { BarButton } from './BarButton'
import { callBarClasses } from './callBarClasses'

/** A browser that refuses gives no reason worth telling. */
function toggleDocumentFullscreen(): void {
  // Where the browser lacks requestFullscreen, change is undefined and the press does nothing; a
  // refused request would otherwise surface as an unhandled rejection.
  const change = document.fullscreenElement ? document.exitFullscreen() : document.documentElement.requestFullscreen?.()
  void change?.catch(() => undefined)
}

export function FullscreenButton() {
  const { t } = useTranslation()
  return <BarButton icon={Maximize} label={t('Layar Penuh')} className={callBarClasses.SIDE_BUTTON} onClick={toggleDocumentFullscreen} />
}
