import { type FormEvent, useState } from 'react'
import type { Category, Colony, Role } from '@/core/records'
import type { ChannelKind } from '@/core/services/resolveChannelKind'
import { Dialog, DialogContent } from '@/ui/Dialog'
import type { Translate } from '@/ui/translation/translate'
import { ChannelForm } from './ChannelForm'
import { StageModeratorsForm } from './StageModeratorsForm'

export type NewChannelFields = {
  activeColony?: Colony
  newChannelCategory: string
  newChannelType: ChannelKind
  setNewChannelType(kind: ChannelKind): void
  newChannelName: string
  setNewChannelName(name: string): void
  newChannelIsPrivate: boolean
  setNewChannelIsPrivate(isPrivate: boolean): void
  categories: Category[]
  targetCategoryId: string
  setTargetCategoryId(id: string): void
  /** Why the last attempt was refused. */
  newChannelError?: string
  isCreatingChannel?: boolean
  t: Translate
}

type CreateChannelModalProps = NewChannelFields & {
  open: boolean
  onOpenChange(isOpen: boolean): void
  onCreateChannelSubmit(event: FormEvent<HTMLFormElement>): void
  roles?: Role[]
}

export function CreateChannelModal({ open, onOpenChange, ...props }: CreateChannelModalProps) {
  return (
    <Dialog open={open} onOpenChange={onOpenChange}>
      <DialogContent>
        <Steps {...props} onClose={() => onOpenChange(false)} />
      </DialogContent>
    </Dialog>
  )
}

type StepsProps = Omit<CreateChannelModalProps, 'open' | 'onOpenChange'> & { onClose(): void }

/** Lives as long as the dialog is open: the next one begins with the first step and nobody picked. */
function Steps({ onClose, onCreateChannelSubmit, roles, ...fields }: StepsProps) {
  const [isAtModerators, setIsAtModerators] = useState(false)
  const [pickedRoleIds, setPickedRoleIds] = useState<string[]>([])

  if (isAtModerators) {
    return (
      <StageModeratorsForm
        {...fields}
        roles={roles}
        pickedRoleIds={pickedRoleIds}
        onPick={setPickedRoleIds}
        onBack={() => setIsAtModerators(false)}
        onSubmit={onCreateChannelSubmit}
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
