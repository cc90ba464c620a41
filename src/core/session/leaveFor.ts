/** Leaves this page for another one. Nothing after it runs for long. */
export const leaveFor = (address: string): void => window.location.assign(address)
