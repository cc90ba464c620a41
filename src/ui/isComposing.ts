import type { KeyboardEvent } from 'react'

const composingKeyCode = 229 // some browsers end the composition before they tell of the key that ended it

/** Whether a key belongs to an input method: the Enter that takes a suggested word sends nothing. */
export const isComposing = ({ nativeEvent }: KeyboardEvent): boolean => nativeEvent.isComposing || nativeEvent.keyCode === composingKeyCode
