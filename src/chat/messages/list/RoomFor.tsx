import { rowHeight } from './stretch'

const bone = 'var(--press)'
const line = (from: number, to: number) => `linear-gradient(transparent ${from}px, ${bone} ${from}px ${to}px, transparent ${to}px)`

/** A face, a name and a line of text, where a message has them. */
const bones = {
  backgroundImage: `radial-gradient(circle at 27px 31px, ${bone} 18.5px, transparent 19px), ${line(16, 27)}, ${line(38, 49)}`,
  backgroundPosition: '0 0, 58px 0, 58px 0',
  backgroundSize: `46px ${rowHeight}px, 112px ${rowHeight}px, min(60%, 26rem) ${rowHeight}px`,
  backgroundRepeat: 'repeat-y',
  overflowAnchor: 'none', // it is the rows that a browser has to hold in their place
} as const

/** Takes the place of rows that are not in the page. Whoever flies past faster than they can come sees bones, not a void. */
export const RoomFor = ({ rows }: { rows: number }) => <div aria-hidden style={{ ...bones, height: rows * rowHeight }} />
