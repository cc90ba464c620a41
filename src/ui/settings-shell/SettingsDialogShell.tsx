import { useState } from 'react'
import { Dialog, DialogContent, DialogTitle } from '../Dialog'
import type { SettingsDialogShellProps } from './SettingsDialogShellProps'
import { SettingsPanes } from './SettingsPanes'
import { findItem } from './settingsNav'

/** The frame of every settings dialog: the owner keeps the active section and draws its page. */
export function SettingsDialogShell({ open, onOpenChange, title = 'Pengaturan', className, ...panes }: SettingsDialogShellProps) {
  const activeItem = findItem(panes.groups, panes.activeSection)
  // What a person opened or closed holds until another item becomes active: that one opens by itself.
  const [choice, setChoice] = useState<{ activeId?: string; expandedId?: string }>()
  const expandedId = choice && choice.activeId === activeItem?.id ? choice.expandedId : activeItem?.id

  return (
    <Dialog open={open} onOpenChange={onOpenChange}>
      <DialogContent size="two-pane" showCloseButton={false} className={className}>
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
