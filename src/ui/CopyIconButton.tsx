/*
 * Copies a text from an icon button, with `useCopied` holding the outcome. Success changes only
 * the icon and its colour; a refusal also replaces the label, so that the reason can be read. An
 * empty text disables the button.
 */
import { Check, Copy, X } from 'lucide-react'
import type { ComponentProps } from 'react'
import { IconButton } from './IconButton'
import { useTranslation } from './texts'
import { useCopied } from './useCopied'

type CopyIconButtonProps = Omit<ComponentProps<typeof IconButton>, 'icon' | 'iconClassName' | 'onClick'> & { text: string }

export function CopyIconButton({ text, label, ...props }: CopyIconButtonProps) {
  const { t } = useTranslation()
  const { isCopied, isRefused, copy } = useCopied()
  return (
    <IconButton
      icon={isCopied ? Check : isRefused ? X : Copy}
      iconClassName={isCopied ? 'text-ok-text' : isRefused ? 'text-danger-text' : undefined}
      label={isRefused ? t('Browser menolak menyalin.') : label}
      disabled={!text}
      onClick={() => copy(text)}
      {...props}
    />
  )
}
