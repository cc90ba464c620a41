import type { ReactNode } from 'react'
import { useLook } from '../lists/useLook'
import { mergeClassNames } from '../mergeClassNames'
import { Tabs, TabsContent, TabsTrigger } from '../Tabs'
import { ScrollArea } from './ScrollArea'
import { TabBar } from './TabBar'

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
  const awaited = tabs.filter(({ count, waiting }) => (count ?? waiting) === 0).length
  const choose = (name: string) => {
    const chosen = tabs.find(({ value }) => value === name)
    if (!chosen) return
    onTabChange(chosen.value)
    onLook?.()
  }
  return (
    <Tabs value={tab} onValueChange={choose} className="@container min-h-0 min-w-0 flex-1">
      <TabBar title={title} onOpenSidebar={onOpenSidebar} actions={actions} awaited={awaited}>
        {tabs.map(({ value, label, count = 0, waiting = 0 }) => (
          <TabsTrigger key={value} value={value}>
            {label}
            {count > 0 && <span className="tabular-nums">{`(${count})`}</span>}
            {waiting > 0 && <WaitingBadge count={waiting} />}
          </TabsTrigger>
        ))}
      </TabBar>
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
