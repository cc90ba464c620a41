/*
 * Measures how long the end of a pencil stroke takes to show on another person's board. Two people
 * open the same board; one draws ten short strokes, each further right, while the other's canvas
 * is watched for ink at the column where the stroke ends. The watching starts before the stroke
 * does, and the times from both sides can be subtracted because both come from `Date.now()` on one
 * machine.
 */
import type { Page } from '@playwright/test'
import type { Row } from '../measuring'
import type { Place } from '../openPlace'

const turns = 10

/** When something is first drawn so far from the canvas's left. */
const inkArrives = (page: Page, x: number) =>
  page.locator('canvas.static').evaluate(
    (canvas: HTMLCanvasElement, column) =>
      new Promise<number>((arrived) => {
        // Reads a strip 4 pixels wide over the full height, every 5 ms. A pixel counts as ink when
        // its red is under 200, so the board's ground has to be lighter than that.
        const look = () => {
          const dots = canvas.getContext('2d')?.getImageData(column, 0, 4, canvas.height).data ?? []
          if (dots.some((value, index) => index % 4 === 0 && value < 200)) arrived(Date.now())
          else setTimeout(look, 5)
        }
        look()
      }),
    x,
  )

/** From the end of a stroke until another person sees that end. */
export async function sharing(place: Place): Promise<Row[]> {
  const openBoard = async (who = place.reader) => {
    const { context, page } = await place.newReader(who)
    await page.goto(`${place.addressOf('muda')}?activity=whiteboard`)
    await page.locator('canvas.interactive').click({ position: { x: 20, y: 500 } })
    return { context, page, left: (await page.locator('canvas.static').boundingBox())?.x ?? 0 }
  }
  const { context, page, left } = await openBoard(place.writer)
  const other = await openBoard()
  await page.waitForTimeout(2_000) // until both know what stands there

  const times: number[] = []
  await page.keyboard.press('p')
  for (let turn = 0; turn < turns; turn++) {
    // Strokes are 40 wide and 60 apart, so each turn watches a column that no earlier stroke has
    // touched.
    const from = 300 + 60 * turn // beside the choices of the pencil
    const arrival = inkArrives(other.page, from + 38)
    await page.mouse.move(left + from, 400)
    await page.mouse.down()
    // Nine steps end at `from + 36`, just short of the watched strip, which begins at `from + 38`.
    // Only the last move, made after the clock has started, enters it.
    for (let step = 1; step < 10; step++) await page.mouse.move(left + from + 4 * step, 400 + 3 * step)
    const end = Date.now()
    await page.mouse.move(left + from + 40, 430)
    await page.mouse.up()
    times.push((await arrival) - end)
    await page.waitForTimeout(500)
  }
  for (const one of [context, other.context]) await one.close()
  return [{ measure: 'From the end of a stroke to the other board', aim: 'at most 500', own: times }]
}
