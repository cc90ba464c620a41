/*
 * Draws the bar in which a prompt is put together and sent. Text and files belong to the parent,
 * and changes go up through callbacks; all that is held here is a ref to the hidden file input.
 * The submit button reaches onSend through the form, while Enter in PromptField calls it directly.
 */
import { ArrowUp, LoaderCircle, Paperclip } from 'lucide-react'
import { type ReactNode, useRef } from 'react'
import type { KnownText } from '@/core/KnownText'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../texts'
import { AttachmentChips } from './AttachmentChips'
import { PromptField } from './PromptField'

type InputDockProps = {
  text: string
  onChangeText(text: string): void
  files: File[]
  onAddFiles(files: File[]): void
  onRemoveFile(file: File): void
  /** Decides whether the picker opens: guests are asked to sign in first. */
  onUpload(openPicker: () => void): void
  isBusy: boolean
  /**
   * An untranslated text that goes through t when it is shown; null means that there is no
   * failure.
   */
  failure: KnownText | null
  onSend(): void
  modelMenu: ReactNode
}

export function InputDock({
  text,
  onChangeText,
  files,
  onAddFiles,
  onRemoveFile,
  onUpload,
  isBusy,
  failure,
  onSend,
  modelMenu,
}: InputDockProps) {
  const { t } = useTranslation()
  // The input is hidden, so the paperclip opens it with click(), wrapped in the function that
  // onUpload receives. Browsers open a file picker only in response to a user's action, so that
  // function has to be called promptly after the press.
  const picker = useRef<HTMLInputElement>(null)
  // Blank text doesn't count, but a file is enough: '  ' with one file is ready, '  ' without
  // files is not. This governs only the button. Enter in PromptField calls onSend regardless, so
  // onSend can be reached with nothing to send or while busy.
  const isReady = (text.trim() !== '' || files.length > 0) && !isBusy

  return (
    <div className="@container mx-auto mt-auto w-[min(820px,100%-16px)] shrink-0 pt-1 pb-[max(8px,env(safe-area-inset-bottom))] md:w-[min(820px,100%-32px)] md:pb-3">
      <FormProblem isPlain text={failure && t(failure)} className="mb-1.5 px-2" />
      <form
        className="rounded-xl border border-border bg-field shadow-rest transition-colors focus-within:border-primary/60"
        onSubmit={(event) => {
          // Without this the browser would submit the form itself and reload the page.
          event.preventDefault()
          onSend()
        }}
      >
        <AttachmentChips files={files} onRemove={onRemoveFile} />
        {/* Where there is little room, the text has a row of its own. */}
        <div className="flex flex-wrap items-end gap-1 p-2">
          <IconButton
            icon={Paperclip}
            label={t('Unggah berkas')}
            title={t('Unggah berkas / file')}
            size="icon"
            className="pointer-coarse:size-10"
            iconClassName="size-4.75"
            onClick={() => onUpload(() => picker.current?.click())}
          />
          <input
            ref={picker}
            type="file"
            multiple
            hidden
            onChange={({ target }) => {
              // Copied into an array first, because the FileList belongs to the input, whose
              // selection the next line clears. An empty selection adds nothing.
              if (target.files?.length) onAddFiles([...target.files])
              // Picking the same file again fires no change event while the input still holds it;
              // clearing the value lets a removed file be attached once more.
              target.value = ''
            }}
          />
          <PromptField value={text} onChange={onChangeText} onSend={onSend} />
          {modelMenu}
          <Button
            type="submit"
            size="icon"
            title={t('Kirim Perintah')}
            aria-label={t('Kirim Perintah')}
            disabled={!isReady}
            className={mergeClassNames(
              'ml-1 pointer-coarse:size-10 @max-md:ml-auto',
              !isReady && 'bg-press text-quiet disabled:opacity-100',
            )}
          >
            {isBusy ? (
              <LoaderCircle aria-hidden className="size-4.75 animate-spin" />
            ) : (
              <ArrowUp aria-hidden className="size-4.75" strokeWidth={2.25} />
            )}
          </Button>
        </div>
      </form>
    </div>
  )
}
