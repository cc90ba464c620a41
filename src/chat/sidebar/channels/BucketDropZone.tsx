import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../../texts'
import type { DropArea } from './useChannelDrag'

/** Takes the place of an empty bucket while a channel is dragged: over the colony's head, so that nothing below moves. */
export function BucketDropZone({ isDropTarget, dropArea }: { isDropTarget: boolean; dropArea: DropArea }) {
  const { t } = useTranslation()
  return (
    <div
      className={mergeClassNames(
        'absolute inset-y-1 right-2 left-1 z-10 grid place-items-center rounded-lg border-2 border-dashed bg-sidebar px-2 text-center text-xs text-balance',
        isDropTarget ? 'border-link text-foreground' : 'border-border text-quiet',
      )}
      {...dropArea}
    >
      {t('Lepas di sini untuk pindahkan ke Tanpa Kategori')}
    </div>
  )
}
