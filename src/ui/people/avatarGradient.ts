const gradients = [
  'bg-linear-to-br from-blue-600 to-indigo-600',
  'bg-linear-to-br from-purple-600 to-violet-600',
  'bg-linear-to-br from-emerald-600 to-teal-600',
  'bg-linear-to-br from-amber-600 to-orange-600',
  'bg-linear-to-br from-rose-600 to-pink-600',
  'bg-linear-to-br from-cyan-600 to-blue-600',
] as const

/** The same name has the same colour everywhere and after every reload. */
export function avatarGradient(name = ''): (typeof gradients)[number] {
  let hash = 0
  // Only the shift wraps to 32 bits, the sum does not: `| 0` would give many names another colour.
  for (let at = 0; at < name.length; at++) hash = name.charCodeAt(at) + (hash << 5) - hash
  return gradients[Math.abs(hash) % gradients.length] ?? gradients[0]
}
