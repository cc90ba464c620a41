/** The button of a channel or category. Its menu is named after it, and a dialog opened from there gives the focus back to it. */
export const headingId = (id: string): string => `sidebar-${id}`
