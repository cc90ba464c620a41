/*
 * Turns what a person does in the pane into changes to the playlist, the video and the host's
 * role. An action that changes something writes this person's own copy first, then sends the
 * change to the others through `share`, `act` or `startForAll`. Most actions begin with a check of
 * the right and end early with a refusal. State is read afresh inside each action, since events
 * from others may have replaced it since the last one.
 */
import type { CallParticipant } from '@/core/socketEvents'
import { moved, movedNext } from '../playlist/playlistOrder'
import { lookupVideoByUrl } from '../search/lookupVideoByUrl'
import { extractVideoId, videoThumbnailUrl } from '../search/videoAddress'
import type { WatchTogetherVideo } from '../WatchTogetherVideo'
import type { WatchTogether } from './createWatchTogether'

export type WatchActions = ReturnType<typeof watchActions>

/** What people do with the playlist and the host's role. Each one checks the right first and says why it refuses. */
export function watchActions(watch: WatchTogether) {
  const { state, share, change, refuse, canEdit, isMeHost, act } = watch
  // Asks for the world at every call, because `meet` replaces it while these actions live on.
  const say = (...[text, values]: Parameters<ReturnType<WatchTogether['world']>['t']>) => watch.world().tell(watch.world().t(text, values))

  function takeRole(hostUserId: string, hostUserName: string, hostUserAvatar: string | null): void {
    // Written before `act`, whose `settle` makes this person the host when it finds none.
    change({ hostUserId, hostUserName, hostUserAvatar })
    act('YOUTUBE_CHANGE_HOST', { hostUserId, hostUserName, hostUserAvatar })
  }

  return {
    onAddToQueue(video: WatchTogetherVideo) {
      if (!canEdit()) return refuse('Hanya host yang dapat menambah video ke playlist saat ini.')
      const { ytPlaylist, activeVideoId } = state.read()
      const isListed = ytPlaylist.some(({ id }) => id === video.id)
      // With nothing on screen the video starts at once, even when it is already listed; only the
      // adding below is skipped then.
      if (!activeVideoId) watch.startForAll(video.id)
      if (isListed) return
      share([...ytPlaylist, { ...video, addedBy: watch.world().me.name }])
      say('Ditambahkan ke playlist: {{title}}', { title: video.title })
    },

    onPlayPlaylistItem({ id }: WatchTogetherVideo) {
      if (!canEdit()) return refuse('Hanya host yang dapat mengganti video.')
      watch.startForAll(id)
    },

    onRemovePlaylistItem(index: number, entry: WatchTogetherVideo) {
      // Whoever added an entry may take it out of a locked list. The others accept that from a
      // non-editor only when the list they get is exactly one shorter and holds nothing new.
      if (!canEdit() && entry.addedBy !== watch.world().me.name) return refuse('Hanya host yang dapat menghapus video ini dari playlist.')
      const { ytPlaylist, activeVideoId } = state.read()
      const left = ytPlaylist.toSpliced(index, 1)
      share(left)
      say('Dihapus dari playlist: {{title}}', { title: entry.title })
      // The entry that followed now has the removed one's index: taking B from A, B, C leaves C at
      // 1. Taking C leaves nothing at 2, so B is next. An emptied list gives none, and the video
      // stays.
      const next = left[index] ?? left.at(-1)
      if (entry.id === activeVideoId && next) watch.playVideoForAll(next)
    },

    onPlayNext(index: number, entry: WatchTogetherVideo) {
      if (!canEdit()) return refuse('Hanya host yang dapat mengatur urutan playlist saat ini.')
      const { ytPlaylist, activeVideoId } = state.read()
      const next = movedNext(ytPlaylist, index, activeVideoId)
      // Compared by identity: the very same array back means nothing to send or announce.
      if (next === ytPlaylist) return
      share(next)
      say('Akan diputar berikutnya: {{title}}', { title: entry.title })
    },

    onReorderPlaylist(from: number, to: number) {
      if (!canEdit()) return refuse('Hanya host yang dapat mengatur urutan playlist saat ini.')
      share(moved(state.read().ytPlaylist, from, to))
    },

    /** `known`: the results on screen, which may hold the video already. Answers whether the text linked one. */
    onPasteUrl(text: string, known: readonly WatchTogetherVideo[]): boolean {
      const id = extractVideoId(text)
      if (!id) return false
      if (!canEdit()) {
        // Still true after a refusal, as the text did hold a link.
        refuse('Hanya host yang dapat memasukkan URL video saat ini.')
        return true
      }
      const found = known.find((video) => video.id === id)
      const thumbnail = videoThumbnailUrl(id)
      const makeshift = { id, title: `YouTube Video (${id})`, channel: 'YouTube', thumbnail, duration: '', uploadedAt: 'Baru saja' }
      watch.playVideoForAll(found ?? makeshift)
      // Playback doesn't wait for the lookup; without a result the makeshift name stays.
      if (!found) void lookupVideoByUrl(text).then((video) => video && nameVideo(video))
      return true
    },

    handleTransferHost({ userId, socketId, userName, userAvatar }: CallParticipant) {
      const name = userName || 'Member'
      takeRole(userId || socketId, name, userAvatar || null)
      say('Host dialihkan ke {{name}}!', { name })
    },

    handleClaimHost() {
      const { id, name, avatar } = watch.world().me
      takeRole(id, name, avatar)
      say('Kamu sekarang menjadi host!')
    },

    handleToggleAllowEveryone() {
      if (!isMeHost()) return refuse('Hanya host yang dapat mengubah izin pengeditan.')
      const allowEveryoneEdit = !state.read().allowEveryoneEdit
      change({ allowEveryoneEdit })
      act('YOUTUBE_TOGGLE_EDIT_PERMISSION', { allowEveryoneEdit })
    },

    handleJumpRelative(seconds: number) {
      if (!canEdit()) return refuse('Hanya host yang dapat mengubah timestamp.')
      // `seekTo` keeps the target within the video: 10 back from second 4 gives 0.
      watch.seekTo(watch.playback.position() + seconds)
    },
  }

  /** A linked video got a makeshift name until somebody knew its own; the others hear it with the next change. */
  function nameVideo({ id, title, channel, thumbnail }: WatchTogetherVideo): void {
    // Reads the list when the lookup answers, so changes made meanwhile survive; `addedBy` and
    // `duration` stay, and an entry removed by then isn't brought back.
    const named = state
      .read()
      .ytPlaylist.map((entry) => (entry.id === id ? { ...entry, title, channel, thumbnail, uploadedAt: 'Direct Link' } : entry))
    change({ ytPlaylist: named })
  }
}
