import { expect, test } from 'vitest'
import { fakeService, refuse } from './testing/fakeService'
import { uploadFile } from './uploadFile'

const path = 'POST /v1/community/upload'

test.each([
  ['a file', new File(['hi'], 'a.txt', { type: 'text/plain' }), 'given', 'a.txt', 'text/plain'],
  ['a blob', new Blob(['hi']), 'given', 'given', 'application/octet-stream'],
  ['a blob without a name', new Blob(['hi']), undefined, expect.stringMatching(/^file_\d+$/), 'application/octet-stream'],
])('%s goes up under its name and gets an address', async (_case, file, name, filename, mimeType) => {
  const { sent } = fakeService({ [path]: { url: '/api/v1/community/files/1' } })
  expect(await uploadFile(file, name)).toEqual({ url: '/api/v1/community/files/1', isRemote: true })
  expect(sent[0]?.body).toEqual({ filename, mimeType, base64: `data:${mimeType};base64,aGk=` })
})

test('without an address from the service the file is its own', async () => {
  fakeService({ [path]: refuse(500) })
  expect(await uploadFile(new Blob(['hi'], { type: 'text/plain' }))).toEqual({ url: 'data:text/plain;base64,aGk=', isRemote: false })
})
