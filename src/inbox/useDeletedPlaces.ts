import { type Dispatch, type SetStateAction, useEffect } from 'react'
import { listen } from '@/core/windowEvents'

/** `hubId`: what older records call the colony. */
type Placed = { id: string; channelId?: string; colonyId?: string; hubId?: string }

/** What belongs to a channel or a colony leaves the list together with it. */
export function useDeletedPlaces<T extends Placed>(setList: Dispatch<SetStateAction<T[]>>): void {
  useEffect(() => {
    const drop = (placeId: string | undefined, placesOf: (record: Placed) => (string | undefined)[]) => {
      if (placeId) setList((latest) => latest.filter((record) => !placesOf(record).includes(placeId)))
    }
    const stops = [
      listen('quorvane_channel_deleted', ({ channelId }) => drop(channelId, (record) => [record.channelId])),
      listen('quorvane_colony_deleted', ({ colonyId }) => drop(colonyId, (record) => [record.colonyId, record.hubId])),
    ]
    return () => stops.forEach((stop) => void stop())
  }, [setList])
}
