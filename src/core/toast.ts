/**
 * The notifier for passing notices. It shows nothing: what a person must know stands in its place, next to what they
 * did. Callers hand it translated texts all the same, so that a visible one could take its place unchanged.
 */
type Options = { id?: string; duration?: number }
const silent = (_message?: unknown, _options?: Options): string => ''

export const toast = Object.assign(silent, {
  success: silent,
  info: silent,
  warning: silent,
  error: silent,
  message: silent,
  custom: silent,
  loading: silent,
  dismiss: (_id?: string): string => '',
  promise: <T>(value: T | (() => T), _options?: unknown): T => (typeof value === 'function' ? (value as () => T)() : value),
})
