import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { TabsList } from '../Tabs'
import { mainTitleId } from './mainTitleId'
import { SidebarToggleButton } from './SidebarToggleButton'

type TabBarProps = {
  /** Seen in the window's bar already, so only screen readers hear it here. */
  title: string
  onOpenSidebar(): void
  /** The page's actions, at its end. */
  actions?: ReactNode
  /** How many tabs have no number yet. They count as if they had one, so that nothing jumps when it comes. */
  awaited?: number
  /** The tabs. */
  children: ReactNode
}

/** The top bar of a page with tabs, which have a row of their own where they would be cut beside the actions. */
export function TabBar({ title, onOpenSidebar, actions, awaited = 0, children }: TabBarProps) {
  const bar = useRef<HTMLElement>(null)
  const rest = useRef<HTMLSpanElement>(null)

  useLayoutEffect(() => {
    const [header, room, tabs] = [bar.current, rest.current, bar.current?.querySelector('[data-slot=tabs-list]')]
    if (!header || !room || !tabs) return
    const arrange = () => {
      header.removeAttribute('data-tall')
      room.style.minWidth = `${awaited * 1.5}rem`
      header.toggleAttribute('data-tall', tabs.scrollWidth > tabs.clientWidth)
      room.style.minWidth = ''
    }
    arrange()
    const observer = new ResizeObserver(arrange)
    for (const part of [header, room, tabs]) observer.observe(part)
    return () => observer.disconnect()
  }, [awaited])

  return (
    <header
      ref={bar}
      className="flex min-h-12 shrink-0 items-center gap-1 border-b border-line px-2 data-tall:flex-wrap data-tall:gap-y-1.5 data-tall:py-1.5 sm:gap-2 lg:px-4"
    >
      <h1 id={mainTitleId} className="sr-only">
        {title}
      </h1>
      <SidebarToggleButton onClick={onOpenSidebar} />
      <TabsList className="h-8 min-w-0 in-data-tall:order-last in-data-tall:w-full *:px-2 *:text-xs in-data-tall:*:grow in-data-tall:*:px-1 sm:*:px-3 sm:*:text-sm pointer-coarse:h-10">
        {children}
      </TabsList>
      <span ref={rest} className="flex-1" />
      {actions}
    </header>
  )
}
