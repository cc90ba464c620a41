/*
 * Draws the header of a running activity: its name, the chat toggle, the link to copy, cinema mode
 * and closing. Chat and cinema tools appear only when their handlers are passed. The result of
 * copying drives the icon, colour and label of the link tool together, and a hidden status element
 * reads the same label out.
 */
import { Check, CircleAlert, Link, Maximize, MessageSquare, X } from 'lucide-react'
import { searchWith } from '@/core/address'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { mainTitleId } from '@/ui/page/mainTitleId'
import { SidebarToggleButton } from '@/ui/page/SidebarToggleButton'
import { SPACING } from '@/ui/tokens'
import { translateIfKnown } from '@/ui/translation/translate'
import { useCopied } from '@/ui/useCopied'
import type { ActivityApp } from '../catalogue/ActivityApp'
import { AppMark } from '../catalogue/AppMark'
import { useTranslation } from '../texts'
import { RoomHeaderTool } from './RoomHeaderTool'

type ActivityHeaderBarProps = {
  app: ActivityApp
  onClose(): void
  onToggleTheaterMode?(): void
  /** Where others join. Without it one is alone, and the link is the page's own address. */
  getLink?(): string
  /** The link makes members of those who come from outside. */
  isInvitation?: boolean
  isChatOpen?: boolean
  onToggleChat?(): void
  /**
   * Passed on to the chat tool, so it has no effect without onToggleChat.
   */
  hasNews?: boolean
  onOpenMobileChannels?(): void
  horizontalPadding?: string
  className?: string
}

/**
 * Builds the address from origin, path and query, so a hash is left out.
 */
function linkHere(appId: string): string {
  const { origin, pathname, search } = window.location
  // A query that already names an activity is kept whole, even if it names another one than appId.
  // Without one, the query is built by searchWith from the app's id.
  const isNamed = new URLSearchParams(search).has('activity')
  return origin + pathname + (isNamed ? search : searchWith({ activity: appId }))
}

/** The bar above a running activity. */
export function ActivityHeaderBar({ app, onClose, getLink, isChatOpen = false, className, ...props }: ActivityHeaderBarProps) {
  // These stay optional on purpose: their absence hides a tool, while the padding falls back to
  // the shared horizontal spacing.
  const { onToggleTheaterMode, onToggleChat, onOpenMobileChannels, horizontalPadding = SPACING.HORIZONTAL } = props
  const { t } = useTranslation()
  const { isCopied, isRefused, copy } = useCopied()
  // A refusal is checked first and tells the user to copy the address by hand. Then comes success,
  // and at rest the label depends on whether the link is an invitation.
  const linkLabel = isRefused
    ? t('Tautan tidak dapat disalin. Salin alamat halaman ini dari browser.')
    : isCopied
      ? t('Tautan aktivitas {{title}} berhasil disalin!', { title: app.title })
      : t(props.isInvitation ? 'Salin undangan ke colony ini' : 'Salin Tautan Aktivitas')
  // The link comes from getLink when there is one, else from linkHere. The same prop decides the
  // closing label: a shared activity ends for everyone, except 'screenshare', which is worded as
  // merely closing. The status element stays mounted while empty, because screen readers announce
  // changes to a live region more reliably than a new one.
  return (
    <header
      className={mergeClassNames('flex h-12 shrink-0 items-center gap-1 border-b border-line bg-background', horizontalPadding, className)}
    >
      <SidebarToggleButton onClick={onOpenMobileChannels} />
      <div className="flex min-w-0 flex-1 items-center gap-2 px-2">
        <AppMark app={app} />
        <h1 id={mainTitleId} className="truncate text-base/5 font-bold">
          {translateIfKnown(app.title, t)}
        </h1>
      </div>
      {onToggleChat && (
        <RoomHeaderTool
          icon={MessageSquare}
          label={t(isChatOpen ? 'Sembunyikan Obrolan' : 'Buka Obrolan')}
          isActive={isChatOpen}
          hasNews={props.hasNews}
          onClick={onToggleChat}
        />
      )}
      <RoomHeaderTool
        icon={isRefused ? CircleAlert : isCopied ? Check : Link}
        label={linkLabel}
        className={isRefused ? 'text-danger-text' : isCopied ? 'text-ok-text' : undefined}
        onClick={() => void copy(getLink?.() ?? linkHere(app.id))}
      />
      <span role="status" className="sr-only">
        {(isCopied || isRefused) && linkLabel}
      </span>
      {onToggleTheaterMode && <RoomHeaderTool icon={Maximize} label={t('Mode Sinematik (Layar Penuh)')} onClick={onToggleTheaterMode} />}
      <RoomHeaderTool
        icon={X}
        label={t(getLink && app.id !== 'screenshare' ? 'Akhiri untuk semua' : 'Tutup Aktivitas')}
        onClick={onClose}
      />
    </header>
  )
}
