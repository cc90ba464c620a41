/*
 * Checks that unsent words survive a reload and stay with the person who wrote them. Each test
 * writes through one page, opens another with `openPage` and reads there, so whatever the second
 * page knows has come out of the browser's storage. Changing the signed-in person between two
 * pages shows whom a text belongs to. Copies of `sessionStorage` that are put back later play the
 * part of a tab that the browser opens again.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { Message } from './records'
import { signIn } from './testing/signIn'

/** The page as it is after a reload, or after the browser has ended it without a word: nothing tells it that it goes. */
async function openPage() {
  // Drops the loaded modules, so the imports below start with empty memory while the storage
  // stays. They all come after this line, and so share one new set of modules.
  vi.resetModules()
  const drafts = await import('./drafts')
  const { announce } = await import('./windowEvents')
  const { setMessages } = await import('./messageCache')
  const { noteDeletion } = await import('./mergeAnswer')
  return { ...drafts, announce, setMessages, noteDeletion, textIn: (...place: [string, string?]) => drafts.draftAt(...place).read() }
}

beforeEach(() => {
  sessionStorage.clear()
  signIn({ id: 'ayu' })
})

test('what is being written waits in its own place, also when the page ends without a word, until it is sent', async () => {
  const page = await openPage()
  page.draftAt('umum').write('Besok kumpul di')
  page.draftAt('umum', 'reply_1').write('Setuju')
  page.draftAt('dm-ayu-bima').write('Jangan bilang')
  const second = await openPage()
  expect([second.textIn('umum'), second.textIn('umum', 'reply_1'), second.textIn('dm-ayu-bima'), second.textIn('lain')]).toEqual([
    'Besok kumpul di',
    'Setuju',
    'Jangan bilang',
    '',
  ])
  // Writing an empty text is what sending leaves behind; it has to clear the draft in this page
  // and in the storage.
  for (const draft of [second.draftAt('umum'), second.draftAt('umum', 'reply_1'), second.draftAt('dm-ayu-bima')]) draft.write('')
  expect([second.holdsDrafts(), (await openPage()).holdsDrafts()]).toEqual([false, false])
})

test('nobody else finds what was being written: not in this tab, and not in one that the browser opens again', async () => {
  const page = await openPage()
  // Kept beyond `forgetDrafts` and the change of person, because a late write through an old
  // handle must not reach the next one.
  const held = page.draftAt('umum')
  held.write('Hanya untuk kita')
  const stored = { ...sessionStorage }
  page.forgetDrafts()
  signIn({ id: 'bima' })
  held.write('Jawaban yang terlambat')
  expect([page.textIn('umum'), (await openPage()).textIn('umum')]).toEqual(['', ''])

  // The copy from before the sign-out is back: 'bima' must find nothing in it, and 'ayu' her own
  // text.
  Object.assign(sessionStorage, stored)
  expect((await openPage()).textIn('umum')).toBe('')
  signIn({ id: 'ayu' })
  expect((await openPage()).textIn('umum')).toBe('Hanya untuk kita')
})

test('the answered message outlives a reload with its text, but not itself, its channel or its reader', async () => {
  const question: Message = {
    id: 'm1',
    channelId: 'umum',
    senderId: 'bima',
    senderName: 'Bima',
    content: 'Siapa bawa tenda?',
    createdAt: '',
  }
  const page = await openPage()
  // The attachment keeps its name, but its `url` comes back empty after the reload.
  page.answeredAt('umum').write({ ...question, attachments: [{ type: 'file', name: 'tenda.pdf', url: 'data:,tenda' }] })
  page.answeredAt('hilang').write(question)
  // An answered message alone is no draft.
  expect([page.holdsDrafts(), page.begunIn()]).toEqual([false, []])
  page.loseDrafts('hilang')
  const second = await openPage()
  expect([second.answeredAt('hilang').read(), second.lostWords().read()]).toEqual([null, ''])
  expect(second.answeredAt('umum').read()).toMatchObject({ ...question, attachments: [{ name: 'tenda.pdf', url: '' }] })

  signIn({ id: 'bima' })
  expect((await openPage()).answeredAt('umum').read()).toBeNull()
  signIn({ id: 'ayu' })
  const third = await openPage()
  // The deletion is noted before the channel gets a list without 'm1'; after both, the answer is
  // gone here and after a reload.
  third.noteDeletion('m1')
  third.setMessages('umum', [])
  expect([third.answeredAt('umum').read(), (await openPage()).answeredAt('umum').read()]).toEqual([null, null])
})

test('words from before a first sign-in are the newcomer’s own', async () => {
  // `beforeEach` has already signed somebody in, and this test has to begin before that.
  localStorage.clear()
  const page = await openPage()
  page.draftAt('', 'prompt').write('Tolong')
  signIn({ id: 'ayu' })
  const second = await openPage()
  expect(second.textIn('', 'prompt')).toBe('Tolong')
  second.draftAt('', 'prompt').write('Tolong rangkum')
  signIn({ id: 'bima' })
  expect((await openPage()).textIn('', 'prompt')).toBe('')
})

test('a channel that was made here keeps its texts when the service names it, also in a tab that was closed meanwhile', async () => {
  const page = await openPage()
  page.draftAt('made').write('Selamat datang')
  page.draftAt('made', 'name').write('Perkenalan')
  // Taken before the announcement, when the texts still belonged to 'made'; the page that opens on
  // this copy must find them under 'given' all the same.
  const closed = { ...sessionStorage }
  page.announce('quorvane_channel_delivery', { was: { id: 'made', name: 'baru' }, now: { id: 'given', name: 'baru' } })
  expect(page.textIn('given')).toBe('Selamat datang')
  Object.assign(sessionStorage, closed)
  const second = await openPage()
  expect([second.textIn('given'), second.textIn('given', 'name')]).toEqual(['Selamat datang', 'Perkenalan'])
})

test('what was begun in a channel that is gone comes into no other one, and outlives a reload', async () => {
  const page = await openPage()
  page.draftAt('hilang').write('Sudah lama saya tulis')
  page.draftAt('hilang', 'reply_1').write('Balasan')
  // This id begins with 'hilang', so a loss that went by the beginning of the id would wrongly
  // take it too.
  page.draftAt('hilang_juga').write('Lain')
  page.loseDrafts('hilang')
  const second = await openPage()
  expect(['hilang', 'hilang_juga', 'kosong'].map((id) => second.textIn(id))).toEqual(['', 'Lain', ''])
  expect(second.lostWords().read()).toBe('Sudah lama saya tulis\n\nBalasan')
})

test('what was begun in an earlier version of the page is still there after its update, once, and for its writer alone', async () => {
  // Only the text with a channel id can return to its place. The one under an empty id, the reply
  // without a channel and the post go to the lost words, and so does '{"halo"', which is not valid
  // JSON and comes out as it stands.
  const kept = {
    quorvane_draft: '{"umum":"Besok","":"Dari channel yang hilang"}',
    quorvane_draft_replies: '{"reply_1":"Setuju"}',
    quorvane_draft_post: '"Tenda"',
    quorvane_prompt: '{"halo"',
  }
  const store = () => {
    // The entry with `_of` names the writer.
    for (const [name, text] of Object.entries(kept)) Object.assign(sessionStorage, { [name]: text, [`${name}_of`]: 'ayu' })
  }
  store()
  // The old entries are stored once, before the loop, so the second round shows that nothing is
  // lost or doubled by another reload.
  for (const _ of ['the update', 'a later reload']) {
    const { textIn, lostWords } = await openPage()
    expect(textIn('umum')).toBe('Besok')
    // Sorted, because the order among the lost words doesn't matter here.
    expect(lostWords().read().split('\n\n').sort()).toEqual(['Dari channel yang hilang', 'Setuju', 'Tenda', '{"halo"'])
  }
  sessionStorage.clear()
  signIn({ id: 'bima' })
  store()
  expect((await openPage()).holdsDrafts()).toBe(false)
})
