import type { ReactNode } from 'react'
import { Button } from './Button'
import { Dialog, DialogContent, DialogDescription, DialogFooter, DialogHeader, DialogTitle } from './Dialog'
import { DialogBones } from './DialogBones'
import { Pane } from './page/Pane'
import { useTranslation } from './texts'
import { useWanted } from './useWanted'

type Props = { isOpen: boolean; onClose(): void; children: ReactNode }

/**
 * One dialog among others, drawn (and loaded, where it is `lazy`) when it first opens. When it fails it says so; the others open
 * as before, and so does it the next time.
 */
export function DialogPane({ isOpen, onClose, children }: Props) {
  const isWanted = useWanted(isOpen)
  return (
    <Pane
      name={isOpen ? 'open' : 'closed'}
      loading={isOpen && <DialogBones />}
      renderFailure={(retry) => isOpen && <DialogFailure onRetry={retry} onClose={onClose} />}
    >
      {isWanted && children}
    </Pane>
  )
}

function DialogFailure({ onRetry, onClose }: { onRetry(): void; onClose(): void }) {
  const { t } = useTranslation()
  return (
    <Dialog open onOpenChange={onClose}>
      <DialogContent size="sm">
        <DialogHeader>
          <DialogTitle>{t('Bagian ini tidak dapat ditampilkan')}</DialogTitle>
          <DialogDescription>{t('Bagian lain tetap berfungsi.')}</DialogDescription>
        </DialogHeader>
        <DialogFooter>
          <Button onClick={onRetry}>{t('Coba lagi')}</Button>
        </DialogFooter>
      </DialogContent>
    </Dialog>
  )
}
