const names = new Set(['localhost', '127.0.0.1', '[::1]'])

/** A foreign page could reach this machine by a name of its own whose address it changes. */
export const isLocalHost = (host = ''): boolean => names.has(host.toLowerCase().replace(/:\d+$/, ''))
