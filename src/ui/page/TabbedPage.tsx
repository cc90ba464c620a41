import type { ReactNode } from 'react'
import { useLook } from '../lists/useLook'
import { mergeClassNames } from '../mergeClassNames'
import { Tabs, TabsContent, TabsList, TabsTrigger } from '../Tabs'
import { mainTitleId } from './mainTitleId'
import { ScrollArea } from './ScrollArea'
import { SidebarToggleButton } from './SidebarToggleButton'

export type PageTab<T extends string> = {
  value: T
  label: string
  /** How many stand there; 0 says nothing. */
  count?: number
  /** How many of them wait for an answer. */
  waiting?: number
}

type TabbedPageProps<T extends string> = {
  /** Seen in the window's bar already, so only screen readers hear it here. */
  title: string
  tabs: PageTab<NoInfer<T>>[]
  tab: T
  onTabChange(tab: NoInfer<T>): void
  /** Somebody looks: what the service tells nobody of is loaded now. */
  onLook?(): void
  onOpenSidebar(): void
  /** The page's actions, at the end of its top bar. */
  actions?: ReactNode
  /** Stands beside the list where there is room. */
  aside?: ReactNode
  /** Cards take all the width that there is; rows would be too long for the eye. */
  isWide?: boolean
  children: ReactNode
}

const longestTabs = 30 // characters

/** The frame of one's own pages: tabs over a list. */
export function TabbedPage<T extends string>({
  title,
  tabs,
  tab,
  onTabChange,
  onLook,
  onOpenSidebar,
  actions,
  aside,
  isWide = false,
  children,
}: TabbedPageProps<T>) {
  useLook(() => onLook?.())
  // A narrow page has no room for four tabs with numbers, or many words, beside the actions.
  const hasNumbers = tabs.some(({ count }) => count !== undefined)
  const hasTabRow = (hasNumbers && tabs.length > 3) || tabs.map(({ label }) => label).join('').length > longestTabs
  const choose = (name: string) => {
    const chosen = tabs.find(({ value }) => value === name)
    if (!chosen) return
    onTabChange(chosen.value)
    onLook?.()
  }
  return (
    <Tabs value={tab} onValueChange={choose} className="@container min-h-0 min-w-0 flex-1">
      <header
        className={mergeClassNames(
          'flex min-h-12 shrink-0 items-center gap-1 border-b border-line px-2 sm:gap-2 lg:px-4',
          hasTabRow && '@max-2xl:flex-wrap @max-2xl:gap-y-1.5 @max-2xl:py-1.5',
        )}
      >
        <h1 id={mainTitleId} className="sr-only">
          {title}
        </h1>
        <SidebarToggleButton onClick={onOpenSidebar} />
        <TabsList className={mergeClassNames('h-8 min-w-0 pointer-coarse:h-10', hasTabRow && '@max-2xl:order-last @max-2xl:w-full')}>
          {tabs.map(({ value, label, count = 0, waiting = 0 }) => (
            <TabsTrigger
              key={value}
              value={value}
              className={mergeClassNames('px-2 text-xs sm:px-3 sm:text-sm', hasTabRow && '@max-2xl:grow @max-2xl:px-1')}
            >
              {label}
              {count > 0 && <span className="tabular-nums">{`(${count})`}</span>}
              {waiting > 0 && <WaitingBadge count={waiting} />}
            </TabsTrigger>
          ))}
        </TabsList>
        <span className="flex-1" />
        {actions}
      </header>
      <div className="flex min-h-0 flex-1">
        <ScrollArea>
          <TabsContent value={tab} className={mergeClassNames('mx-auto mt-0 w-full px-4 py-4', isWide ? 'max-w-400 lg:px-6' : 'max-w-300')}>
            {children}
          </TabsContent>
        </ScrollArea>
        {aside}
      </div>
    </Tabs>
  )
}

export const WaitingBadge = ({ count }: { count: number }) => (
  <span className="min-w-4 rounded-full bg-alert px-1 text-center text-2xs font-bold text-white tabular-nums">{count}</span>
)
