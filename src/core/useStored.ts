import { useEffect, useState } from 'react'
import { type EachName, type ItemName, type ItemValue, itemKey, readItem, writeItem } from './storage'

/** State that lies in storage. It follows what another tab writes there, so that neither writes over the other. */
export function useStored<N extends ItemName>(name: N, id?: N extends EachName ? string : never) {
  const [value, setValue] = useState(() => readItem(name, id))
  useEffect(() => {
    const follow = ({ key }: StorageEvent) => {
      if (key === itemKey(name, id)) setValue(readItem(name, id))
    }
    window.addEventListener('storage', follow)
    return () => window.removeEventListener('storage', follow)
  }, [name, id])
  const change = (now: NonNullable<ItemValue<N>>) => {
    setValue(now)
    writeItem(name, now, id)
  }
  return [value, change] as const
}
