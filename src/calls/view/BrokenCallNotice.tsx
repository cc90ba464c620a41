/*
 * Wraps a conversation's call buttons and opens a popover on them while the last broken call
 * belongs to this channel. Any change of the popover's open state forgets the broken call, which
 * closes it for good. Focus stays where it was when it opens.
 */
import type { ReactNode } from 'react'
import { Popover, PopoverAnchor, PopoverContent } from '@/ui/Popover'
import { useCall } from '../useCall'
import { useEndReason } from './useEndReason'

/** Says at the call buttons of a conversation why its call is over: its own place has gone with it. */
export function BrokenCallNotice({ channelId, children }: { channelId: string; children: ReactNode }) {
  const { brokenCall, forgetBrokenCall } = useCall()
  const reason = useEndReason(
    channelId.startsWith('dm-')
      ? 'Panggilan tidak dapat dimulai. Anda tidak bisa menghubungi orang ini sekarang.'
      : 'Panggilan tidak dapat dimulai. Grup ini tidak ditemukan, atau kamu bukan anggotanya.',
  )
  // An empty reason keeps the popover shut even though the broken call is this channel's.
  const isHere = brokenCall?.channelId === channelId && reason !== ''
  return (
    <Popover open={isHere} onOpenChange={forgetBrokenCall}>
      <PopoverAnchor asChild>
        <span className="flex lg:gap-0.5">{children}</span>
      </PopoverAnchor>
      <PopoverContent role="alert" className="w-64 p-3 text-sm" onOpenAutoFocus={(event) => event.preventDefault()}>
        {isHere && <p>{reason}</p>}
      </PopoverContent>
    </Popover>
  )
}
