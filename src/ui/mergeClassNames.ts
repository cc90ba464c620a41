import { type ClassValue, clsx } from 'clsx'
import { extendTailwindMerge } from 'tailwind-merge'

/** The names that the style sheet adds to the usual ones: without them `text-2xs` would pass for a colour. */
const merge = extendTailwindMerge({
  extend: {
    theme: { text: ['3xs', '2xs'], radius: ['menu', 'tile'], shadow: ['float', 'near', 'rest'] },
  },
})

/** Joins class lists; where two utilities conflict, the later one wins. */
export const mergeClassNames = (...classes: ClassValue[]): string => merge(clsx(classes))
