/** Whether it names a place on the web: nothing else that was typed becomes a link. */
export const isWebAddress = (address: string): boolean => /^https?:\/\//i.test(address)
