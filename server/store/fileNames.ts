export const filesAddress = '/api/v1/community/files/'

/** The stored files whose addresses stand in this text. */
export const filesIn = (text: string): string[] =>
  text
    .split(filesAddress)
    .slice(1)
    .map((rest) => rest.match(/^\w*/)?.[0] ?? '')
