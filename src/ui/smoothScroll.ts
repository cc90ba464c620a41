/** Whether this person, or their device, asks for less motion. */
export const wantsLessMotion = (): boolean => document.documentElement.dataset.motion === 'less'

/** How a jump scrolls: glides, unless that is too much motion. */
export const smoothScroll = (): ScrollBehavior => (wantsLessMotion() ? 'instant' : 'smooth')
