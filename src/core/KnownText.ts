/** Each table adds its own texts. */
// biome-ignore lint/suspicious/noEmptyInterface: tables fill it
export interface Texts {}

/** A text that has its row in a table, and so reads well in both languages. */
export type KnownText = keyof Texts
