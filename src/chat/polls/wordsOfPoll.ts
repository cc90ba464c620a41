import type { PollForm } from './pollForm'

/** What a begun poll says so far, one line each. */
export const wordsOfPoll = (form: PollForm | null): string =>
  form ? [form.question, ...form.answers.map(({ text }) => text)].filter((text) => text.trim()).join('\n') : ''
