/*
 * A table without rows, so no text changes through it.
 */
import type { Rows } from './rows'

export const colonies: Rows = {}
