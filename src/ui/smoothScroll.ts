/** How a jump scrolls: glides, unless the person asked for less motion. */
export const smoothScroll = (): ScrollBehavior => (window.matchMedia?.('(prefers-reduced-motion: reduce)').matches ? 'instant' : 'smooth')
