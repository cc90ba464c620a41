import { isWebAddress } from '@/core/isWebAddress'
import type { ProfileLink } from './profileWidgets'

/** Null when a part is missing. An address without a scheme is one of the web. */
export function newLink(label: string, address: string): ProfileLink | null {
  const url = address.trim()
  if (!label.trim() || !url) return null
  return { id: `link_${Date.now()}`, label: label.trim(), url: isWebAddress(url) ? url : `https://${url}` }
}
