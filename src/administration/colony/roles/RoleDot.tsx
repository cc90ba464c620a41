/*
 * Draws a role's color as a small dot hidden from assistive technology; a missing or empty color
 * gives the default one.
 */
import { defaultRoleColor } from './roleFields'

export const RoleDot = ({ color }: { color?: string }) => (
  <span aria-hidden className="size-3 shrink-0 rounded-full" style={{ backgroundColor: color || defaultRoleColor }} />
)
