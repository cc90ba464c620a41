/*
 * Draws one playlist entry as a row: its place or a play mark, a wide button that plays it, and a
 * menu to move or remove it. The row holds no state; what it offers follows from the flags it is
 * given, and each choice is passed on to `actions`. The menu stands beside the play button, not
 * inside it, so opening it doesn't start the video.
 */
import { EllipsisVertical, GripVertical, ListStart, Play, Trash2 } from 'lucide-react'
import { DropdownMenu, DropdownMenuContent, DropdownMenuItem, DropdownMenuTrigger } from '@/ui/DropdownMenu'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { VideoPicture } from '../search/VideoPicture'
import type { WatchActions } from '../shared/watchActions'
import { useTranslation } from '../texts'
import type { WatchTogetherVideo } from '../WatchTogetherVideo'
import type { RowDrag } from './useRowDrag'

type PlaylistRowProps = {
  entry: WatchTogetherVideo
  /**
   * Counts from 0 and is shown one higher. The menu's actions get it together with the entry.
   */
  index: number
  /**
   * The playing entry shows a play mark for its number, and has neither the drag handle nor "Play
   * next", even for someone who may edit.
   */
  isActive: boolean
  /**
   * Picture of whoever added the entry. When that name is missing, the avatar goes by 'User'.
   */
  adderPicture?: string | null
  /**
   * On hover the number gives way to the drag handle; without this right the number stays.
   */
  canEdit: boolean
  /**
   * Decides whether there is a menu at all, so "Play next" needs this as well as `canEdit`. An
   * empty span takes the menu's place, which keeps the columns of all rows in line.
   */
  canRemove: boolean
  /**
   * Left out for those who may not reorder: the row then gets no drag handlers.
   */
  drag?: RowDrag
  actions: WatchActions
}

export function PlaylistRow({ entry, index, isActive, adderPicture, canEdit, canRemove, drag, actions }: PlaylistRowProps) {
  const { t } = useTranslation()
  // The two flags are only for styling and are taken out here, because the rest is spread onto the
  // `li`, where they would end up as unknown attributes.
  const { isDragged, isOver, ...handlers } = drag ?? {}
  return (
    <li
      className={mergeClassNames(
        'group relative flex h-14 items-center gap-2 rounded-lg pr-1 pl-1 hover:bg-hover',
        isActive && 'bg-accent',
        isDragged && 'opacity-50',
        isOver && 'inset-ring-2 inset-ring-link',
      )}
      {...handlers}
    >
      <span className="grid w-6 shrink-0 place-items-center text-xs text-quiet tabular-nums">
        {isActive ? (
          <Play aria-label={t('Playing')} className="size-3.5 fill-current text-link" />
        ) : (
          <span className={canEdit ? 'group-hover:hidden' : undefined}>{index + 1}</span>
        )}
        {canEdit && !isActive && (
          <span title={t('Tarik untuk atur urutan')} className="hidden cursor-grab group-hover:block">
            <GripVertical aria-hidden className="size-4" />
          </span>
        )}
      </span>
      <button
        type="button"
        className="flex min-w-0 flex-1 cursor-pointer items-center gap-3 rounded-md text-left outline-offset-0"
        onClick={() => actions.onPlayPlaylistItem(entry)}
      >
        <span className="relative h-11 w-20 shrink-0 overflow-hidden rounded-md bg-field">
          <VideoPicture video={entry} />
          {isActive ? (
            <span className="absolute inset-0 grid place-items-center bg-black/45 text-2xs font-bold text-white">{t('Playing')}</span>
          ) : (
            entry.duration && (
              <span className="absolute right-1 bottom-1 rounded-sm bg-black/75 px-1 text-3xs font-semibold text-white tabular-nums">
                {entry.duration}
              </span>
            )
          )}
        </span>
        <span className="min-w-0 flex-1">
          <span className="block truncate text-sm/5 font-semibold">{entry.title}</span>
          <span className="block truncate text-xs/4 text-quiet">{entry.channel}</span>
        </span>
        <span className="flex shrink-0 items-center gap-1.5 text-xs text-quiet">
          <UserAvatar name={entry.addedBy ?? 'User'} imageUrl={adderPicture} size={20} />
          <span className="max-w-30 truncate @max-md:hidden">{entry.addedBy}</span>
        </span>
      </button>
      {canRemove ? (
        <DropdownMenu>
          <DropdownMenuTrigger asChild>
            <IconButton icon={EllipsisVertical} label={t('Opsi video')} className="pointer-coarse:size-10" />
          </DropdownMenuTrigger>
          <DropdownMenuContent align="end" className="z-400">
            {canEdit && !isActive && (
              <DropdownMenuItem onSelect={() => actions.onPlayNext(index, entry)}>
                <ListStart aria-hidden />
                {t('Play next')}
              </DropdownMenuItem>
            )}
            <DropdownMenuItem variant="destructive" onSelect={() => actions.onRemovePlaylistItem(index, entry)}>
              <Trash2 aria-hidden />
              {t('Hapus')}
            </DropdownMenuItem>
          </DropdownMenuContent>
        </DropdownMenu>
      ) : (
        <span className="w-8 shrink-0" />
      )}
    </li>
  )
}
