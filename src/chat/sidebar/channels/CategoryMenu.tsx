/*
 * Draws the context menu of one category's heading and turns its choices into calls on the props.
 * Reading and muting reach the callbacks as a list of channel ids, not as the category itself.
 * Muting waits for the answer before anything is announced or confirmed, while marking as read
 * counts as done at once. Whether editing and deleting are offered hangs on onEdit alone.
 */
import type { KnownText } from '@/core/KnownText'
import type { ChannelNotification } from '@/core/records'
import { removeItem } from '@/core/storage'
import { toast } from '@/core/toast'
import {
  ContextMenuCheckboxItem,
  ContextMenuContent,
  ContextMenuItem,
  ContextMenuSeparator,
  ContextMenuSub,
  ContextMenuSubContent,
  ContextMenuSubTrigger,
} from '@/ui/ContextMenuContent'
import { useTranslation } from '../../texts'
import { announceCategoryMuted, announceCategoryRead } from './categoryAnnouncements'
import type { Section } from './channelSections'
import { headingId } from './headingId'

type CategoryMenuProps = {
  section: Section
  isCollapsed: boolean
  onToggleCollapse(): void
  onCollapseAll(): void
  onMarkRead(channelIds: string[]): void
  /** Answers null when it has not happened. */
  onMute(channelIds: string[], isMuted: boolean, mutedUntil: ChannelNotification['mutedUntil']): Promise<object | null>
  /** Missing for those who may not change categories. */
  onEdit?(): void
  onDelete?(): void
}

/**
 * Each pair holds the text shown and the value sent, so choosing '1 Jam' sends '1h'. The text is
 * also the React key of its item, so no two may be alike. Here null means a mute without an end.
 */
const durations: [KnownText, ChannelNotification['mutedUntil']][] = [
  ['15 Menit', '15m'],
  ['1 Jam', '1h'],
  ['8 Jam', '8h'],
  ['24 Jam', '24h'],
  ['Sampai diaktifkan kembali', null],
]

/** For the heading of a category. */
export function CategoryMenu({ section, isCollapsed, ...on }: CategoryMenuProps) {
  const { t } = useTranslation()
  // A category without channels gives an empty list, and the callbacks are still called with it.
  const channelIds = section.channels.map(({ id }) => id)

  const markRead = () => {
    on.onMarkRead(channelIds)
    announceCategoryRead(section.id, channelIds)
    toast.success(t('Semua channel di kategori ini ditandai telah dibaca'))
  }
  const mute = async (duration: KnownText, mutedUntil: ChannelNotification['mutedUntil']) => {
    // An answer of null ends it here, so that neither the announcement nor the toast tells of a
    // mute that did not happen. For '8 Jam' the callback gets true and '8h', and the announcement
    // gets the untranslated text '8 Jam'.
    if (!(await on.onMute(channelIds, true, mutedUntil))) return
    announceCategoryMuted(section.id, duration)
    toast.success(t('Kategori dibisukan selama {{duration}}', { duration: t(duration) }))
  }
  const unmute = async () => {
    // The null is the same as for a mute without an end: only the false before it tells the two
    // apart. The stored entry goes after the answer, so a refused attempt leaves it in place.
    if (await on.onMute(channelIds, false, null)) removeItem('quorvane_category_muted', section.id)
  }
  const copyId = () => {
    void navigator.clipboard.writeText(section.id)
    toast.success(t('ID kategori disalin ke papan klip'))
  }

  return (
    <ContextMenuContent aria-labelledby={headingId(section.id)}>
      <ContextMenuItem inset onSelect={markRead}>
        {t('Mark As Read')}
      </ContextMenuItem>
      <ContextMenuSeparator />
      <ContextMenuCheckboxItem checked={isCollapsed} onCheckedChange={on.onToggleCollapse}>
        {t('Collapse Category')}
      </ContextMenuCheckboxItem>
      <ContextMenuItem inset onSelect={on.onCollapseAll}>
        {t('Collapse All Categories')}
      </ContextMenuItem>
      <ContextMenuSeparator />
      <ContextMenuSub>
        <ContextMenuSubTrigger inset>{t('Mute Category')}</ContextMenuSubTrigger>
        <ContextMenuSubContent>
          {durations.map(([duration, mutedUntil]) => (
            <ContextMenuItem key={duration} onSelect={() => mute(duration, mutedUntil)}>
              {t(duration)}
            </ContextMenuItem>
          ))}
        </ContextMenuSubContent>
      </ContextMenuSub>
      {section.channels.some(({ isMuted }) => isMuted) && (
        <ContextMenuItem inset onSelect={unmute}>
          {t('Bunyikan kategori')}
        </ContextMenuItem>
      )}
      {on.onEdit && (
        <>
          <ContextMenuSeparator />
          <ContextMenuItem inset onSelect={on.onEdit}>
            {t('Edit Category')}
          </ContextMenuItem>
          <ContextMenuItem inset variant="destructive" onSelect={on.onDelete}>
            {t('Delete Category')}
          </ContextMenuItem>
        </>
      )}
      <ContextMenuSeparator />
      <ContextMenuItem inset onSelect={copyId}>
        {t('Copy Category ID')}
      </ContextMenuItem>
    </ContextMenuContent>
  )
}
