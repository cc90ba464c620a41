/*
 * An empty table in the common shape: it translates nothing.
 */
import type { Rows } from './rows'

export const assistant: Rows = {}
