/** People type domains with capitals, spaces or the "@" of an address. */
const plain = (typed: string): string => typed.toLowerCase().replace(/[\s@]/g, '')

export const hasDomain = (domains: string[] = [], domain: string): boolean => domains.some((known) => plain(known) === plain(domain))
