import type { Rows } from './rows'

export const app: Rows = {}
