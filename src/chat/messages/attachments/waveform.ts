const bars = 28

/** The same address always draws the same bars. Heights in percent. */
export function waveform(url: string): number[] {
  let hash = 0
  for (let at = 0; at < url.length; at++) hash = (Math.imul(hash, 31) + url.charCodeAt(at)) | 0
  return Array.from({ length: bars }, (_, bar) => Math.max(20, Math.floor(Math.abs(Math.sin((hash + bar * 17) * 0.45)) * 100)))
}
