/*
 * Pins down what the callers of `createVariants` and `mergeClassNames` rely on when classes are
 * chosen and joined.
 */
import { expect, test } from 'vitest'
import { createVariants } from './createVariants'
import { mergeClassNames } from './mergeClassNames'

const resolve = createVariants('base', {
  variants: {
    size: { default: 'medium', compact: 'small' },
    isOpen: { true: 'open', false: 'shut' },
    depth: { 0: 'flat' },
  },
  defaultVariants: { size: 'default', isOpen: false },
  compoundVariants: [
    { size: ['default', 'compact'], class: 'sized' },
    { isOpen: true, className: 'ajar' },
  ],
})

// `null` switches a variant off instead of taking its default, so `sized` goes as well. `depth: 0`
// counts as a choice although 0 is falsy.
test.each([
  [{}, 'base medium shut sized'],
  [{ size: null }, 'base shut'],
  [{ size: '' as 'default' }, 'base medium shut'],
  [{ size: 'huge' as 'default' }, 'base shut'],
  [{ size: 'compact', isOpen: true }, 'base small open sized ajar'],
  [{ depth: 0, className: 'mine' }, 'base medium shut flat sized mine'],
] as const)('the variants %o give "%s"', (props, classes) => expect(resolve(props)).toBe(classes))

// These include the project's own class names: `text-3xs` must replace `text-2xs` but leave the
// colour `text-quiet` alone.
test.each([
  ['a later class wins', ['px-4 shadow-float', { 'px-2': true }, ['shadow-none']], 'px-2 shadow-none'],
  ['a size is no colour', ['text-2xs text-quiet', 'text-3xs'], 'text-quiet text-3xs'],
  ['empty values are dropped', [undefined, false, '', 'rounded-menu', 'rounded-lg'], 'rounded-lg'],
] as const)('joining classes: %s', (_, classes, joined) => expect(mergeClassNames(...classes)).toBe(joined))
