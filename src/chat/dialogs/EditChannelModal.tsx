/*
 * Edits a colony channel or a group in one form. A colony channel shows its kind, name,
 * description and, if `onDelete` is given, the way to its deletion; anything else shows only the
 * name. The values and their setters come from the caller, who also saves on submit.
 * `channelToEdit` opens the dialog, and null closes it.
 */
import { Trash2 } from 'lucide-react'
import type { FormEvent } from 'react'
import type { KnownText } from '@/core/KnownText'
import type { Channel } from '@/core/records'
import type { ChannelKind } from '@/core/services/resolveChannelKind'
import { Button } from '@/ui/Button'
import { channelIcons } from '@/ui/channelIcons'
import { Dialog, DialogBody, DialogContent, DialogDescription, DialogFooter, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { FormProblem } from '@/ui/FormProblem'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { TextField } from '@/ui/TextField'
import { TYPOGRAPHY } from '@/ui/tokens'
import { useLastShown } from '@/ui/useLastShown'
import { conversationKind } from '../messages/conversationKind'
import { useTranslation } from './texts'

type EditChannelModalProps = {
  channelToEdit: Channel | null
  onClose(): void
  editChannelType: ChannelKind
  setEditChannelType(kind: ChannelKind): void
  editChannelName: string
  /**
   * Gets the text just as it was typed; unlike the form for new channels, this one doesn't
   * normalize it.
   */
  setEditChannelName(name: string): void
  editChannelDesc: string
  setEditChannelDesc(description: string): void
  /**
   * Has to call `event.preventDefault()`: the form passes the event on untouched, and the browser
   * would otherwise load the page anew.
   */
  onEditChannelSubmit(event: FormEvent<HTMLFormElement>): void
  /** The way to the channel's deletion. */
  onDelete?(channel: Channel): void
  editChannelError?: string
  isSavingChannel?: boolean
}

/**
 * The buttons appear in this order. Typing the labels as `KnownText` makes the compiler refuse one
 * that isn't among the known texts.
 */
const kinds: { kind: ChannelKind; label: KnownText }[] = [
  { kind: 'text', label: 'Text' },
  { kind: 'voice', label: 'Voice' },
  { kind: 'forum', label: 'Forum' },
  { kind: 'announcement', label: 'Announce' },
  { kind: 'stage', label: 'Stage' },
]

/**
 * Only closing is passed on from the dialog: `isOpen || onClose()` does nothing for true, since
 * opening is up to `channelToEdit`. The delete button has the type "button", so pressing it
 * doesn't save the form as well.
 */
export function EditChannelModal({ channelToEdit, onClose, onDelete, onEditChannelSubmit, ...fields }: EditChannelModalProps) {
  const { t } = useTranslation()
  // The content is drawn from this value, while `open` follows the prop. Judged by the prop, a
  // channel would turn into "Edit Group" the moment it becomes null on closing.
  const channel = useLastShown(channelToEdit)
  // Decides the title and which fields exist. Null comes first because there may not have been a
  // channel yet. The check also narrows the type, which lets `onDelete(channel)` below compile
  // without another test.
  const isColonyChannel = channel !== null && conversationKind(channel) === 'colony'
  return (
    <Dialog open={channelToEdit !== null} onOpenChange={(isOpen) => isOpen || onClose()}>
      <DialogContent>
        <form onSubmit={onEditChannelSubmit}>
          <DialogHeader>
            <DialogTitle>{t(isColonyChannel ? 'Edit Channel' : 'Edit Group')}</DialogTitle>
            {isColonyChannel && <DialogDescription>{t('Perbarui nama dan deskripsi topik channel.')}</DialogDescription>}
          </DialogHeader>
          <DialogBody className="mt-4 space-y-4 pb-1">
            {isColonyChannel && <KindButtons kind={fields.editChannelType} onChoose={fields.setEditChannelType} />}
            <TextField
              label={t(isColonyChannel ? 'Nama Channel' : 'Nama Grup')}
              required
              maxLength={100}
              value={fields.editChannelName}
              onChange={(event) => fields.setEditChannelName(event.target.value)}
            />
            {isColonyChannel && (
              <TextField
                label={t('Deskripsi')}
                maxLength={2000}
                value={fields.editChannelDesc}
                onChange={(event) => fields.setEditChannelDesc(event.target.value)}
              />
            )}
          </DialogBody>
          <FormProblem text={fields.editChannelError} />
          <DialogFooter>
            {isColonyChannel && onDelete && (
              <Button
                type="button"
                variant="ghost"
                className="text-danger-text hover:bg-danger-tint sm:mr-auto"
                onClick={() => onDelete(channel)}
              >
                <Trash2 aria-hidden />
                {t('Hapus Channel')}
              </Button>
            )}
            <Button type="button" variant="secondary" onClick={onClose}>
              {t('Batal')}
            </Button>
            <Button type="submit" loading={fields.isSavingChannel}>
              {t('Simpan Perubahan')}
            </Button>
          </DialogFooter>
        </form>
      </DialogContent>
    </Dialog>
  )
}

/**
 * Plain buttons that act as a single choice: `aria-pressed` tells a screen reader what the colour
 * tells the eye. They need the type "button", or choosing a kind would submit the form around
 * them. The prop is renamed to `chosen` because `kind` is each button's own inside the loop.
 */
function KindButtons({ kind: chosen, onChoose }: { kind: ChannelKind; onChoose(kind: ChannelKind): void }) {
  const { t } = useTranslation()
  return (
    <fieldset className="min-w-0">
      <legend className={TYPOGRAPHY.LABEL_INPUT}>{t('Tipe Channel')}</legend>
      <div className="grid grid-cols-3 gap-2 sm:grid-cols-5">
        {kinds.map(({ kind, label }) => {
          // The capital letter matters: JSX would take a lower-case name for an HTML element.
          const Icon = channelIcons[kind]
          return (
            <button
              key={kind}
              type="button"
              aria-pressed={kind === chosen}
              onClick={() => onChoose(kind)}
              className={mergeClassNames(
                'flex h-16 flex-col items-center justify-center gap-1 rounded-lg border border-line text-xs font-medium text-quiet -outline-offset-2 transition-colors hover:bg-hover',
                kind === chosen && 'border-primary/60 bg-tint text-link hover:bg-tint',
              )}
            >
              <Icon aria-hidden className="size-4.5" strokeWidth={1.75} />
              {t(label)}
            </button>
          )
        })}
      </div>
    </fieldset>
  )
}
