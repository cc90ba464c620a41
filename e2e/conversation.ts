import type { Page } from '@playwright/test'
import type { Account, LocalService } from './LocalService'

const wait = (time: number) => new Promise((done) => setTimeout(done, time))

/** A colony of these people with one channel, "umum". */
export async function startConversation(service: LocalService, [founder, ...others]: [Account, ...Account[]]) {
  const { body: colony } = await service.ask(founder, 'POST', '/v1/colony/colonies', { name: 'Tetap Jalan', isPublic: true })
  for (const other of others) await service.ask(other, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode }) // greeted nowhere yet
  const { body: channel } = await service.ask(founder, 'POST', '/v1/colony/channels', { name: 'umum', type: 'text', colonyId: colony.id })
  const messages = `/v1/colony/channels/${channel.id}/messages`
  return {
    at: `/channels/${colony.id}/${channel.id}`,
    stored: async (): Promise<string[]> =>
      (await service.ask(founder, 'GET', messages)).body.map(({ content }: { content: string }) => content),
  }
}

export const composerOf = (page: Page) => page.getByRole('textbox', { name: '#umum' })

/** Sends a text as somebody does who writes faster than the composer allows. */
export async function write(page: Page, text: string): Promise<void> {
  await composerOf(page).fill(text)
  while ((await composerOf(page).inputValue()) !== '') {
    await composerOf(page).press('Enter')
    await wait(100)
  }
}

/** The service dies without warning whenever so many messages more have been written, and is back a moment later. */
export function killAgainAndAgain(service: LocalService, { every }: { every: number }) {
  let written = 0
  let kills = 0
  let latest = Promise.resolve()
  async function killOnce() {
    await service.kill()
    await wait(150 * (kills % 5))
    await service.start()
  }
  return {
    countMessage() {
      written += 1
      if (written % every !== 0) return
      kills += 1
      latest = latest.then(killOnce)
    },
    over: async () => {
      await latest
      return kills
    },
  }
}
