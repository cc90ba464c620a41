/*
 * Builds the addresses that open a sharing service with a message filled in, and leaves out
 * services without an origin.
 */
import { wholeCharacters } from '@/core/wholeCharacters'

type Origins = { whatsapp: string; telegram: string }
type Message = { link: string; whatsapp: string; telegram: string }

/** Where a message goes that invites from outside; only the services that this deployment names. */
export function shareAddresses({ whatsapp, telegram }: Origins, message: Message): { name: string; address: string }[] {
  // Values are encoded one by one, so an & inside a message becomes %26 and cannot begin another
  // parameter.
  const address = (origin: string, path: string, values: Record<string, string>) =>
    `${origin}${path}?${Object.entries(values)
      .map(([name, value]) => `${name}=${encodeURIComponent(wholeCharacters(value))}`)
      .join('&')}`
  // An empty origin short-circuits to an empty address, which the filter then removes.
  return [
    { name: 'WhatsApp', address: whatsapp && address(whatsapp, '/send', { text: message.whatsapp }) },
    { name: 'Telegram', address: telegram && address(telegram, '/share/url', { url: message.link, text: message.telegram }) },
  ].filter((share) => share.address !== '')
}
