/*
 * Shows the message button and menu of the card as a preview. Pressing the message button sends
 * nothing: it reveals a note on what the button does for others.
 */
import { useState } from 'react'
import { Button } from '@/ui/Button'
import { useTranslation } from '../editor/texts'
import { CardMenu } from './CardMenu'

/** What others can press on the card. */
export function PreviewActions({ userId, onShare }: { userId: string; onShare(): void }) {
  const { t } = useTranslation()
  // Nothing sets this back, so the note stays until the component unmounts, and further presses
  // change nothing.
  const [isPressed, setIsPressed] = useState(false)
  return (
    <div className="space-y-1.5">
      <div className="flex gap-2">
        <Button type="button" variant="secondary" size="sm" className="flex-1 bg-press hover:bg-hover" onClick={() => setIsPressed(true)}>
          {t('Pesan ke orang ini')}
        </Button>
        <CardMenu userId={userId} onShare={onShare} />
      </div>
      {isPressed && (
        <p role="status" className="text-xs text-soft">
          {t('Pratinjau profil: Tombol ini memungkinkan pengguna lain mengirim pesan langsung ke akun Anda.')}
        </p>
      )}
    </div>
  )
}
