/*
 * Lists the staged files beside each other and lets one at a time be renamed. The list lives in
 * the shared live value, and changes are written there; just the position of the open name field
 * is kept here.
 */
import { useState } from 'react'
import type { LiveValue } from '@/core/liveValue'
import { useLiveValue } from '@/core/liveValue'
import type { Attachment } from '@/core/records'
import { useTranslation } from '../texts'
import { StagedAttachment } from './StagedAttachment'

/** The files that go out with the text, in their order. */
export function AttachmentTray({ stagedAttachments }: { stagedAttachments: LiveValue<Attachment[]> }) {
  const { t } = useTranslation()
  const staged = useLiveValue(stagedAttachments)
  // A position in the list, or null while no name is being edited.
  const [editedIndex, setEditedIndex] = useState<number | null>(null)
  if (staged.length === 0) return null

  // Works on the latest list, not on the one last drawn.
  const change = (index: number, changes: Partial<Attachment>) =>
    stagedAttachments.write((latest) => latest.map((one, at) => (at === index ? { ...one, ...changes } : one)))
  const remove = (index: number) => {
    stagedAttachments.write((latest) => latest.toSpliced(index, 1))
    // Positions shift after a removal: with 2 being edited, taking out 0 would open the field of
    // the next file.
    setEditedIndex(null)
  }

  return (
    <ul aria-label={t('Lampiran')} className="flex gap-2 overflow-x-auto overscroll-x-contain px-2 pt-2 pb-0.5">
      {staged.map((attachment, index) => (
        <StagedAttachment
          // biome-ignore lint/suspicious/noArrayIndexKey: the same file can be attached twice, and changes its address once stored
          key={index}
          attachment={attachment}
          isEdited={index === editedIndex}
          onEdit={(isEdited) => setEditedIndex(isEdited ? index : null)}
          onChange={(changes) => change(index, changes)}
          onRemove={() => remove(index)}
        />
      ))}
    </ul>
  )
}
