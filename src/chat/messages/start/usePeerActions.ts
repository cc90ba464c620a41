import { useState } from 'react'
import type { Friend } from '@/core/records'
import { refusalReason } from '@/core/refusalReason'
import { isRefused, type Reply } from '@/core/services/answers'
import { friendsApi } from '@/core/services/friendsApi'
import { toast } from '@/core/toast'
import type { Translate } from '@/ui/translation/translate'
import type { DmPeer } from './resolveDmPeer'

/** What the conversation knows of the reader's friends. */
export type FriendsOfReader = {
  allFriends: Friend[]
  onAddFriend?(nameOrUsername: string, userId: string): unknown
  onDeleteFriend?(userId: string): unknown
  blockedIds?: string[]
  onBlock?(userId: string, isBlocked: boolean): Promise<Reply>
}

/** Befriending and blocking the people of direct conversations. `notice` says in place what came of the last step. */
export function usePeerActions(friends: FriendsOfReader | undefined, t: Translate) {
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
  const isBlocked = ({ id }: DmPeer) => friends?.blockedIds?.includes(id) ?? false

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

    async toggleBlocked(peer: DmPeer) {
      const wasBlocked = isBlocked(peer)
      const reply = await (friends?.onBlock ?? friendsApi.block)(peer.id, !wasBlocked)
      if (isRefused(reply)) tell(peer, refusalReason(reply.message, t) || t('Layanan tidak menjawab. Tidak ada yang berubah.'))
      else tell(peer, wasBlocked ? t('Pengguna telah dibuka blokirnya') : t('Pengguna berhasil diblokir'))
    },
  }
}
