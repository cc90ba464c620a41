import { anyContains } from '@/core/anyContains'
import { type Translate, translateIfKnown } from './translate'

/** Whether one of the texts, as it is written or as it is shown, holds what somebody looks for. */
export const anyReads = (texts: string[], wanted: string, t: Translate): boolean =>
  anyContains([...texts, ...texts.map((text) => translateIfKnown(text, t))], wanted)
