import { useEffect, useEffectEvent, useState } from 'react'
import { Dialog, DialogContent, DialogTitle } from '../Dialog'
import { useUnsaved } from '../useUnsaved'
import { DiscardDialog } from './DiscardDialog'
import type { SettingsDialogShellProps } from './SettingsDialogShellProps'
import { SettingsPanes } from './SettingsPanes'
import { createSettingsDrafts, useHasDrafts } from './settingsDrafts'
import { findItem } from './settingsNav'

const noDrafts = createSettingsDrafts()

/** The frame of every settings dialog: the owner keeps the active section and draws its page. */
export function SettingsDialogShell({
  open,
  onOpenChange,
  drafts = noDrafts,
  title = 'Pengaturan',
  className,
  ...panes
}: SettingsDialogShellProps) {
  const activeItem = findItem(panes.groups, panes.activeSection)
  // What a person opened or closed holds until another item becomes active: that one opens by itself.
  const [choice, setChoice] = useState<{ activeId?: string; expandedId?: string }>()
  const expandedId = choice && choice.activeId === activeItem?.id ? choice.expandedId : activeItem?.id

  const hasDrafts = useHasDrafts(drafts)
  useUnsaved(open && hasDrafts)
  const [isAsked, setIsAsked] = useState(false)
  if (isAsked && !open) setIsAsked(false)
  const changeOpen = (isOpen: boolean) => (hasDrafts && !isOpen ? setIsAsked(true) : onOpenChange(isOpen))
  const leave = useEffectEvent(() => onOpenChange(false))
  useEffect(() => {
    if (isAsked && !hasDrafts) leave() // it was being saved, and now it is
  }, [isAsked, hasDrafts])

  return (
    <Dialog open={open} onOpenChange={changeOpen}>
      <DialogContent size="two-pane" showCloseButton={false} className={className}>
        <DialogTitle className="sr-only">{title}</DialogTitle>
        <SettingsPanes
          {...panes}
          title={title}
          activeItem={activeItem}
          expandedId={expandedId}
          onExpand={(id) => setChoice({ activeId: activeItem?.id, expandedId: id })}
          onClose={() => changeOpen(false)}
        />
        <DiscardDialog open={isAsked} onClose={() => setIsAsked(false)} onDiscard={() => onOpenChange(false)} />
      </DialogContent>
    </Dialog>
  )
}
