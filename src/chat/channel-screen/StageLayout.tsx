/*
 * Puts a stage and its chat side by side, with a line between them that changes the chat's width.
 * The width and the drag live in `useStageChatWidth`, which gets the area's element; the handle
 * only reports pointer and keys to it. The stage takes what the chat leaves over.
 */
import { type ReactNode, useRef } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../texts'
import { ResizeHandle } from './ResizeHandle'
import { SideChatHead } from './SideChatHead'
import { smallestChat, useStageChatWidth } from './useStageChatWidth'

type StageLayoutProps = { stage: ReactNode; chat: ReactNode; isChatOpen: boolean; onCloseChat(): void }

/** A stage, and its chat at the right. On a phone it lies below, as a call's does, so that whoever writes can still mute and leave. */
export function StageLayout({ stage, chat, isChatOpen, onCloseChat }: StageLayoutProps) {
  const { t } = useTranslation()
  const area = useRef<HTMLDivElement>(null)
  // `width` is set inline, and on a phone `w-full!` outweighs it. `isResizing` turns the width's
  // transition off during a drag, as the panel would otherwise trail behind the pointer. The steps
  // have their sign turned round because the chat lies right of the line: the right arrow sends
  // -20 and narrows it, the left arrow sends 20.
  const { width, isResizing, ...resize } = useStageChatWidth(area)
  return (
    <div ref={area} className="flex min-w-0 flex-1 max-sm:flex-col">
      <div className="flex min-h-0 min-w-0 flex-1 flex-col">{stage}</div>
      {isChatOpen && (
        <aside
          style={{ width }}
          className={mergeClassNames(
            'relative flex max-w-full shrink-0 flex-col border-l border-line max-sm:h-1/2 max-sm:w-full! max-sm:border-t max-sm:border-l-0',
            !isResizing && 'transition-[width] duration-150',
          )}
        >
          <ResizeHandle
            orientation="vertical"
            label={t('Ubah lebar obrolan')}
            title={t('Tarik untuk mengubah ukuran obrolan stage (Double-klik untuk reset)')}
            value={width}
            min={smallestChat}
            max={750}
            onStart={resize.startResizing}
            onMove={({ clientX }) => resize.moveTo(clientX)}
            onEnd={resize.stopResizing}
            onStep={(direction) => resize.widen(-20 * direction)}
            onReset={resize.reset}
            className="absolute inset-y-0 -left-1 max-sm:hidden"
          />
          <SideChatHead title={t('Obrolan Panggung')} closeLabel={t('Tutup Obrolan Panggung')} onClose={onCloseChat} className="sm:h-12" />
          {chat}
        </aside>
      )}
    </div>
  )
}
