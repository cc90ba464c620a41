/** Whoever opens it can join the colony of this code. */
export const inviteAddress = (code: string): string => `${window.location.origin}/invite/${encodeURIComponent(code)}`
