/*
 * Offers a voice and a video button for one conversation. The call state decides their colour and
 * the voice button's label. Both start through `requireAuth`, which gets the start as a function,
 * along with a title and a reason to sign in.
 */
import { Phone, Video } from 'lucide-react'
import { useCall } from '@/calls/useCall'
import { BrokenCallNotice } from '@/calls/view/BrokenCallNotice'
import { useWhereabouts } from '@/core/whereabouts'
import { useTranslation } from '../texts'
import { HeaderTool } from './HeaderTool'

/** Calls the other people of a conversation, joins them, or brings a call back that floats. Green: they talk right now. */
export function CallTools({ channelId }: { channelId: string }) {
  const { t } = useTranslation()
  const { requireAuth } = useWhereabouts()
  const { activeCallChannelId, activeCallCounts, startCall } = useCall()
  // True when a call is running here that this client is not in: a count of 2 gives true, until
  // `activeCallChannelId` is this channel. A missing count is 0.
  const isCalled = activeCallChannelId !== channelId && (activeCallCounts[channelId] ?? 0) > 0
  // The client's own call here colours the buttons too, but leaves the voice label unchanged.
  const className = isCalled || activeCallChannelId === channelId ? 'bg-ok-tint text-ok-text hover:text-ok-text' : undefined
  const call = (video: boolean) =>
    requireAuth(
      () => startCall(channelId, { video }),
      t('Mulai Panggilan'),
      t('Masuk ke Quorvane untuk memulai panggilan suara atau video.'),
    )
  return (
    <BrokenCallNotice channelId={channelId}>
      <HeaderTool
        icon={Phone}
        label={t(isCalled ? 'Gabung Panggilan Suara' : 'Mulai Panggilan Suara')}
        className={className}
        onClick={() => call(false)}
      />
      <HeaderTool icon={Video} label={t('Mulai Panggilan Video')} className={className} onClick={() => call(true)} />
    </BrokenCallNotice>
  )
}
