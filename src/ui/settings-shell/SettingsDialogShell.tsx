import type { ReactNode, RefObject } from 'react'
import { useState } from 'react'
import { Dialog, DialogContent, DialogTitle } from '../Dialog'
import { SettingsPanes } from './SettingsPanes'
import { findItem, type SettingsNavGroup } from './settingsNav'

export type MobileView = 'menu' | 'detail'

export type SettingsDialogShellProps = {
  open: boolean
  onOpenChange(open: boolean): void
  title?: string
  sidebarHeader?: ReactNode
  groups: SettingsNavGroup[]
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

/** The frame of every settings dialog: the owner keeps the active section and draws its page. */
export function SettingsDialogShell({ open, onOpenChange, title = 'Pengaturan', className, ...panes }: SettingsDialogShellProps) {
  const activeItem = findItem(panes.groups, panes.activeSection)
  // What a person opened or closed holds until another item becomes active: that one opens by itself.
  const [choice, setChoice] = useState<{ activeId?: string; expandedId?: string }>()
  const expandedId = choice && choice.activeId === activeItem?.id ? choice.expandedId : activeItem?.id

  return (
    <Dialog open={open} onOpenChange={onOpenChange}>
      <DialogContent size="two-pane" showCloseButton={false} className={className} onCloseAutoFocus={(event) => event.preventDefault()}>
        <DialogTitle className="sr-only">{title}</DialogTitle>
        <SettingsPanes
          {...panes}
          title={title}
          activeItem={activeItem}
          expandedId={expandedId}
          onExpand={(id) => setChoice({ activeId: activeItem?.id, expandedId: id })}
          onClose={() => onOpenChange(false)}
        />
      </DialogContent>
    </Dialog>
  )
}
