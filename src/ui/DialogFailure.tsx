/*
 * Shows a small dialog with a message and a retry button, and keeps no state of its own. It is
 * open for as long as it is mounted, so onClose has to make the parent take it away.
 */
import { Button } from './Button'
import { Dialog, DialogContent, DialogDescription, DialogFooter, DialogHeader, DialogTitle } from './Dialog'
import { OthersWork } from './page/Pane'
import { useTranslation } from './texts'

/** In place of a dialog that can't be shown. */
export function DialogFailure({ onRetry, onClose }: { onRetry(): void; onClose(): void }) {
  const { t } = useTranslation()
  // As `open` is fixed, Radix can only ask for false here, which is why onClose may ignore the
  // argument.
  return (
    <Dialog open onOpenChange={onClose}>
      <DialogContent size="sm">
        <DialogHeader className="border-b-0 pb-0">
          <DialogTitle>{t('Bagian ini tidak dapat ditampilkan')}</DialogTitle>
          <DialogDescription>
            <OthersWork />
          </DialogDescription>
        </DialogHeader>
        <DialogFooter className="border-t-0 pt-0">
          <Button onClick={onRetry}>{t('Coba lagi')}</Button>
        </DialogFooter>
      </DialogContent>
    </Dialog>
  )
}
