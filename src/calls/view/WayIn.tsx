import { Phone, Volume2 } from 'lucide-react'
import { useOwnRights } from '@/core/ownRights'
import type { Channel } from '@/core/records'
import { Button } from '@/ui/Button'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { EmptyState } from '@/ui/page/EmptyState'
import { useTranslation } from '../texts'
import { useCall } from '../useCall'
import { useEndReason } from './useEndReason'

/** Why this person is kept out of a channel's call, as far as one knows. */
export function useObstacle(channel: Channel): string | undefined {
  const { t } = useTranslation()
  const { brokenCall } = useCall()
  const may = useOwnRights()
  const reason = useEndReason('Saluran ini penuh, atau kamu tidak boleh bergabung di sini.')
  if (!may('connect', channel) && !may.isAwaited) return t('Kamu tidak diizinkan bergabung di saluran ini.')
  return brokenCall?.channelId === channel.id ? reason : undefined
}

/** In the place of a call that this person is not in: why not, and the way in where there is one. */
export function WayIn({ channel, onJoin }: { channel: Channel; onJoin(): void }) {
  const { t } = useTranslation()
  const isAllowed = useOwnRights()('connect', channel)
  const obstacle = useObstacle(channel)
  const { brokenCall, activeCallCounts, activeCallChannelId } = useCall()
  const isElsewhere = brokenCall?.channelId === channel.id && brokenCall.end === 'elsewhere'
  const count = activeCallCounts[channel.id] ?? 0
  const whoIsThere = count > 0 ? t('{{count}} orang sedang mengobrol.', { count }) : t('Belum ada siapa-siapa di sini.')
  return (
    <EmptyState
      className={mergeClassNames(
        'min-h-0 flex-1 overflow-y-auto py-4 sm:py-4',
        activeCallChannelId && !obstacle && 'animate-[fade-in_.2s_.5s_backwards]', // whoever comes from another call is mostly let in by then
      )}
      icon={<Volume2 aria-hidden />}
      title={t(obstacle && !isElsewhere ? 'Tidak dapat bergabung' : 'Kamu tidak di panggilan ini')}
      description={obstacle ?? whoIsThere}
      action={
        isAllowed && (
          <Button type="button" onClick={onJoin}>
            <Phone aria-hidden />
            {t(isElsewhere ? 'Lanjutkan di sini' : obstacle ? 'Coba lagi' : 'Gabung')}
          </Button>
        )
      }
    />
  )
}
