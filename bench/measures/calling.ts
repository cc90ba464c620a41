/*
 * Measures two things about calls in a voice room: the time from joining to the first sound, and
 * the main thread's work while six cameras are on. Both begin with `openRoom`, which creates the
 * room and puts the writer in it as host. For the cameras, the host's page is measured first as it
 * is and then again after everything but its media has been removed.
 */
import type { Page } from '@playwright/test'
import { soundFrom, watchCalls } from '../../e2e/calling'
import { composerOf, type Row, workOfTurns } from '../measuring'
import type { Place } from '../openPlace'

const turns = 10
const watched = 5_000
const watchings = 5
const names = ['Bagas', 'Dimas', 'Kirana', 'Yoga']

const cameraButton = (page: Page) => page.getByRole('toolbar').getByRole('button', { name: 'Nyalakan Kamera' })

/** From the press on the channel until the first sound of the person who is there. */
async function timeToSound(page: Page, channelId: string): Promise<number> {
  const start = Date.now()
  await page.locator(`[data-channel="${channelId}"] button`).first().click()
  // Looks every 5 ms, so a figure can be late by about that much. No connection yet means an empty
  // list, which counts as silence.
  while (!(await soundFrom(page)).some((bytes) => bytes > 0)) await page.waitForTimeout(5)
  return Date.now() - start
}

/** The work of five seconds in which nothing happens but the call, several times. */
async function workWhileWatching(page: Page): Promise<number[]> {
  // Without this, a collection of that garbage could fall into one of the measured turns.
  await page.requestGC() // what the start has left behind
  await page.waitForTimeout(1_000)
  return workOfTurns(page, watchings, () => page.waitForTimeout(watched))
}

/** In place of the page: its six pictures, and the voices that belong to them. */
const leaveOnlyMedia = (page: Page) =>
  page
    .getByRole('figure')
    .locator('video')
    .evaluateAll((videos: HTMLVideoElement[]) => {
      // Taken before the page is emptied; the streams outlive the elements that showed them.
      const streams = videos.map(({ srcObject }) => srcObject)
      // Loops over a copy, because `children` is live and would skip elements while others are
      // removed. The `audio` elements stay, so the voices go on playing.
      for (const part of [...document.body.children]) if (part.localName !== 'audio') part.remove()
      document.body.append(
        ...streams.map((stream) => {
          const video = document.createElement('video')
          // Browsers let a video start by itself without a click only when it is muted.
          Object.assign(video, { srcObject: stream, muted: true, autoplay: true, width: 360 })
          return video
        }),
      )
    })

async function openRoom(place: Place) {
  const { service, writer } = place
  const home = place.addressOf('kecil')
  // The path reads `/channels/<colony>/<channel>`; its split begins with an empty string, so the
  // colony is at index 2.
  const colonyId = new URL(home).pathname.split('/')[2]
  const { body: room } = await service.ask(writer, 'POST', '/v1/colony/channels', { name: 'Lobi', type: 'voice', colonyId })
  const enter = async (who: typeof writer, address: string) => {
    const { context, page } = await place.newReader(who)
    page.setDefaultTimeout(120_000) // six pages at once load slowly
    // Comes before `goto`, so that it is in place when the page makes its connections.
    await watchCalls(page)
    await page.goto(address)
    return { context, page }
  }
  const roomAddress = `${service.origin}/channels/${colonyId}/${room.id}`
  const host = await enter(writer, roomAddress)
  // The button belongs to the call's toolbar, so the host is in the room before anybody joins.
  await cameraButton(host.page).waitFor()
  return { room, home, roomAddress, enter, host }
}

export async function calling(place: Place): Promise<Row[]> {
  const { room, home, enter, host } = await openRoom(place)
  const guest = await enter(place.reader, home)
  await composerOf(guest.page).waitFor()

  const toSound: number[] = []
  for (let turn = 0; turn < turns; turn++) {
    toSound.push(await timeToSound(guest.page, room.id))
    await guest.page.getByRole('toolbar').getByRole('button', { name: 'Putus Panggilan' }).click()
    // Gives the call time to end, so that the next turn starts from outside the room again.
    await guest.page.waitForTimeout(300)
  }

  for (const { context } of [guest, host]) await context.close()
  return [{ measure: 'From joining a call to the first sound', aim: 'at most 2,000', own: toSound }]
}

export async function watchingCameras(place: Place): Promise<Row[]> {
  const { service, reader, writer } = place
  const { roomAddress, enter, host } = await openRoom(place)
  const { body: colonies } = await service.ask(writer, 'GET', '/v1/colony/colonies')
  // The reader goes straight into the room; only the four named accounts need the invitation. With
  // the host that makes the six people whose videos are awaited below.
  const accounts = [reader]
  for (const name of names) {
    const account = await service.account(name)
    await service.ask(account, 'POST', '/v1/colony/colonies/join', { inviteCode: colonies[0].inviteCode })
    accounts.push(account)
  }
  const people = [host]
  for (const account of accounts) people.push(await enter(account, roomAddress)) // one after another: each is a whole page
  // Cameras go on only once everybody is in the room.
  for (const { page } of people) await cameraButton(page).click()
  const { page } = host
  const videos = page.getByRole('figure').locator('video')
  // A `readyState` above 2 means that the video has data beyond the current frame, so it can
  // really play.
  const countPlaying = () => videos.evaluateAll((all: HTMLVideoElement[]) => all.filter(({ readyState }) => readyState > 2).length)
  while ((await countPlaying()) < 6) await page.waitForTimeout(100)
  const own = await workWhileWatching(page)
  // There is no way back from this, so the page's own figures have to be taken before it.
  await leaveOnlyMedia(page)
  const bare = await workWhileWatching(page)
  for (const { context } of people) await context.close()
  return [{ measure: 'Five seconds of a call with six cameras', aim: 'at most 2 × bare', own, bare }]
}
