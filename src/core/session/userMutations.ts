import { useState } from 'react'
import { isSuccess, refusalMessage, request } from '../http'
import { isRecord, type UnknownRecord } from '../shapes'

type Options = { onSuccess?(user: UnknownRecord): void; onError?(failure: Error): void }

function useOwnChange<T>({ onSuccess, onError }: Options) {
  const [isPending, setIsPending] = useState(false)

  /** Rejects with the service's own sentence when the change wasn't taken: a name is only worth showing once it is saved. */
  const mutateAsync = async (input: T): Promise<void> => {
    setIsPending(true)
    const { status, body } = await request('PATCH', '/v1/users/me', input)
    setIsPending(false)
    if (isSuccess(status) && isRecord(body)) return onSuccess?.(body)
    const failure = new Error(refusalMessage(body))
    onError?.(failure)
    throw failure
  }

  const mutate = (input: T): void => void mutateAsync(input).catch(() => undefined) // `onError` has heard of it
  return { isPending, mutate, mutateAsync }
}

/** Changes of the signed-in user's own record. `onSuccess` gets the user as the service has it now. */
export const userMutations = {
  useUpdateName: (options: Options = {}) => useOwnChange<{ firstName: string; lastName: string }>(options),
  useUpdateUsername: (options: Options = {}) => useOwnChange<{ username: string }>(options),
}
