/** Days, hours, minutes and seconds until then; null once it is over. */
export function inviteCountdown(expiresAt: string, now = Date.now()): string | null {
  const seconds = Math.floor((Date.parse(expiresAt) - now) / 1000)
  if (!(seconds > 0)) return null
  const days = Math.floor(seconds / 86_400)
  const parts = [Math.floor(seconds / 3600) % 24, Math.floor(seconds / 60) % 60, seconds % 60]
  const clock = parts.map((part) => String(part).padStart(2, '0')).join(':')
  return days > 0 ? `${days}:${clock}` : clock
}
