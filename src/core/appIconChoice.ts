/** A style of earlier days: it can still be drawn, but whoever had chosen it gets the product's own icon. */
export const retiredAppIcon = 'indigo'

export const currentAppIcon = (chosen: string): string => (chosen === retiredAppIcon ? 'default' : chosen)
