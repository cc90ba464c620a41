/*
 * Shows a text through the given mask, with a button that switches between masked and full, or a
 * note when there is no text.
 */
import { useState } from 'react'
import { Button } from '@/ui/Button'
import { useTranslation } from './texts'

/** Something that not everybody in the room should read. */
export function Revealable({ text, mask }: { text: string; mask(text: string): string }) {
  const { t } = useTranslation()
  const [isRevealed, setIsRevealed] = useState(false)
  // Must stay below the hooks, since React needs them in the same order on each render.
  if (!text) return <span className="font-normal text-quiet">{t('Belum ditambahkan')}</span>
  return (
    <>
      <span>{isRevealed ? text : mask(text)}</span>{' '}
      <Button variant="link" size="xs" className="px-1" onClick={() => setIsRevealed(!isRevealed)}>
        {t(isRevealed ? 'Hide' : 'Reveal')}
      </Button>
    </>
  )
}
