import { useSyncExternalStore } from 'react'

/**
 * A value that changes at every key and is shown in one place, such as the composer's text. It travels through props as
 * this handle, which never changes: only whoever reads it with `useLiveValue` renders again.
 */
export type LiveValue<T> = {
  read(): T
  /** Takes a value, or a function that makes it from the latest one. */
  write(next: T | ((latest: T) => T)): void
  watch(onChange: () => void): () => void
}

export function createLiveValue<T extends string | number | boolean | object | null>(initial: T): LiveValue<T> {
  let value = initial
  const watchers = new Set<() => void>()
  return {
    read: () => value,
    write(next) {
      const latest = value
      value = typeof next === 'function' ? next(latest) : next
      if (value !== latest) for (const onChange of watchers) onChange()
    },
    watch(onChange) {
      watchers.add(onChange)
      return () => void watchers.delete(onChange)
    },
  }
}

export const useLiveValue = <T>({ watch, read }: LiveValue<T>): T => useSyncExternalStore(watch, read)
