// @vitest-environment node
import { expect, test } from 'vitest'
import { startColony, startTestService } from './testService'

/**
 * Adds emoji to one colony under names or codes already taken and checks that each ends up with
 * its own.
 */
const service = await startTestService()

test('messages name an emoji by its code, so each one has a code of its own', async () => {
  const [owner] = await service.people('Ayu Emoji')
  const { colonyId } = await startColony(owner)
  const path = `/v1/colony/colonies/${colonyId}/emojis`
  const add = async (name: string, code = `:${name}:`) => (await owner.ask('POST', path, { name, code, url: '/art/kucing.svg' })).body
  // With its two colons the code is 60 long. The second one loses its first letter to make room
  // for the 2, so it stays that long.
  const long = 'a'.repeat(58)
  const added = await Promise.all([add('image'), add('image'), add('image')])
  added.push(await add('Foto', ':image:'), await add(long), await add(long))
  expect(added.map(({ name, code }) => `${name} ${code}`).sort()).toEqual(
    [
      ...['image :image:', 'image2 :image2:', 'image3 :image3:', 'Foto :image4:'],
      ...[`${long} :${long}:`, `${long.slice(1)}2 :${long.slice(1)}2:`],
    ].sort(),
  )
})
