/*
 * Shows the shared playlist as rows, or a single card when a video plays without any list. It
 * works out for each row what this person may do and whose picture belongs to it, and passes
 * `actions` through untouched; dropping a dragged row ends in `onReorderPlaylist`.
 */
import type { CallParticipant } from '@/core/socketEvents'
import { LongList } from '@/ui/lists/LongList'
import { VideoPicture } from '../search/VideoPicture'
import type { Watcher, WatchTogetherState } from '../shared/WatchTogetherState'
import type { WatchActions } from '../shared/watchActions'
import { useTranslation } from '../texts'
import type { WatchTogetherVideo } from '../WatchTogetherVideo'
import { PlaylistRow } from './PlaylistRow'
import { useRowDrag } from './useRowDrag'

type WatchTogetherPlaylistProps = {
  state: WatchTogetherState
  me: Watcher
  participants: CallParticipant[]
  ytVideos: readonly WatchTogetherVideo[]
  canEdit: boolean
  actions: WatchActions
}

export function WatchTogetherPlaylist({ state, me, participants, ytVideos, canEdit, actions }: WatchTogetherPlaylistProps) {
  const { ytPlaylist, activeVideoId } = state
  const drag = useRowDrag(actions.onReorderPlaylist)
  // Goes by name, since an entry keeps just the name of its adder. Someone who is not among the
  // participants gets no picture.
  const pictureOf = (name?: string) => (name === me.name ? me.avatar : participants.find(({ userName }) => userName === name)?.userAvatar)
  // With neither a list nor an active video, the empty list below is drawn instead.
  if (ytPlaylist.length === 0 && activeVideoId)
    return <NowPlaying id={activeVideoId} video={ytVideos.find(({ id }) => id === activeVideoId)} />
  return (
    <LongList items={ytPlaylist} className="min-h-0 flex-1 overflow-y-auto pb-3">
      {(entry) => {
        // Compares objects, not ids: a video that was added twice as two entries keeps two places,
        // though both are marked active while it plays.
        const index = ytPlaylist.indexOf(entry)
        // Who may edit can remove any entry, others just those added under their own name.
        return (
          <PlaylistRow
            entry={entry}
            index={index}
            isActive={entry.id === activeVideoId}
            adderPicture={pictureOf(entry.addedBy)}
            canEdit={canEdit}
            canRemove={canEdit || entry.addedBy === me.name}
            drag={canEdit ? drag.row(index) : undefined}
            actions={actions}
          />
        )
      }}
    </LongList>
  )
}

/**
 * `video` is missing when the playing one is not among `ytVideos`; the id alone then serves the
 * picture, and fixed words stand in for title and channel.
 */
function NowPlaying({ id, video }: { id: string; video?: WatchTogetherVideo }) {
  const { t } = useTranslation()
  return (
    <div className="flex items-center gap-3 rounded-lg bg-accent p-2">
      <span className="relative h-11 w-20 shrink-0 overflow-hidden rounded-md bg-field">
        <VideoPicture video={video ?? { id, thumbnail: '' }} />
        <span className="absolute inset-0 grid place-items-center bg-black/45 text-2xs font-bold text-white">{t('Playing')}</span>
      </span>
      <span className="min-w-0 flex-1">
        <span className="block truncate text-sm/5 font-semibold">{video?.title ?? t('Sedang diputar')}</span>
        <span className="block truncate text-xs/4 text-quiet">{video?.channel ?? 'YouTube'}</span>
      </span>
    </div>
  )
}
