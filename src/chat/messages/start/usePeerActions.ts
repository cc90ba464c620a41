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
  /** Nobody knows yet who they are. */
  isAwaited?: boolean
  onAddFriend?(nameOrUsername: string, userId: string): unknown
  onDeleteFriend?(userId: string): unknown
  blockedIds?: string[]
  onBlock?(userId: string, isBlocked: boolean): Promise<Reply>
}

/** Befriending and blocking the people of direct conversations. `notice` says in place what came of the last step. */
export function usePeerActions(friends: FriendsOfReader | undefined, t: Translate) {
  const [notice, setNotice] = useState({ peerId: '', text: '' })

  const tell = ({ id }: DmPeer, text: string) => {
    setNotice({ peerId: id, text })
    toast(text)
  }

  async function attempt(peer: DmPeer, act: () => unknown, done: string, failed: string) {
    const answer = await act()
    tell(peer, isRefused(answer) ? refusalReason(answer.message, t) || failed : done)
  }

  const isFriend = ({ id }: DmPeer) => friends?.allFriends.some((friend) => friend.id === id) ?? false
  const isBlocked = ({ id }: DmPeer) => friends?.blockedIds?.includes(id) ?? false

  return {
    isFriend,
    isBlocked,
    noticeFor: ({ id }: DmPeer) => (notice.peerId === id ? notice.text : ''),

    toggleFriend(peer: DmPeer) {
      const { id, username, name } = peer
      if (isFriend(peer)) {
        const remove = () => (friends?.onDeleteFriend ?? friendsApi.deleteFriend)(id)
        return attempt(peer, remove, t('Teman dihapus'), t('Gagal menghapus teman'))
      }
      const add = () => (friends?.onAddFriend ?? friendsApi.sendFriendRequest)(username || name, id)
      return attempt(peer, add, t('Permintaan pertemanan terkirim!'), t('Gagal mengirim permintaan pertemanan'))
    },

    toggleBlocked(peer: DmPeer) {
      const wasBlocked = isBlocked(peer)
      const done = wasBlocked ? t('Pengguna telah dibuka blokirnya') : t('Pengguna berhasil diblokir')
      const block = () => (friends?.onBlock ?? friendsApi.block)(peer.id, !wasBlocked)
      return attempt(peer, block, done, t('Layanan tidak menjawab. Tidak ada yang berubah.'))
    },
  }
}
