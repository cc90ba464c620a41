import type { ChannelKind } from './services/resolveChannelKind'

/**
 * A channel's name as it is typed: one word in small letters, but for voice channels. A blank after a blank adds nothing,
 * also when the first one has become a hyphen already.
 */
export function normalizeChannelName(typed: string, kind: ChannelKind): string {
  return kind === 'voice' ? typed : typed.trimStart().toLowerCase().replace(/-*\s+/g, '-')
}

/** The name that is sent: without the hyphens that blanks around it have left. */
export function finishChannelName(typed: string, kind: ChannelKind): string {
  const name = normalizeChannelName(typed.trim(), kind)
  return kind === 'voice' ? name : name.replace(/^-+|-+$/g, '') || name
}
