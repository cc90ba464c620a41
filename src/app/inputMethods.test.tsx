/*
 * Checks that text fields tell an Enter that belongs to an input method from one that ends the
 * writing. Five fields from different parts of the app go through the same key presses, and they
 * share the `onDone` mock, wired to whichever callback marks the end in that field. Because the
 * mock is shared, its calls are cleared at the end of a run.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { PromptField } from '@/assistant/command-center/PromptField'
import { useTitleEditor } from '@/assistant/sessions/useTitleEditor'
import { StagedAttachment } from '@/chat/composer/attachments/StagedAttachment'
import { ThreadReply } from '@/chat/threads/ThreadReply'
import { EditableLine } from '@/profiles/card/EditableLine'
import { I18nProvider } from '@/ui/translation/I18nProvider'

const onDone = vi.fn()
const nothing = () => {}
const thread = { id: 't1', channelId: 'c1', name: 'Sepatu' }
const attachment = { name: 'peta.png', type: 'image', url: '/peta.png' } as const
/**
 * `useTitleEditor` is a hook and has to run while a component renders, hence this small wrapper
 * around its `field` props.
 */
const TitleField = () => <input {...useTitleEditor('Obrolan', onDone).field} />

const fields = {
  'a question to Tovik': <PromptField value="" onChange={nothing} onSend={onDone} />,
  'the title of a conversation': <TitleField />,
  'an answer in a thread': (
    <ThreadReply thread={thread} handleSendThreadMessage={onDone} setActiveThread={nothing} placeholder="" sendLabel="" />
  ),
  'the name of an attachment': <StagedAttachment attachment={attachment} isEdited onEdit={onDone} onChange={nothing} onRemove={nothing} />,
  'a line on the card': <EditableLine label="" value="" onChange={nothing} isEditing setIsEditing={onDone} invitation="" maxLength={60} />,
}

test.each(Object.entries(fields))('the Enter that takes a suggested word ends nothing in %s, the next one does', (_, shown) => {
  const { unmount } = render(shown, { wrapper: I18nProvider })
  const field = screen.getByRole('textbox')
  fireEvent.change(field, { target: { value: '仮名' } })
  fireEvent.keyDown(field, { key: 'Enter', isComposing: true })
  fireEvent.keyDown(field, { key: 'Enter', keyCode: 229 }) // where the composition has ended by then
  expect(onDone).not.toHaveBeenCalled()
  fireEvent.keyDown(field, { key: 'Enter' })
  expect(onDone).toHaveBeenCalledOnce()
  // Unmounted before the clearing, so that a call made on the way out is not counted for the next
  // field.
  unmount()
  onDone.mockClear()
})
