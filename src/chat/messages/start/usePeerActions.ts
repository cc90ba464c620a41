import { useState } from 'react'
import { apiClient } from '@/core/http'
import type { Friend } from '@/core/records'
import { isRefused } from '@/core/services/answers'
import { friendsApi } from '@/core/services/friendsApi'
import { readItem, writeItem } from '@/core/storage'
import { toast } from '@/core/toast'
import type { Translate } from '@/ui/translation/translate'
import type { DmPeer } from './resolveDmPeer'

/** What the conversation knows of the reader's friends. */
export type FriendsOfReader = {
  allFriends: Friend[]
  onAddFriend?(nameOrUsername: string, userId: string): unknown
  onDeleteFriend?(userId: string): unknown
}

/** Befriending and blocking the people of direct conversations. `notice` says in place what came of the last step. */
export function usePeerActions(friends: FriendsOfReader | undefined, t: Translate) {
  const [blockedUserIds, setBlockedUserIds] = useState(() => readItem('quorvane_blocked_users'))
  const [removedFriendIds, setRemovedFriendIds] = useState<ReadonlySet<string>>(new Set())
  const [notice, setNotice] = useState({ peerId: '', text: '' })

  const tell = ({ id }: DmPeer, text: string) => {
    setNotice({ peerId: id, text })
    toast(text)
  }

  async function attempt(peer: DmPeer, act: () => unknown, done: string, failed: string) {
    try {
      tell(peer, isRefused(await act()) ? failed : done)
    } catch {
      tell(peer, failed)
    }
  }

  const isFriend = ({ id }: DmPeer) => !removedFriendIds.has(id) && Boolean(friends?.allFriends.some((friend) => friend.id === id))
  const isBlocked = ({ id }: DmPeer) => blockedUserIds.includes(id)

  return {
    isFriend,
    isBlocked,
    noticeFor: ({ id }: DmPeer) => (notice.peerId === id ? notice.text : ''),

    toggleFriend(peer: DmPeer) {
      const { id, username, name } = peer
      if (isFriend(peer)) {
        setRemovedFriendIds(new Set([...removedFriendIds, id]))
        const remove = () => (friends?.onDeleteFriend ?? friendsApi.deleteFriend)(id)
        return attempt(peer, remove, t('Teman dihapus'), t('Gagal menghapus teman'))
      }
      setRemovedFriendIds(new Set([...removedFriendIds].filter((removed) => removed !== id)))
      const add = () => (friends?.onAddFriend ?? friendsApi.sendFriendRequest)(username || name, id)
      return attempt(peer, add, t('Permintaan pertemanan terkirim!'), t('Gagal mengirim permintaan pertemanan'))
    },

    toggleBlocked(peer: DmPeer) {
      const { id } = peer
      const wasBlocked = isBlocked(peer)
      const ids = wasBlocked ? blockedUserIds.filter((blocked) => blocked !== id) : [...blockedUserIds, id]
      setBlockedUserIds(ids)
      writeItem('quorvane_blocked_users', ids)
      if (!wasBlocked) void apiClient.post('/v1/community/users/block', { targetUserId: id })
      tell(peer, wasBlocked ? t('Pengguna telah dibuka blokirnya') : t('Pengguna berhasil diblokir'))
    },
  }
}
