import { type ReactNode, useState } from 'react'

type LastingStateProps = {
  isOn: boolean
  /** Says that it is over, to whoever has heard of it. */
  end: string
  /** With the delay after which the state is worth a word. */
  className: string
  children: ReactNode
}

/**
 * A state that is seen and heard once it lasts. Its end is only heard, and goes after a while. An animation starts when its
 * delay is over; each text has an element of its own, since one that only changes isn't read.
 */
export function LastingState({ isOn, end, className, children }: LastingStateProps) {
  const [isKnown, setIsKnown] = useState(false)
  return (
    <span aria-live="polite" className="contents">
      {isOn ? (
        <span key="on" className={`animate-appear ${className}`} onAnimationStart={() => setIsKnown(true)}>
          {children}
        </span>
      ) : (
        isKnown && (
          <span key="end" className="sr-only animate-fade-in [animation-delay:5s]" onAnimationStart={() => setIsKnown(false)}>
            {end}
          </span>
        )
      )}
    </span>
  )
}
