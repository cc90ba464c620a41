import { type ReactNode, useRef } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import type { Translate } from '@/ui/translation/translate'
import { ResizeHandle } from './ResizeHandle'
import { SideChatHead } from './SideChatHead'
import { smallestChat, useStageChatWidth } from './useStageChatWidth'

type StageLayoutProps = { stage: ReactNode; chat: ReactNode; isChatOpen: boolean; onCloseChat(): void; t: Translate }

/** A stage, and its chat at the right. */
export function StageLayout({ stage, chat, isChatOpen, onCloseChat, t }: StageLayoutProps) {
  const area = useRef<HTMLDivElement>(null)
  const { width, isResizing, ...resize } = useStageChatWidth(area)
  return (
    <div ref={area} className="flex min-w-0 flex-1">
      <div className={mergeClassNames('flex min-w-0 flex-1 flex-col', isChatOpen && 'max-sm:hidden')}>{stage}</div>
      {isChatOpen && (
        <aside
          style={{ width }}
          className={mergeClassNames(
            'relative flex max-w-full shrink-0 flex-col border-l border-line max-sm:w-full! max-sm:border-l-0',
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
          <SideChatHead title={t('Chat Stage')} closeLabel={t('Tutup Chat Stage')} onClose={onCloseChat} className="h-12" />
          {chat}
        </aside>
      )}
    </div>
  )
}
