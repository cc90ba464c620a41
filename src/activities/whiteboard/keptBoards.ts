import { inDatabase } from '@/core/browserDatabase'
import { storedToken } from '@/core/http'
import { channelsApi } from '@/core/services/channelsApi'
import { isStandaloneChannel } from '../standalone/standaloneChannel'

/** How this browser last saw a channel's board: whoever comes first finds it again. Nobody else who signs in here does. */
export const boardKey = (userId = '', channelId: string): string => `${userId} ${channelId}`

export const readBoard = (key: string): Promise<unknown> => inDatabase('boards', 'readonly', (boards) => boards.get(key))

/** The board may still close while its person signs out: then nothing is written back. */
export function keepBoard(key: string, elements: readonly object[]): void {
  if (storedToken()) void inDatabase('boards', 'readwrite', (boards) => boards.put(elements, key))
}

const isOwn = (channelId: string): boolean => channelId.startsWith('dm-') || isStandaloneChannel(channelId)

/** Drawings of channels that this person no longer sees go. */
export async function forgetLostBoards(): Promise<void> {
  const keys = (await inDatabase('boards', 'readonly', (boards) => boards.getAllKeys())) ?? []
  const boards = keys.map((key) => ({ key, channelId: String(key).split(' ').at(-1) ?? '' })).filter(({ channelId }) => !isOwn(channelId))
  if (boards.length === 0) return
  const seen = new Set((await channelsApi.getChannels()).map(({ id }) => id))
  for (const { key, channelId } of boards) if (!seen.has(channelId)) await inDatabase('boards', 'readwrite', (all) => all.delete(key))
}
