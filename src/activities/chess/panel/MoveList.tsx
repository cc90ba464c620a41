/*
 * Lays a flat list of half-moves out in numbered rows of two, inside a scrolling list that is
 * given the number of moves to follow.
 */
import { ScrollingText } from '@/ui/lists/ScrollingText'
import { useTranslation } from '../texts'

/** In full moves: White's, then Black's. */
export function MoveList({ moves, className }: { moves: string[]; className?: string }) {
  const { t } = useTranslation()
  // The index of White's move in each row. Five moves give ceil(5 / 2) = 3 rows starting at 0, 2
  // and 4; the last is numbered 4 / 2 + 1 = 3, and its second cell stays empty because moves[5] is
  // undefined.
  const turns = Array.from({ length: Math.ceil(moves.length / 2) }, (_, index) => index * 2)
  return (
    <ScrollingText label={t('Riwayat Langkah')} followed={moves.length} className={className}>
      {moves.length === 0 && <p className="px-2 py-1.5 text-sm text-quiet">{t('Belum ada langkah...')}</p>}
      <ol>
        {turns.map((first) => (
          <li key={first} className="grid h-7.5 grid-cols-[2.25rem_1fr_1fr] items-center rounded-md px-2 text-sm even:bg-hover">
            <span className="text-xs text-quiet tabular-nums">{first / 2 + 1}.</span>
            <span>{moves[first]}</span>
            <span>{moves[first + 1]}</span>
          </li>
        ))}
      </ol>
    </ScrollingText>
  )
}
