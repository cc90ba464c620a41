/*
 * An empty table of rows, which adds no translation.
 */
import type { Rows } from './rows'

export const chat: Rows = {}
