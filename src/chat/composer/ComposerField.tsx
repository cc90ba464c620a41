import type { ComponentProps } from 'react'

/** The text box takes input a good way past the limit, so that people see by how much they are over. */
const messageInputCap = 6_000

const box = [
  'grid max-h-[calc(50dvh-2rem)] min-w-0 flex-1 overflow-y-auto overscroll-y-contain',
  'after:invisible after:col-start-1 after:row-start-1 after:px-2 after:py-1.75 after:text-base after:wrap-anywhere after:whitespace-pre-wrap',
  'after:content-[attr(data-text)] lg:after:py-1.25 pointer-coarse:after:text-[16px]',
]
const field = [
  'col-start-1 row-start-1 w-full resize-none overflow-hidden px-2 text-ellipsis py-1.75 text-base wrap-anywhere whitespace-pre-wrap',
  'outline-none placeholder:truncate placeholder:text-quiet disabled:cursor-not-allowed lg:py-1.25 pointer-coarse:text-[16px]',
]

/** A browser puts the caret before a text that was there from the start. To select its end would give it the focus in Safari. */
function endWithCaret(box: HTMLElement | null): void {
  const text = box?.querySelector('textarea')
  if (!text) return
  const { value } = text
  text.value = ''
  text.value = value
}

type ComposerFieldProps = Omit<ComponentProps<'textarea'>, 'className' | 'rows'> & { value: string }

/**
 * As high as its text, up to half the window. A copy of the text in the same cell gives it that height, so no key makes the
 * page measure anything.
 */
export function ComposerField({ value, ...props }: ComposerFieldProps) {
  return (
    <div ref={endWithCaret} data-text={`${value}\u200b`} className={box.join(' ')}>
      <textarea rows={1} value={value} enterKeyHint="send" maxLength={messageInputCap} className={field.join(' ')} {...props} />
    </div>
  )
}
