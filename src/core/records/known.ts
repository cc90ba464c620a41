/** A record of which only these fields are certain. */
export type Known<T, K extends keyof T> = Pick<T, K> & Partial<Omit<T, K>>
