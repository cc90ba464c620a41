import { lostWords } from '@/core/drafts'
import { KeptWords } from '@/ui/KeptWords'
import { useTranslation } from './texts'

/**
 * What was begun in places that are gone. It stands in one place: below the open channel's text box, or what stands for it, and above
 * a forum.
 */
export function LostWords() {
  const { t } = useTranslation()
  return <KeptWords title={t('Teks dari tempat yang sudah tidak ada')} words={lostWords()} />
}
