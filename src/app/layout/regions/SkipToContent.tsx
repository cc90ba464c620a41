import { Button } from '@/ui/Button'
import { useTranslation } from '../../texts'

/** Takes the focus only this once: a click into the main area should not move it there. */
function focusContent() {
  const main = document.querySelector('main')
  if (!main) return
  main.tabIndex = -1
  main.focus()
  main.addEventListener('blur', () => main.removeAttribute('tabindex'), { once: true })
}

/** The first stop of the Tab key, seen only there: dozens of buttons stand between it and the open conversation. */
export function SkipToContent() {
  const { t } = useTranslation()
  return (
    <Button type="button" size="sm" className="absolute top-1 left-1 z-50 not-focus:sr-only" onClick={focusContent}>
      {t('Langsung ke isi')}
    </Button>
  )
}
