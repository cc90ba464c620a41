/*
 * Stacks a call above its channel's chat and lets the reader move the line between them. The
 * call's height is a percentage of the whole area: the reader's choice once there is one, and
 * until then a default that depends on the screen's width. Dragging and arrow keys write the same
 * state and pass through the same limits. With the chat closed the call takes the full height,
 * while the chosen share stays in state for the next opening.
 */
import { type ReactNode, useRef, useState } from 'react'
import { useDeviceMode } from '@/ui/useDeviceMode'
import { useTranslation } from '../texts'
import { ResizeHandle } from './ResizeHandle'
import { SideChatHead } from './SideChatHead'

type CallLayoutProps = {
  channelName: string
  call: ReactNode
  chat: ReactNode
  isChatOpen: boolean
  onCloseChat(): void
}

const leastCall = 50
const mostCall = 70
/** A phone held sideways is wider, and has little height to share. */
const widestUpright = 480
/**
 * Rounds, then clamps, so the share is a whole number from 50 to 70: 63.6 gives 64, 48 gives 50
 * and 82 gives 70.
 */
const between = (share: number): number => Math.min(mostCall, Math.max(leastCall, Math.round(share)))

/** A call, and the channel's chat below it; beside it where both would be too low to read in. */
export function CallLayout({ channelName, call, chat, isChatOpen, onCloseChat }: CallLayoutProps) {
  const { t } = useTranslation()
  const area = useRef<HTMLDivElement>(null)
  const { width } = useDeviceMode()
  // Undefined until the reader moves the line, so that the default keeps following the screen's
  // width until then.
  const [chosenShare, setCallShare] = useState<number>()
  const callShare = chosenShare ?? (width < widestUpright ? leastCall : mostCall) // percent of the height
  const resizeCallSplit = (clientY: number) => {
    // An area that isn't mounted counts as height 0, and the check below then skips the division.
    // With top 100, height 800 and the pointer at 580, the share is 480 / 800, so 60.
    const { top = 0, height = 0 } = area.current?.getBoundingClientRect() ?? {}
    if (height > 0) setCallShare(between(((clientY - top) / height) * 100))
  }
  const title = channelName ? `${t('Obrolan')} #${channelName}` : t('Obrolan')
  return (
    <div ref={area} className="flex min-w-0 flex-1 flex-col sideways:flex-row">
      <div
        className="flex min-h-1/2 flex-col sideways:h-full! sideways:min-w-0 sideways:flex-1"
        style={{ height: isChatOpen ? `${callShare}%` : '100%' }}
      >
        {call}
      </div>
      {isChatOpen && (
        <>
          <ResizeHandle
            orientation="horizontal"
            label={t('Ubah tinggi obrolan')}
            title={t('Tarik untuk mengubah ukuran obrolan')}
            value={callShare}
            min={leastCall}
            max={mostCall}
            onMove={({ clientY }) => resizeCallSplit(clientY)}
            onStep={(direction) => setCallShare(between(callShare + 5 * direction))}
            className="-mb-2 sideways:hidden"
          />
          <section
            aria-label={title}
            className="flex max-h-1/2 min-h-[30%] flex-1 flex-col border-t border-line sideways:max-h-full sideways:max-w-2/5 sideways:border-t-0 sideways:border-l"
          >
            <SideChatHead
              title={<span title={title}>{title}</span>}
              hint={t('(Tarik pembatas untuk ubah ukuran • min 50% • max 70%)')}
              closeLabel={t('Tutup Obrolan')}
              onClose={onCloseChat}
              className="sideways:h-12"
            />
            {chat}
          </section>
        </>
      )}
    </div>
  )
}
