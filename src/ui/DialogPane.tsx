import { type ReactNode, Suspense } from 'react'
import { DialogBones } from './DialogBones'
import { loadLater } from './loadLater'
import { Pane } from './page/Pane'
import { useWanted } from './useWanted'

const DialogFailure = loadLater(async () => (await import('./DialogFailure')).DialogFailure)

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
      renderFailure={(retry) => <Suspense>{isOpen && <DialogFailure onRetry={retry} onClose={onClose} />}</Suspense>}
    >
      {isWanted && children}
    </Pane>
  )
}
