/*
 * Draws the field and the two buttons for changing a title. It holds no state: the field's props,
 * saving and cancelling all come from the editor that the caller passes in.
 */
import { Check, X } from 'lucide-react'
import { IconButton } from '@/ui/IconButton'
import { Input } from '@/ui/Input'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../texts'
import type { useTitleEditor } from './useTitleEditor'

type TitleFormProps = { editor: ReturnType<typeof useTitleEditor>; className?: string }

export function TitleForm({ editor, className }: TitleFormProps) {
  const { t } = useTranslation()
  // The ref callback is a new function on each render, so React calls it again each time, first
  // the old one with null, hence the `?.`. The editor's props are spread last and win over those
  // above them.
  return (
    <div className={mergeClassNames('flex min-w-0 items-center gap-0.5 pointer-coarse:gap-1', className)}>
      <Input
        thin
        // The field stands where the title was pressed: the next key belongs in it.
        ref={(field) => field?.focus()}
        aria-label={t('Judul obrolan...')}
        placeholder={t('Judul obrolan...')}
        className="h-7 flex-1 rounded-md px-2 pointer-coarse:h-9"
        {...editor.field}
      />
      <IconButton icon={Check} label={t('Simpan')} size="icon-xs" className="pointer-coarse:size-10" onClick={editor.save} />
      <IconButton icon={X} label={t('Batal')} size="icon-xs" className="pointer-coarse:size-10" onClick={editor.cancel} />
    </div>
  )
}
