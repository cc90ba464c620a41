/** `source: [Indonesian, English]`. An empty text, or a missing English one, is shown as the source has it. */
export type Rows = Record<string, readonly [id: string, en?: string]>
