/*
 * Tells whether a person is a friend or blocked, and offers two toggles that turn each state
 * round. Both go through `attempt`, which sends the request and reports how it ended. The states
 * are read from the caller's lists on each render and are not changed here, so a toggle shows only
 * once those lists are updated.
 */
import { useState } from 'react'
import type { Friend } from '@/core/records'
import type { Reply } from '@/core/services/answers'
import { friendsApi } from '@/core/services/friendsApi'
import { toast } from '@/core/toast'
import { useRequest } from '@/ui/forms/useRequest'
import type { Translate } from '@/ui/translation/translate'
import type { DmPeer } from './resolveDmPeer'

/** What the conversation knows of the reader's friends. */
export type FriendsOfReader = {
  allFriends: Friend[]
  /** Nobody knows yet who they are. */
  isAwaited?: boolean
  onAddFriend?(nameOrUsername: string, userId: string): Promise<Reply>
  onDeleteFriend?(userId: string): Promise<Reply>
  blockedIds?: string[]
  onBlock?(userId: string, isBlocked: boolean): Promise<Reply>
}

/** Befriending and blocking somebody. `notice` says in place what came of the last step. */
export function usePeerActions(peer: DmPeer, friends: FriendsOfReader | undefined, t: Translate) {
  const { id, username, name } = peer
  const [notice, setNotice] = useState('')
  const acting = useRequest({ sideBySide: true })
  // Without the lists nobody counts as a friend or as blocked, so the toggles would then add and
  // block.
  const isFriend = friends?.allFriends.some((friend) => friend.id === id) ?? false
  const isBlocked = friends?.blockedIds?.includes(id) ?? false

  async function attempt(act: () => Promise<Reply>, done: string, failed: string) {
    // The old notice goes first: it takes precedence over `acting.problem` in the result and would
    // hide a new failure.
    setNotice('')
    // A falsy answer ends the step with no notice, which leaves the place to `acting.problem`.
    if (!(await acting.ask(act, failed))) return
    setNotice(done)
    toast(done)
  }

  return {
    isFriend,
    isBlocked,
    notice: notice || acting.problem,

    toggleFriend() {
      if (isFriend) {
        // The caller's handler comes before the service. Picked through `??`, the function is
        // called without its object, so neither may rely on `this`.
        const remove = () => (friends?.onDeleteFriend ?? friendsApi.deleteFriend)(id)
        return attempt(remove, t('Teman dihapus'), t('Gagal menghapus teman'))
      }
      // The username is an empty string when unknown, which `||` skips in favour of the name; `??`
      // would send the empty one.
      const add = () => (friends?.onAddFriend ?? friendsApi.sendFriendRequest)(username || name, id)
      return attempt(add, t('Permintaan pertemanan terkirim!'), t('Gagal mengirim permintaan pertemanan'))
    },

    toggleBlocked() {
      // `isBlocked` is the state before the step: true sends false and announces the unblocking.
      const done = isBlocked ? t('Pengguna telah dibuka blokirnya') : t('Pengguna berhasil diblokir')
      const block = () => (friends?.onBlock ?? friendsApi.block)(id, !isBlocked)
      return attempt(block, done, t('Blokir {{name}} gagal diubah', { name }))
    },
  }
}
