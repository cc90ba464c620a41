import { act, render } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { I18nProvider } from '@/ui/translation/I18nProvider'

type Opened = { text: string; isEncrypted: boolean }
const opening = new Map<string, (opened: Opened) => void>()

vi.mock('@/core/encryption', async (load) => ({
  ...(await load<typeof import('@/core/encryption')>()),
  getCachedPlaintext: (text: string) => (text === 'enc:v1:aa:known' ? 'sudah terbaca' : undefined),
  decryptMessageText: (text: string) => new Promise<Opened>((resolve) => opening.set(text, resolve)),
}))
const { MessageContent } = await import('./MessageContent')
const { OwnEmojis } = await import('./OwnEmojis')

const open = (content: string, text: string) => act(async () => opening.get(content)?.({ text, isEncrypted: true }))

beforeEach(() => opening.clear())

test('a text that opens late does not take the place of the newer one', async () => {
  const { container, rerender } = render(<MessageContent content="enc:v1:aa:old" channelId="c" />, { wrapper: I18nProvider })
  rerender(<MessageContent content="enc:v1:aa:new" channelId="c" />)
  await open('enc:v1:aa:new', 'yang baru')
  await open('enc:v1:aa:old', 'yang lama')
  expect(container.textContent).toBe('yang baru')
  rerender(<MessageContent content="enc:v1:aa:known" channelId="c" />)
  expect(container.textContent).toBe('sudah terbaca')
})

test('an encrypted text is never shown as it is stored', async () => {
  const content = `enc:v1:${'a'.repeat(16)}:${'b'.repeat(80)}`
  const { container, rerender } = render(<MessageContent content={content} channelId="c" />, { wrapper: I18nProvider })
  expect(container.textContent).toMatch(/^Mendekripsi pesan.../)
  expect(container.textContent).not.toContain('enc:')
  await open(content, 'halo **semua**')
  expect(container.innerHTML).toMatch(/halo <strong[^>]*>semua<\/strong>/)
  rerender(<MessageContent content={content} />)
  expect(container.textContent).toBe('🔒 [Pesan]')
})

test('an empty line stays visible, except in an excerpt of one line', () => {
  const { container, rerender } = render(<MessageContent content={'satu\n\ntiga'} />, { wrapper: I18nProvider })
  expect(container.innerHTML).toContain('satu<br><br>tiga')
  rerender(<MessageContent content={'satu\n\ntiga'} inline />)
  expect(container.innerHTML).toBe('<bdi>satu tiga</bdi>')
})

test('of two emoji with one code the older one is shown, as it was when people wrote it', () => {
  const emojis = ['lama', 'baru'].map((id) => ({ id, name: 'image', code: ':image:', url: `/art/${id}.svg`, char: '' }))
  const { getByRole } = render(
    <OwnEmojis emojis={emojis}>
      <MessageContent content="Halo :image:" />
    </OwnEmojis>,
    { wrapper: I18nProvider },
  )
  expect(getByRole('img', { name: ':image:' }).getAttribute('src')).toBe('/art/lama.svg')
})

test.each([':ya:', '@a ', '`a` ', '**a** ', '****:a:', 'http://a ', 'a\n'])(
  'thousands of "%s" are drawn as one text, a few hundred as they are meant',
  (mark) => {
    const emojis = [{ id: 'ya', name: 'ya', code: ':ya:', url: '/art/ya.svg', char: '' }]
    const text = mark.repeat(5_000).trim()
    const { container, rerender } = render(<MessageContent content={text} />, {
      wrapper: ({ children }) => (
        <I18nProvider>
          <OwnEmojis emojis={emojis}>{children}</OwnEmojis>
        </I18nProvider>
      ),
    })
    expect(container.textContent).toBe(text)
    expect(container.querySelectorAll('*')).toHaveLength(1)
    rerender(<MessageContent content={mark.repeat(300).trim()} />)
    expect(container.querySelectorAll('strong, code, a, br, img, span').length).toBeGreaterThanOrEqual(299)
  },
)

test.each([
  ['a log of 300 lines, whose clocks look like emoji', `**Log** https://contoh.id${'\n12:30:45 selesai'.repeat(300)}`, 2],
  ['a list of 300 people with a bold word for each', 'Regu 2: @ayu.l **hadir** sejak pagi\n'.repeat(300), 600],
])('%s, is drawn as it is meant', (_what, text, marks) => {
  const { container } = render(<MessageContent content={text} />, { wrapper: I18nProvider })
  expect(container.querySelectorAll('strong, a, .bg-tint')).toHaveLength(marks)
})
