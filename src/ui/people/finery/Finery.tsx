import { Suspense } from 'react'
import { loadLater } from '../../loadLater'

const FineryDrawing = loadLater(async () => (await import('./FineryDrawing')).FineryDrawing)

/** The drawings come with the first of them that somebody wears. */
export const Finery = ({ name }: { name: string }) => (
  <Suspense>
    <FineryDrawing name={name} />
  </Suspense>
)
