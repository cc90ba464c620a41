import { type FormEvent, useState } from 'react'
import type { Overwrite } from '@/core/records'
import { Dialog, DialogContent } from '@/ui/Dialog'
import { ChannelForm } from './ChannelForm'
import type { NewChannelFields } from './NewChannelFields'
import { StageModeratorsForm } from './StageModeratorsForm'

type CreateChannelModalProps = NewChannelFields & {
  open: boolean
  onOpenChange(isOpen: boolean): void
  onCreateChannelSubmit(event: FormEvent<HTMLFormElement>, permissionOverwrites?: Overwrite[]): void
}

/**
 * The type comes first, but stands already. A field with `autoFocus` would lose it to the drawer that this is opened from.
 * A name that was left here earlier is selected: the next one takes its place.
 */
function focusName(event: Event): void {
  event.preventDefault()
  const name = event.target instanceof Element && event.target.querySelector<HTMLInputElement>('input[required]')
  if (!name) return
  name.focus()
  name.select()
}

export function CreateChannelModal({ open, onOpenChange, ...props }: CreateChannelModalProps) {
  return (
    <Dialog open={open} onOpenChange={onOpenChange}>
      <DialogContent onOpenAutoFocus={focusName}>
        <Steps {...props} onClose={() => onOpenChange(false)} />
      </DialogContent>
    </Dialog>
  )
}

type StepsProps = Omit<CreateChannelModalProps, 'open' | 'onOpenChange'> & { onClose(): void }

/** Lives as long as the dialog is open: the next one begins with the first step and nobody picked. */
function Steps({ onClose, onCreateChannelSubmit, ...fields }: StepsProps) {
  const [isAtModerators, setIsAtModerators] = useState(false)
  const [pickedRoleIds, setPickedRoleIds] = useState<string[]>([])
  const { roles = [] } = fields.activeColony ?? {}
  const allow = ['MUTE_MEMBERS', ...(fields.newChannelIsPrivate ? ['VIEW_CHANNEL'] : [])]
  const moderators = roles
    .filter(({ id }) => pickedRoleIds.includes(id))
    .map(({ id, name }): Overwrite => ({ id, type: 'role', name, allow, deny: [] }))

  if (isAtModerators) {
    return (
      <StageModeratorsForm
        {...fields}
        roles={roles}
        pickedRoleIds={pickedRoleIds}
        onPick={setPickedRoleIds}
        onBack={() => setIsAtModerators(false)}
        onSubmit={(event) => onCreateChannelSubmit(event, moderators)}
      />
    )
  }
  const submit = (event: FormEvent<HTMLFormElement>) => {
    if (fields.newChannelType !== 'stage') return onCreateChannelSubmit(event)
    event.preventDefault()
    setIsAtModerators(true)
  }
  return <ChannelForm {...fields} onClose={onClose} onSubmit={submit} />
}
