/*
 * A table with no rows, which leaves all texts as they are.
 */
import type { Rows } from './rows'

export const inbox: Rows = {}
