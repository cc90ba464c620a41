import type { ReactNode } from 'react'
import type { KnownText } from '@/core/KnownText'
import { Popover, PopoverAnchor, PopoverContent } from '@/ui/Popover'
import type { CallEnd } from '../session/createCallSession'
import { useTranslation } from '../texts'
import { useCall } from '../useCall'
import { endReasons } from './endReasons'

function reasonOf({ channelId, end }: { channelId: string; end: CallEnd }): KnownText {
  if (end !== 'refused') return endReasons[end]
  return channelId.startsWith('dm-')
    ? 'Panggilan tidak dapat dimulai. Orang ini hanya menerima panggilan dari teman dan orang yang pernah ia kirimi pesan.'
    : 'Panggilan tidak dapat dimulai. Grup ini tidak ditemukan, atau kamu bukan anggotanya.'
}

/** Says at the call buttons of a conversation why its call is over: its own place has gone with it. */
export function BrokenCallNotice({ channelId, children }: { channelId: string; children: ReactNode }) {
  const { t } = useTranslation()
  const { brokenCall, forgetBrokenCall } = useCall()
  const isHere = brokenCall?.channelId === channelId
  return (
    <Popover open={isHere} onOpenChange={forgetBrokenCall}>
      <PopoverAnchor asChild>
        <span className="flex lg:gap-0.5">{children}</span>
      </PopoverAnchor>
      <PopoverContent role="alert" className="w-64 p-3 text-sm" onOpenAutoFocus={(event) => event.preventDefault()}>
        {isHere && t(reasonOf(brokenCall))}
      </PopoverContent>
    </Popover>
  )
}
