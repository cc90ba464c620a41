type Said = { question: string; answers: { text: string }[] }

/** What a poll says, or a begun one so far, one line each. */
export const wordsOfPoll = (poll?: Said | null): string =>
  poll ? [poll.question, ...poll.answers.map(({ text }) => text)].filter((text) => text.trim()).join('\n') : ''
