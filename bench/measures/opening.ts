/*
 * Measures how long a channel takes to open for the first time, one of 20,000 messages against one
 * of 200. Every turn uses a new reader, so nothing of the channel is stored yet, and starts in
 * another channel so that the page itself is already running. Nothing may be written to the two
 * channels beforehand, because the end is recognised by their original last message.
 */
import type { Row } from '../measuring'
import type { ChannelName, Place } from '../openPlace'

const times = 8

/** From the click on a channel to its last message, in a browser that has never seen it. */
async function openFirst(place: Place, name: ChannelName): Promise<number> {
  const { context, page } = await place.newReader()
  await page.goto(place.addressOf('sibuk'))
  await page
    .locator(`[data-channel="${place.channelId(name)}"] button`)
    .first()
    .waitFor()
  await page.waitForTimeout(1_000)
  // Click and clock both run inside the page, which keeps the round trips of the automation out of
  // the figure.
  const time = await page.evaluate(async (id) => {
    const start = performance.now()
    document.querySelector<HTMLElement>(`[data-channel="${id}"] button`)?.click()
    const last = () => document.querySelector('[role=log] ol')?.lastElementChild?.textContent ?? ''
    // Looks once a frame. Waiting for the text of the very last message means that an older part
    // of the channel doesn't count.
    while (!last().includes(`Akhir ${id}`)) await new Promise(requestAnimationFrame)
    return performance.now() - start
  }, place.channelId(name))
  await context.close()
  return time
}

export async function opening(place: Place): Promise<Row[]> {
  const [long, short]: [number[], number[]] = [[], []]
  // Long and short take turns, so a slow spell of the machine touches both.
  for (let turn = 0; turn < times; turn++) {
    long.push(await openFirst(place, 'purba'))
    short.push(await openFirst(place, 'muda'))
  }
  return [
    { measure: 'A channel of 20,000 messages, never seen before', aim: 'as one of 200', own: long },
    { measure: 'One of 200', aim: '', own: short },
  ]
}
