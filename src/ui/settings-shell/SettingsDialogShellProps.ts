import type { ReactNode, RefObject } from 'react'
import type { SettingsNavGroup } from './settingsNav'

export type MobileView = 'menu' | 'detail'

export type SettingsDialogShellProps = {
  open: boolean
  onOpenChange(open: boolean): void
  title?: string
  sidebarHeader?: ReactNode
  groups: SettingsNavGroup[]
  /** What a search has left of them; the open page stays, listed or not. */
  listedGroups?: SettingsNavGroup[]
  activeSection: string
  onSectionChange(id: string): void
  /** Stays at the bottom of the navigation. */
  footerAction?: ReactNode
  /** The page of the active section. */
  children?: ReactNode
  contentClassName?: string
  className?: string
  /** What a narrow screen shows first. */
  initialMobileView?: MobileView
  contentScrollRef?: RefObject<HTMLDivElement | null>
}
