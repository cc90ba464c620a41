/*
 * The title bar of a call's channel, with a few faces and the switch for the chat. It serves a
 * running call and the lobby alike: the lobby hands in no people, so no faces appear there.
 */
import { MessageSquare, Volume2 } from 'lucide-react'
import { RoomHeaderTool } from '@/activities/stage/RoomHeaderTool'
import { mainTitleId } from '@/ui/page/mainTitleId'
import { SidebarToggleButton } from '@/ui/page/SidebarToggleButton'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { useTranslation } from '../texts'
import type { CallPerson } from '../tiles/useCallPeople'

/**
 * The title and people are drawn here, while the chat and the channel list are owned by the parent
 * and only reported back through the two callbacks.
 */
type CallHeaderProps = {
  title: string
  people: CallPerson[]
  isChatOpen: boolean
  /** In the chat. */
  hasNews: boolean
  onToggleChat(): void
  onOpenMobileChannels(): void
}

/**
 * Takes the first person as the own one, so the order of the list matters.
 */
export function CallHeader({ title, people: [own, ...others], isChatOpen, ...props }: CallHeaderProps) {
  const { t } = useTranslation()
  // At most four faces: the first three others, then the own one last. With five people in the
  // call, the fourth of the others is left out, and no number tells of it.
  const faces = own ? [...others.slice(0, 3), own] : []
  return (
    <header className="flex h-12 shrink-0 items-center gap-2 px-2">
      <SidebarToggleButton onClick={props.onOpenMobileChannels} className="size-10 md:size-9" />
      <Volume2 aria-hidden className="size-4.75 shrink-0 text-quiet lg:ml-1.5" strokeWidth={1.75} />
      <h1 id={mainTitleId} className="min-w-0 flex-1 truncate text-base/5 font-bold">
        {title}
      </h1>
      <div className="flex shrink-0 -space-x-1.5 pr-1">
        {faces.map(({ key, name, imageUrl, isOwn }) => (
          <UserAvatar
            key={key}
            name={name}
            imageUrl={imageUrl}
            size={24}
            tooltipText={isOwn ? t('{{name}} (Anda)', { name }) : name}
            className="ring-2 ring-background"
          />
        ))}
      </div>
      <RoomHeaderTool
        icon={MessageSquare}
        label={t(isChatOpen ? 'Sembunyikan Obrolan' : 'Buka Obrolan Suara')}
        isActive={isChatOpen}
        hasNews={props.hasNews}
        onClick={props.onToggleChat}
      />
    </header>
  )
}
