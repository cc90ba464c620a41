import { Phone, Volume2 } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/page/EmptyState'
import type { CallEnd } from '../session/createCallSession'
import { useTranslation } from '../texts'
import { useCall } from '../useCall'
import { CallHeader } from './CallHeader'
import type { CallViewProps } from './CallViewProps'

const reasons: Record<CallEnd, KnownText> = {
  refused: 'Saluran ini penuh, atau kamu tidak boleh bergabung di sini.',
  putOut: 'Kamu tidak lagi punya akses ke panggilan ini.',
}

/** A channel whose call this person is not in: why not, and the way in. */
export function CallLobby({ channel, title, ...props }: CallViewProps) {
  const { t } = useTranslation()
  const { brokenCall, activeCallCounts, startCall } = useCall()
  const count = activeCallCounts[channel.id] ?? 0
  const reason = brokenCall?.channelId === channel.id ? t(reasons[brokenCall.end]) : undefined
  return (
    <section className="flex min-h-0 flex-1 flex-col">
      <CallHeader title={title} people={[]} {...props} />
      <EmptyState
        className="min-h-0 flex-1 overflow-y-auto py-4 sm:py-4"
        icon={<Volume2 aria-hidden />}
        title={t(reason ? 'Tidak dapat bergabung' : 'Kamu tidak di panggilan ini')}
        description={reason ?? (count > 0 ? t('{{count}} orang sedang mengobrol.', { count }) : t('Belum ada siapa-siapa di sini.'))}
        action={
          <Button type="button" onClick={() => startCall(channel.id)}>
            <Phone aria-hidden />
            {t(reason ? 'Coba lagi' : 'Gabung')}
          </Button>
        }
      />
    </section>
  )
}
