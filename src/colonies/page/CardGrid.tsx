/*
 * Lays out cards in a grid, and offers four skeleton tiles in the same grid as a labelled loading
 * status, so both states share one layout.
 */
import type { ReactNode } from 'react'
import { Skeleton } from '@/ui/Skeleton'
import { CARD_STYLES } from '@/ui/tokens'

export const CardGrid = ({ children }: { children: ReactNode }) => <div className={CARD_STYLES.CARD_GRID}>{children}</div>

export function CardGridBones({ label }: { label: string }) {
  return (
    <div role="status" aria-label={label} className={CARD_STYLES.CARD_GRID}>
      {['a', 'b', 'c', 'd'].map((key) => (
        <Skeleton key={key} className="h-56 rounded-xl" />
      ))}
    </div>
  )
}
