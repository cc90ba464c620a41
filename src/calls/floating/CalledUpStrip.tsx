/*
 * Listens for stage events and shows a strip from the moment its person is made a speaker until
 * they are demoted, close it or return to the call. `CallNews` keys it by channel, so another call
 * begins with nothing shown.
 */
import { Radio } from 'lucide-react'
import { useState } from 'react'
import { useSocket } from '@/core/socket/SocketProvider'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { useWhereabouts } from '@/core/whereabouts'
import { useTranslation } from '../texts'
import { useCallPlace } from '../useCallPlace'
import { NewsStrip } from './NewsStrip'

/** The stage waits for the voice of somebody who listens from elsewhere, and is silent until they speak up. */
export function CalledUpStrip({ channelId, isElsewhere }: { channelId: string; isElsewhere: boolean }) {
  const { t } = useTranslation()
  const { currentUser } = useWhereabouts()
  const place = useCallPlace()
  const [isCalledUp, setIsCalledUp] = useState(false)
  // Setting state while rendering makes React render again at once; the check on `isCalledUp`
  // keeps that from repeating. Leaving the call's page later doesn't bring the strip back.
  if (isCalledUp && !isElsewhere) setIsCalledUp(false) // they see it there
  useSocketEvent(useSocket(), 'COMMUNITY_STAGE_EVENT', (event) => {
    if (event.channelId !== channelId || event.userId !== currentUser?.id) return
    if (event.action === 'STAGE_SPEAKER_PROMOTE') setIsCalledUp(true)
    if (event.action === 'STAGE_SPEAKER_DEMOTE') setIsCalledUp(false)
  })
  return (
    isCalledUp && (
      <NewsStrip
        icon={<Radio aria-hidden className="text-ok-text" />}
        place={place?.name}
        text={t('Anda telah dipromosikan menjadi pembicara!')}
        onClose={() => setIsCalledUp(false)}
      />
    )
  )
}
