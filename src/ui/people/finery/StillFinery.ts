import { createContext } from 'react'

/** True around long lists: there the drawings stand still, so that people who wear them scroll as lightly as others. */
export const StillFinery = createContext(false)
