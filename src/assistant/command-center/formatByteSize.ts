/**
 * Turns a byte count into a label in steps of 1024, so 1536 becomes 1.5 KB.
 */
const kilobyte = 1024
const megabyte = kilobyte * kilobyte

export function formatByteSize(bytes: number): string {
  if (bytes < kilobyte) return `${bytes} B`
  if (bytes < megabyte) return `${(bytes / kilobyte).toFixed(1)} KB`
  return `${(bytes / megabyte).toFixed(1)} MB`
}
