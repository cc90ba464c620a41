/*
 * Helpers that let a browser test look into a call from inside the page. An init script wraps the
 * connection class and getUserMedia so that two lists on window fill up; the probes for sound,
 * live tracks and audibility read those lists, so the script has to be registered before the page
 * loads. Other helpers build a colony and its room through the service's HTTP interface, bring
 * people in, and find or press what the pages show.
 */
import { expect, type Page } from '@playwright/test'
import type { Account, LocalService } from './LocalService'

declare global {
  interface Window {
    peers: RTCPeerConnection[]
    captured: MediaStreamTrack[]
  }
}

/** Remembers every connection to another person and every track of a microphone or camera, from the next page on. */
export const watchCalls = (page: Page) =>
  page.addInitScript(() => {
    // The script runs anew for every document, so a reload empties both lists and their counts
    // cover the current load alone.
    window.peers = []
    window.captured = []
    const Connection = window.RTCPeerConnection
    window.RTCPeerConnection = class extends Connection {
      constructor(configuration?: RTCConfiguration) {
        super(configuration)
        window.peers.push(this)
      }
    }
    // The original needs its receiver: called detached from mediaDevices, getUserMedia throws.
    const capture = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices)
    navigator.mediaDevices.getUserMedia = async (wanted) => {
      const stream = await capture(wanted)
      window.captured.push(...stream.getTracks())
      return stream
    }
  })

/** How many bytes of sound have come from each of the others. */
export const soundFrom = (page: Page): Promise<number[]> =>
  page.evaluate(async () => {
    // Closed connections stay in the list, so they are left out here; otherwise a replaced one
    // would count as another person.
    const open = window.peers.filter(({ connectionState }) => connectionState !== 'closed')
    const reports = await Promise.all(open.map((peer) => peer.getStats()))
    return reports.map((report) =>
      [...report.values()].reduce(
        (sum, entry) => sum + (entry.type === 'inbound-rtp' && entry.kind === 'audio' ? entry.bytesReceived : 0),
        0,
      ),
    )
  })

/** Whether sound keeps coming from so many people. */
export async function hears(page: Page, people: number): Promise<boolean> {
  // Totals are compared by place, and a place that is new counts from 0: [1000] and then [1500,
  // 200] is true for two people. A total that stands still makes it false.
  const before = await soundFrom(page)
  await page.waitForTimeout(400)
  const after = await soundFrom(page)
  return after.length === people && after.every((bytes, place) => bytes > (before[place] ?? 0))
}

/**
 * A muted track is still live, while a stopped one is not: 1 can mean a muted microphone, 0 means
 * that the devices were let go.
 */
export const liveTracks = (page: Page): Promise<number> =>
  page.evaluate(() => window.captured.filter(({ readyState }) => readyState === 'live').length)

/** Whether what one says goes out, whoever listens. */
export const isHeard = (page: Page): Promise<boolean> =>
  page.evaluate(() => window.captured.some(({ kind, enabled, readyState }) => kind === 'audio' && enabled && readyState === 'live'))

/** A colony of these people with a channel of this type beside its text channel "umum". */
export async function startRoom(service: LocalService, type: 'voice' | 'stage', [founder, ...others]: [Account, ...Account[]], more = {}) {
  const { body: colony } = await service.ask(founder, 'POST', '/v1/colony/colonies', { name: 'Ruang Suara', isPublic: true })
  const make = async (name: string, type: string, more = {}) =>
    (await service.ask(founder, 'POST', '/v1/colony/channels', { name, type, colonyId: colony.id, ...more })).body
  const room = await make('Lobi', type, more)
  await make('umum', 'text')
  if (Object.keys(more).length > 0) await service.ask(founder, 'PUT', `/v1/colony/channels/${room.id}`, more)
  for (const other of others) await service.ask(other, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  // Callers put the service's origin in front, and take the colony out of it again:
  // '/channels/c1/r1'.split('/')[2] is 'c1'.
  return { id: room.id as string, at: `/channels/${colony.id}/${room.id}` }
}

export type Person = { page: Page; account: Account }

/** All of them open the room in the same moment. */
export const enter = (people: readonly Person[], address: string) =>
  Promise.all(
    people.map(async ({ page }) => {
      // This has to come before goto, as an init script does not reach a document that is already
      // loaded.
      await watchCalls(page)
      await page.goto(address)
      await bar(page).waitFor({ timeout: 60_000 })
    }),
  )

export async function meet(service: LocalService, people: readonly [Person, ...Person[]], more = {}) {
  const [founder, ...others] = people
  const room = await startRoom(service, 'voice', [founder.account, ...others.map(({ account }) => account)], more)
  await enter(people, service.origin + room.at)
  return room
}

/**
 * The list must name everyone in the call, because the number of connections has to match exactly:
 * three people need two each.
 */
export const everybodyHears = (people: readonly Person[]) =>
  Promise.all(people.map(({ page }) => expect.poll(() => hears(page, people.length - 1), { timeout: 60_000 }).toBe(true)))

export const dock = (page: Page) => page.getByRole('region', { name: 'Akun' })
export const bar = (page: Page) => page.getByRole('toolbar')

export async function beginStage(page: Page, topic: string) {
  await page.getByRole('button', { name: /^Mulai Panggung/ }).click()
  await page.getByRole('textbox', { name: 'Topik Panggung' }).fill(topic)
  await page.getByRole('dialog').getByRole('button', { name: 'Mulai Panggung' }).click()
}
