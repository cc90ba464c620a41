import { useState } from 'react'

/** What is shown, or else what was shown last: a dialog keeps its content while it fades away. */
export function useLastShown<T>(shown: T | null): T | null {
  const [last, setLast] = useState(shown)
  if (shown !== null && shown !== last) setLast(shown)
  return shown ?? last
}
