import type { Dispatch, SetStateAction } from 'react'

/** Takes a value, or a function that makes the next value from the latest one. */
export type Setter<T> = Dispatch<SetStateAction<T>>
