import type { ReactNode } from 'react'
import type { KnownText } from '@/core/KnownText'
import { Popover, PopoverAnchor, PopoverContent } from '@/ui/Popover'
import type { CallEnd } from '../session/createCallSession'
import { useTranslation } from '../texts'
import { useCall } from '../useCall'

const reasons: Record<CallEnd, KnownText> = {
  refused: 'Panggilan tidak dapat dimulai. Orang ini hanya menerima panggilan dari temannya.',
  putOut: 'Kamu tidak lagi punya akses ke panggilan ini.',
  elsewhere: 'Panggilan ini berlanjut di tab lain.',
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
        {isHere && t(reasons[brokenCall.end])}
      </PopoverContent>
    </Popover>
  )
}
