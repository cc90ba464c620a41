import { useRef } from 'react'
import type { Category, Channel } from '@/core/records'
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
import { bucketId } from './channelSections'
import { headingId } from './headingId'

type ChannelListMenuProps = {
  /** The channel whose row was clicked: the menu then begins with its way to another category. */
  channel?: Channel
  categories: Category[]
  isHidingMuted: boolean
  /** This and the next two are missing for those who may not change channels. */
  onMove?(channelId: string, sectionId: string): void
  onOpenCreateChannel?(): void
  onOpenCreateCategory?(): void
  onToggleMuted(): void
  onOpenInvite?(): void
}

/** For the whole channel list, wherever it is clicked but on the heading of a category. */
export function ChannelListMenu({ channel, categories, isHidingMuted, onMove, ...on }: ChannelListMenuProps) {
  const { t } = useTranslation()
  const movedId = useRef('')

  const move = (channelId: string, sectionId: string) => {
    movedId.current = channelId
    onMove?.(channelId, sectionId)
  }
  /** The row that had the focus is gone: there is a new one where the channel stands now. */
  const followChannel = (event: Event) => {
    if (!movedId.current) return
    event.preventDefault()
    document.getElementById(headingId(movedId.current))?.focus()
    movedId.current = ''
  }
  return (
    <ContextMenuContent
      className="max-w-[min(18rem,var(--radix-popper-available-width))]"
      aria-labelledby={channel && headingId(channel.id)}
      onCloseAutoFocus={followChannel}
    >
      {channel && onMove && (
        <>
          <ContextMenuSub>
            <ContextMenuSubTrigger inset>{t('Pindahkan ke Kategori')}</ContextMenuSubTrigger>
            <ContextMenuSubContent className="max-h-(--radix-context-menu-content-available-height) overflow-y-auto">
              {[{ id: bucketId, name: t('Tanpa Kategori') }, ...categories].map(({ id, name }) => (
                <ContextMenuCheckboxItem
                  key={id}
                  checked={(channel.categoryId || bucketId) === id}
                  onCheckedChange={() => move(channel.id, id)}
                >
                  <span className="max-w-56 truncate">{name}</span>
                </ContextMenuCheckboxItem>
              ))}
            </ContextMenuSubContent>
          </ContextMenuSub>
          <ContextMenuSeparator />
        </>
      )}
      <ContextMenuCheckboxItem checked={isHidingMuted} onCheckedChange={on.onToggleMuted}>
        {t('Hide Muted Channels')}
      </ContextMenuCheckboxItem>
      {(on.onOpenCreateChannel || on.onOpenInvite) && <ContextMenuSeparator />}
      {on.onOpenCreateChannel && (
        <ContextMenuItem inset onSelect={on.onOpenCreateChannel}>
          {t('Create Channel')}
        </ContextMenuItem>
      )}
      {on.onOpenCreateCategory && (
        <ContextMenuItem inset onSelect={on.onOpenCreateCategory}>
          {t('Create Category')}
        </ContextMenuItem>
      )}
      {on.onOpenInvite && (
        <ContextMenuItem inset onSelect={on.onOpenInvite}>
          {t('Invite to Colony')}
        </ContextMenuItem>
      )}
    </ContextMenuContent>
  )
}
