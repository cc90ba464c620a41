/*
 * Draws the button that opens the sidebar on screens below `lg`, and marks it when one of the
 * channels is an unread conversation.
 */
import { PanelLeft } from 'lucide-react'
import { useContext } from 'react'
import { isUnreadConversation } from '@/core/channelLists'
import { WhereaboutsContext } from '@/core/whereabouts'
import { Button } from '../Button'
import { mergeClassNames } from '../mergeClassNames'
import { newsDot } from '../newsDot'
import { Tooltip } from '../Tooltip'
import { useTranslation } from '../texts'

type SidebarToggleButtonProps = { onClick?(): void; className?: string }

/** Opens the sidebar drawer where the sidebar itself has no room. Its dot says that somebody has written to this person in private. */
export function SidebarToggleButton({ onClick, className }: SidebarToggleButtonProps) {
  const { t } = useTranslation()
  // Without a value in the context this is undefined, which counts as no news.
  const hasNews = useContext(WhereaboutsContext)?.channels.some(isUnreadConversation)
  const name = t('Buka Menu Sidebar')
  // The dot can only be seen, so the same news is put into words for the hint and for screen
  // readers.
  const label = hasNews ? `${name}: ${t('Belum dibaca')}` : name
  // Stands after the hooks because React needs the same hooks in the same order on every render,
  // with or without `onClick`.
  if (!onClick) return null
  return (
    <Tooltip label={label} side="bottom" delay={200}>
      <Button
        type="button"
        variant="ghost"
        size="icon-sm"
        aria-label={label}
        className={mergeClassNames('text-quiet lg:hidden', hasNews && newsDot, className)}
        onClick={onClick}
      >
        <PanelLeft aria-hidden className="size-5" strokeWidth={1.75} />
      </Button>
    </Tooltip>
  )
}
