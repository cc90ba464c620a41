/*
 * Plays whole turns of the assistant against a replaced `fetch` and checks both ends: the request
 * that goes out and the reply that comes back. The helper `run` queues the answers of the service
 * and returns the reply with the requests it caused; `say` and `call` build the answers. Tests
 * that need colonies, channels or people in the context call `runAgentCompletion` themselves. The
 * last test leaves the turn aside and checks what the stored configuration becomes when it is read
 * again.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { getAiEngineConfig, saveAiEngineConfig } from './aiEngineConfig'
import { runAgentCompletion } from './runAgentCompletion'

const context = { colonies: [], channels: [], friends: [] }
/**
 * The contents count from "1" to "10", so an expected slice can be read off the digits. Index 0 is
 * the user's, which makes "9" the last thing the user said and "10" the assistant's.
 */
const messages = Array.from({ length: 10 }, (_, index) => ({
  role: index % 2 ? ('assistant' as const) : ('user' as const),
  content: `${index + 1}`,
}))
/**
 * Part of the offline parser's greeting: finding it in a reply shows that no model wrote that
 * reply.
 */
const help = 'Quorvane AI Command Center'

beforeEach(() => {
  // The configuration is kept in local storage, so a saved model would otherwise reach the next
  // test.
  localStorage.clear()
  vi.spyOn(console, 'warn').mockReturnValue(undefined)
})

/** Runs a turn against these answers of the service, in order. */
async function run(model: string, ...answers: (Response | Error)[]) {
  // Each request takes the next answer off the list. An `Error` is thrown, which rejects as a lost
  // connection does; so does a request beyond the last answer, because `shift` then gives
  // undefined.
  const fetch = vi.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    const answer = answers.shift()
    if (answer instanceof Response) return answer
    throw answer
  })
  // The space behind the key is deliberate: the header is expected without it.
  const reply = await runAgentCompletion({ messages, context, config: { apiKey: 'gsk_a ', model, temperature: 0.2 } })
  const sent = fetch.mock.calls.map(([, init]) => ({ headers: init?.headers, body: JSON.parse(String(init?.body)) }))
  return { reply, sent }
}

const say = (message: unknown) => Response.json({ choices: [{ message }] })
/**
 * A call without an `id` loses that field in the JSON, which is how the made-up ids are tested.
 * `text` is unknown so that broken arguments fit too.
 */
const call = (text: unknown, id?: string) => ({ id, function: { name: 'launch_application', arguments: text } })

test('the service hears the rules and the last six messages', async () => {
  const { reply, sent } = await run('llama-3.3-70b-versatile', say({ content: 'Halo' }))
  expect(reply).toEqual({ replyText: 'Halo', toolCalls: [] })
  expect(sent[0]?.headers).toMatchObject({ Authorization: 'Bearer gsk_a' })
  expect(sent[0]?.body).toMatchObject({ model: 'openai/gpt-oss-120b', tool_choice: 'auto', temperature: 0.2 })
  // `slice(1)` drops the system prompt, which stands before the six remembered messages.
  expect(sent[0]?.body.messages.map(({ content }: { content: string }) => content).slice(1)).toEqual(['5', '6', '7', '8', '9', '10'])
})

test('only calls whose arguments are a record are proposed', async () => {
  // Two of the eight survive: the first, and the last, whose empty text counts as `{}`. In
  // between, three parse to something other than a record, `{` doesn't parse, and `{}` and null
  // hold no function.
  const calls = [call('{"appId":"chess"}', 'a'), call('null'), call('["x"]'), call('"x"'), call('{'), {}, null, call('')]
  const { reply } = await run('openai/gpt-oss-20b', say({ content: '', tool_calls: calls }))
  expect(reply.replyText).toBe('Saya telah menyiapkan perintah berikut untuk dijalankan:')
  expect(reply.toolCalls.map(({ parsedArgs }) => parsedArgs)).toEqual([{ appId: 'chess' }, {}])
  expect(reply.toolCalls[1]?.id).toMatch(/^call_\d+$/)
})

test('a message goes where its card says, whatever the model called the place', async () => {
  // The model's "Tim Kerja" is no colony here, and two channels are called "umum". The expected
  // `ch_a` is the one whose colony is in the context, and the arguments are rewritten to the names
  // found there.
  const colonies = [{ id: 'hub_a', name: 'Pendaki Nusantara' }]
  const channels = [
    { id: 'ch_a', name: 'umum', colonyId: 'hub_a' },
    { id: 'ch_b', name: 'umum', colonyId: 'hub_b' },
  ]
  const args = JSON.stringify({ colonyName: 'Tim Kerja', channelName: '#Umum', content: 'Halo' })
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(
    say({ tool_calls: [{ function: { name: 'send_colony_channel_message', arguments: args } }] }),
  )
  const config = { apiKey: 'gsk_a', model: 'openai/gpt-oss-20b', temperature: 0.2 }
  const { toolCalls } = await runAgentCompletion({ messages, context: { ...context, colonies, channels }, config })
  expect(toolCalls).toMatchObject([{ channelId: 'ch_a', parsedArgs: { colonyName: 'Pendaki Nusantara', channelName: 'umum' } }])
})

test('whom the model means is settled when it proposes the message', async () => {
  // Both could be meant by "Budi": one by username, the other by name and as a friend. Just the
  // friend is expected.
  const people = [
    { id: 'u1', name: 'Orang Lain', username: 'budi' },
    { id: 'u2', name: 'Budi', username: 'budi_santoso', isFriend: true },
  ]
  const message = { function: { name: 'send_direct_message', arguments: '{"recipient":"Budi","content":"Halo"}' } }
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(say({ tool_calls: [message] }))
  const config = { apiKey: 'gsk_a', model: 'openai/gpt-oss-20b', temperature: 0.2 }
  const { toolCalls } = await runAgentCompletion({ messages, context: { ...context, people }, config })
  expect(toolCalls.map(({ recipientIds }) => recipientIds)).toEqual([['u2']])
})

// Each row holds the title, the chosen model, the answers in order, the number of requests
// expected and a text that the reply must contain. A response's body can be read once, so every
// row builds its own.
test.each([
  [
    'an unknown model is asked for once more as the default one',
    'openai/gpt-oss-20b',
    [new Response('', { status: 404 }), say({ content: 'Ya' })],
    2,
    'Ya\n\n*Dijawab oleh GPT-OSS 120B',
  ],
  ['the default model is not', 'openai/gpt-oss-120b', [new Response('', { status: 404 })], 1, help],
  ['a refused key is said, and answered offline', 'openai/gpt-oss-20b', [Response.json({}, { status: 401 })], 1, 'menolak kunci Anda'],
  ['so is an outage', 'openai/gpt-oss-20b', [new TypeError('Failed to fetch')], 1, 'tidak menjawab'],
  ['an empty answer is called one', 'openai/gpt-oss-20b', [Response.json({})], 1, 'tidak menjawab apa pun'],
])('%s', async (_, model, answers, requests, text) => {
  const { reply, sent } = await run(model, ...answers)
  expect(sent).toHaveLength(requests)
  expect(reply.replyText).toContain(text)
})

test('without a usable key nothing is sent', async () => {
  const fetch = vi.spyOn(globalThis, 'fetch')
  // With no messages the last prompt is empty, and the offline parser greets.
  const { replyText } = await runAgentCompletion({ messages: [], context, config: { apiKey: 'other', model: '', temperature: 0.2 } })
  expect(replyText).toContain(help)
  expect(fetch).not.toHaveBeenCalled()
})

test('a stored model that is never asked gives way to the one that answers', () => {
  saveAiEngineConfig(' gsk_a ', 'openai/gpt-oss-20b')
  expect(getAiEngineConfig()).toEqual({ apiKey: 'gsk_a', model: 'openai/gpt-oss-20b', temperature: 0.2 })
  saveAiEngineConfig('gsk_a', 'llama-3.3-70b-versatile')
  expect(getAiEngineConfig().model).toBe('openai/gpt-oss-120b')
  // The replacement is written back to storage, not just returned.
  expect(localStorage.getItem('quorvane_groq_model')).toBe('openai/gpt-oss-120b')
})
