import { useWhereabouts } from '@/core/whereabouts'

/** By what name everybody knows the sender of an event, which may claim any other. */
export function useNameOf(): (from: { userId?: string }) => string | undefined {
  const { people } = useWhereabouts()
  return ({ userId }) => people.find(({ id }) => id === userId)?.name
}
