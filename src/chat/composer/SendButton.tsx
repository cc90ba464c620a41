/*
 * Draws the button that sends the text, and tells in its hint when the text is too long.
 */
import { SendHorizontal } from 'lucide-react'
import { Button } from '@/ui/Button'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from './texts'

/**
 * Both flags disable the button, but isTooLong also changes its hint and colours.
 */
type SendButtonProps = { isOff: boolean; isTooLong: boolean; onClick(): void }

export function SendButton({ isOff, isTooLong, onClick }: SendButtonProps) {
  const { t } = useTranslation()
  // Serves as title and aria-label, since the icon is hidden from screen readers.
  const hint = isTooLong ? t('Pesan melebihi batas karakter') : t('Kirim Pesan (Enter)')
  return (
    <Button
      type="button"
      title={hint}
      aria-label={hint}
      disabled={isOff || isTooLong}
      onClick={onClick}
      className={mergeClassNames('ml-1 size-9 p-0 lg:size-8', isTooLong && 'bg-press text-quiet')}
    >
      <SendHorizontal aria-hidden className="size-4.25" strokeWidth={2} />
    </Button>
  )
}
