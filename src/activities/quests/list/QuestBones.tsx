/*
 * Draws placeholders for the quest page, one wide block above a grid of four cards, hidden from
 * screen readers.
 */
import { Skeleton } from '@/ui/Skeleton'
import { CARD_STYLES } from '@/ui/tokens'

const cards = ['one', 'two', 'three', 'four']

export const QuestBones = () => (
  <div aria-hidden className="space-y-4">
    <Skeleton className="h-56 rounded-xl" />
    <div className={CARD_STYLES.CARD_GRID}>
      {cards.map((card) => (
        <Skeleton key={card} className="h-90 rounded-xl" />
      ))}
    </div>
  </div>
)
