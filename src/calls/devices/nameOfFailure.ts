import { isRecord } from '@/core/shapes'

/** What the browser says of a device that it doesn't give. Not every browser makes it an `Error`. */
export const nameOfFailure = (failure: unknown): string => (isRecord(failure) && typeof failure.name === 'string' ? failure.name : '')
