import { inDatabase } from '@/core/browserDatabase'
import { storedToken } from '@/core/http'
import { channelsApi } from '@/core/services/channelsApi'
import { isStandaloneChannel } from '../standalone/standaloneChannel'

/** How this browser last saw a channel's board: whoever comes first finds it again. Nobody else who signs in here does. */
export const boardKey = (userId = '', channelId: string): string => `${userId} ${channelId}`

export const readBoard = (key: string): Promise<unknown> => inDatabase('boards', 'readonly', (boards) => boards.get(key))

const channelOf = (key: string): string => key.split(' ').at(-1) ?? ''

/** On a board that one opens alone nobody else draws, but another tab may. */
export const isAlone = (key: string): boolean => isStandaloneChannel(channelOf(key))

type Versioned = { id: string; version: number }

/** Of each element the newest version. */
export function joinBoards<T extends Versioned>(own: readonly T[], kept: readonly T[]): T[] {
  const versions = new Map(own.map(({ id, version }) => [id, version]))
  const newer = new Map(kept.filter(({ id, version }) => version > (versions.get(id) ?? 0)).map((element) => [element.id, element]))
  return [...own.filter(({ id }) => !newer.has(id)), ...newer.values()]
}

/** The board may still close while its person signs out: then nothing is written back. */
export function keepBoard(key: string, elements: readonly Versioned[]): void {
  if (!storedToken()) return
  void inDatabase('boards', 'readwrite', (boards) => {
    const reading: IDBRequest<Versioned[] | undefined> = boards.get(key)
    reading.onsuccess = () => boards.put(isAlone(key) ? joinBoards(elements, reading.result ?? []) : elements, key)
    return reading
  })
}

const isOwn = (channelId: string): boolean => channelId.startsWith('dm-') || isStandaloneChannel(channelId)

/** Drawings of channels that this person no longer sees go. */
export async function forgetLostBoards(): Promise<void> {
  const keys = (await inDatabase('boards', 'readonly', (boards) => boards.getAllKeys())) ?? []
  const boards = keys.map((key) => ({ key, channelId: channelOf(String(key)) })).filter(({ channelId }) => !isOwn(channelId))
  if (boards.length === 0) return
  const seen = new Set((await channelsApi.getChannels()).map(({ id }) => id))
  for (const { key, channelId } of boards) if (!seen.has(channelId)) await inDatabase('boards', 'readwrite', (all) => all.delete(key))
}
