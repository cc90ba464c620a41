/*
 * Puts the active thread's panel in a column beside the conversation on wide screens and in a
 * sheet on narrower ones. Both hold the same `panel` element and close through
 * `setActiveThread(null)`. The sheet brings its own focus and dismissal, which `focusTextByMouse`
 * adjusts; the column has neither, so `Beside` adds them.
 */
import { type KeyboardEvent, type ReactNode, useId, useRef } from 'react'
import { useTakenCorner } from '@/calls/floating/useCallHasRow'
import type { CurrentUser } from '@/core/records'
import { Sheet, SheetContent } from '@/ui/Sheet'
import { BREAKPOINTS } from '@/ui/tokens'
import { useDeviceMode } from '@/ui/useDeviceMode'
import { useLastShown } from '@/ui/useLastShown'
import { hasKeyboard } from '../composer/placeCaret'
import { focusText, useTextFocus } from '../composer/useTextFocus'
import { ThreadPanel } from './ThreadPanel'
import { threadKey } from './threadTexts'
import type { Threads } from './useThreads'

type ThreadDrawerProps = { threads: Threads; currentUser: CurrentUser | null }

/** On a phone the keyboard would come up over what there is to read. */
const focusTextByMouse = (event: Event) => {
  // The sheet's own choice of focus is cancelled only when `focusText` reports success; otherwise
  // the sheet places the focus itself.
  if (hasKeyboard() && focusText(event.currentTarget)) event.preventDefault()
}

/** The open thread beside its channel's conversation; over it where there is no room for both. */
export function ThreadDrawer({ threads, currentUser }: ThreadDrawerProps) {
  const { activeThread, isThreadDrawerOpen, setActiveThread } = threads
  // A width exactly at the breakpoint already counts as wide.
  const isBeside = useDeviceMode().width >= BREAKPOINTS.DESKTOP
  const titleId = useId()
  const thread = useLastShown(activeThread)

  const close = () => setActiveThread(null)
  // The key gives another thread a fresh panel, with no request state or scroll position left
  // over. Because it prefers `clientId`, a thread whose id changes from “c1” to “42” keeps key
  // “c1” and isn't mounted anew.
  const panel = thread && <ThreadPanel key={threadKey(thread)} {...{ thread, threads, currentUser, titleId }} onClose={close} />
  if (isBeside) {
    return (
      isThreadDrawerOpen && (
        <Beside key={thread && threadKey(thread)} titleId={titleId} onClose={close}>
          {panel}
        </Beside>
      )
    )
  }
  return (
    <Sheet open={isThreadDrawerOpen} onOpenChange={close}>
      <SheetContent hideCloseButton aria-labelledby={titleId} onOpenAutoFocus={focusTextByMouse} className="w-full gap-0 sm:max-w-115">
        {panel}
      </SheetContent>
    </Sheet>
  )
}

/**
 * The hooks sit here and not in `ThreadDrawer` so that they are in force only while the column is
 * mounted. The key given by `ThreadDrawer` mounts it again for each thread.
 */
function Beside({ titleId, onClose, children }: { titleId: string; onClose(): void; children: ReactNode }) {
  const panel = useRef<HTMLDivElement>(null)
  useTakenCorner()
  useTextFocus(panel)

  const closeOnEscape = (event: KeyboardEvent) => {
    // Something inside the panel that has used Escape for itself calls `preventDefault`, and then
    // the thread stays open. React also bubbles keys out of portals rendered within the panel.
    if (event.key === 'Escape' && !event.defaultPrevented) onClose()
  }
  return (
    <div
      ref={panel}
      role="dialog"
      aria-labelledby={titleId}
      onKeyDown={closeOnEscape}
      className="flex w-[42%] max-w-115 shrink-0 animate-fade-in flex-col border-l border-line"
    >
      {children}
    </div>
  )
}
