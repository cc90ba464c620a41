import { Button } from '@/ui/Button'
import { focusPlace } from '@/ui/focusPlace'
import { useTranslation } from '../../texts'

function focusContent() {
  const main = document.querySelector('main')
  if (main) focusPlace(main)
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
