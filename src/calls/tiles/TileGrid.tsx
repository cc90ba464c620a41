/*
 * Arranges everybody in a call: in a column on a phone, elsewhere in a centred grid of equal
 * tiles. A person who is alone gets a card as second tile. The grid passes its columns and rows to
 * the stylesheet, which works out the largest tile that fits.
 */
import type { CSSProperties } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useDeviceMode } from '@/ui/useDeviceMode'
import { AloneCard } from './AloneCard'
import { CallTile } from './CallTile'
import type { CallPerson } from './useCallPeople'

type TileGridProps = {
  people: CallPerson[]
  /** The service has said who is there. */
  knowsOthers: boolean
  onInvite(): void
  onOpenActivities?(): void
}

/** As large as the room allows: every tile is 16:9, and the last row stands in the middle. */
const tile =
  '@container-size/tile aspect-video w-[max(10rem,min((100cqw-(var(--columns)-1)*12px)/var(--columns),((100cqh-(var(--rows)-1)*12px)/var(--rows))*16/9))]'

export function TileGrid({ people, knowsOthers, onInvite, onOpenActivities }: TileGridProps) {
  const { isMobile } = useDeviceMode()
  // Counts tiles, not persons: somebody in the call with two devices has two entries and gets no
  // card.
  const isAlone = people.length === 1
  const count = people.length + (isAlone ? 1 : 0)
  const columns = people.length > 4 ? 3 : 2
  // Until the others are known the card is invisible but keeps its room, so the own tile doesn't
  // jump when it appears.
  const alone = isAlone && (
    <AloneCard
      className={mergeClassNames(isMobile ? 'flex-2' : `min-h-0 ${tile}`, !knowsOthers && 'invisible')}
      onInvite={onInvite}
      onOpenActivities={onOpenActivities}
    />
  )
  if (isMobile)
    return (
      <div className="flex min-h-0 flex-1 flex-col gap-2 overflow-y-auto px-3 py-1">
        {people.map((person) => (
          <CallTile
            key={person.key}
            person={person}
            faceSize={56}
            className={person.camera ? 'min-h-40 flex-2 basis-0' : '@container-size/row min-h-20 flex-1 basis-0'}
          />
        ))}
        {alone}
      </div>
    )
  // Five people make 3 columns and 2 rows, one person with the card 2 and 1. In a grid 1012px wide
  // and 600px high, four people get (1012 - 12) / 2 = 500px by width and 294 * 16 / 9 = 522px by
  // height; the smaller, 500px, wins. The 12px are the gap-3.
  const measures = { '--columns': Math.min(columns, count), '--rows': Math.ceil(count / columns) } as CSSProperties
  return (
    <div className="min-h-0 flex-1 px-3 py-1">
      <div
        style={measures}
        className="@container-size flex size-full flex-wrap content-center items-center justify-center gap-3 overflow-y-auto scrollbar-none"
      >
        {people.map((person) => (
          <CallTile key={person.key} person={person} faceSize={96} className={tile} />
        ))}
        {alone}
      </div>
    </div>
  )
}
