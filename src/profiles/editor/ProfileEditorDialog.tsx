/*
 * Holds what has to outlast the open editor and guards the way out. The panes receive the view and
 * the linking form as values and send back partial changes, which are merged into the latest
 * state. Every way of closing that starts inside the dialog goes through `leave`, which either
 * closes or asks first.
 */
import { useState } from 'react'
import { CONNECTION_PLATFORMS } from '@/core/connectionPlatforms'
import { createLiveValue } from '@/core/liveValue'
import { Dialog, DialogContent, DialogTitle } from '@/ui/Dialog'
import { DiscardDialog } from '@/ui/settings-shell/DiscardDialog'
import { UnsavedParts } from '@/ui/useUnsaved'
import type { ConnectForm } from '../connections/ConnectAccountForm'
import { EditorPanes } from './EditorPanes'
import type { EditorView } from './EditorView'
import { useTranslation } from './texts'

/** Where people dress up their card. Which pane was open, and what was typed to link an account, wait for the next opening. */
export function ProfileEditorDialog({ isOpen, onClose }: { isOpen: boolean; onClose(): void }) {
  const { t } = useTranslation()
  const [view, setView] = useState<EditorView>({ pane: 'edit', tab: 'board' })
  const [connecting, setConnecting] = useState<ConnectForm>({ isOpen: false, platformId: CONNECTION_PLATFORMS[0].id, accountName: '' })
  // Created once through the initializer, so the count stays the same object across renders. It is
  // read at the moment of leaving and is not state of this component.
  const [unsaved] = useState(() => createLiveValue<number>(0))
  const [isAsked, setIsAsked] = useState(false)
  // Discarding closes the editor without touching `isAsked`, and the parent can close it too.
  // Resetting here keeps the question from greeting the next opening. Setting state while
  // rendering ends after one pass, as the condition is then false.
  if (isAsked && !isOpen) setIsAsked(false)
  // With a count of 0 it closes at once; from 1 upwards it opens the question and leaves `isOpen`
  // alone.
  const leave = () => (unsaved.read() > 0 ? setIsAsked(true) : onClose())
  return (
    <Dialog open={isOpen} onOpenChange={leave}>
      <DialogContent size="two-pane" showCloseButton={false} className="select-auto md:flex-col">
        <DialogTitle className="sr-only">{t('Ubah Profil')}</DialogTitle>
        <UnsavedParts value={unsaved}>
          <EditorPanes
            view={view}
            onView={(part) => setView((latest) => ({ ...latest, ...part }))}
            connecting={connecting}
            onConnecting={(part) => setConnecting((latest) => ({ ...latest, ...part }))}
            onClose={leave}
          />
        </UnsavedParts>
        <DiscardDialog open={isAsked} onClose={() => setIsAsked(false)} onDiscard={onClose} />
      </DialogContent>
    </Dialog>
  )
}
