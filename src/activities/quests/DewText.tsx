import { Fragment } from 'react'

const drop = 'M12 2.5c3.4 4.3 6.5 8 6.5 12a6.5 6.5 0 0 1-13 0c0-4 3.1-7.7 6.5-12Z'

/** The mark of Dew, as large as the letters beside it. */
export const DewDrop = ({ className = '' }: { className?: string }) => (
  <svg viewBox="0 0 24 24" aria-hidden className={`inline size-[1.15em] shrink-0 align-[-0.18em] ${className}`}>
    <path d={drop} fill="#4cc2f7" />
    <path d="M8.4 14.6a3.6 3.6 0 0 0 2.9 3.6" fill="none" stroke="#fff" strokeOpacity={0.8} strokeWidth={1.6} strokeLinecap="round" />
  </svg>
)

/** A text whose 💧 looks the same everywhere: not every device draws it. */
export const DewText = ({ text }: { text: string }) =>
  text.split('💧').map((part, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the parts of one text have no other name
    <Fragment key={index}>
      {index > 0 && <DewDrop />}
      {part && <span>{part}</span>}
    </Fragment>
  ))
