/*
 * Shows a colony's message, channel, member and bot message counts, loaded for the given colony
 * and again on request. The member count comes straight from the props, while the others wait for
 * the service's answer. One state value tells loading, failure and figures apart, and the view is
 * chosen from it.
 */
import { Bot, Hash, type LucideIcon, MessageSquare, RefreshCw, Users } from 'lucide-react'
import { useState } from 'react'
import type { ColonyStats } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { toast } from '@/core/toast'
import { useLoad } from '@/core/useLoad'
import { Button } from '@/ui/Button'
import { Card } from '@/ui/Card'
import { FormProblem } from '@/ui/FormProblem'
import { Skeleton } from '@/ui/Skeleton'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { useTranslation } from '../texts'

type ColonyCountersProps = { colonyId: string; channelCount: number; memberCount: number }

export function ColonyCounters({ colonyId, channelCount, memberCount }: ColonyCountersProps) {
  const { t } = useTranslation()
  // Undefined means no answer yet and shows bones; null means the service gave none and shows the
  // problem instead of the counters.
  const [stats, setStats] = useState<ColonyStats | null>()
  // Concerns the refresh button only; the first load is seen from `stats` being undefined.
  const [isLoading, setIsLoading] = useState(false)

  useLoad(colonyId, async (isCurrent) => {
    const answer = await coloniesApi.getHubStats(colonyId)
    // An answer that arrives after the colony has changed is dropped, or it would put the earlier
    // colony's figures under the present one.
    if (isCurrent()) setStats(answer)
  })

  const refresh = async () => {
    setIsLoading(true)
    setStats(await coloniesApi.getHubStats(colonyId))
    setIsLoading(false)
    toast.success(t('Data analitik diperbarui! 📊'))
  }

  // A channel total of 0 gives way to the caller's count: 0 with a channelCount of 7 shows 7. The
  // check on `stats` before it keeps that count back while loading, so the bone shows first.
  return (
    <SettingsGroup
      title={t('Overview & Community Health')}
      hint={t('Pesan di utas dan forum tidak dihitung.')}
      action={
        <Button type="button" variant="ghost" size="sm" loading={isLoading} onClick={refresh}>
          <RefreshCw aria-hidden />
          {t('Segarkan')}
        </Button>
      }
    >
      {stats === null ? (
        <FormProblem text={t('Layanan tidak menjawab. Periksa koneksi Anda, lalu coba lagi.')} isPlain />
      ) : (
        <dl className="grid grid-cols-2 gap-2.5 sm:grid-cols-4">
          <Counter icon={MessageSquare} label={t('Pesan')} count={stats?.totalMessages} />
          <Counter icon={Hash} label={t('Saluran')} count={stats && (stats.totalChannels || channelCount)} />
          <Counter icon={Users} label={t('Anggota')} count={memberCount} />
          <Counter icon={Bot} label={t('Pesan bot')} count={stats?.botMessages} />
        </dl>
      )}
    </SettingsGroup>
  )
}

/** Without a count yet, a bone of its size stands there. */
function Counter({ icon: Icon, label, count }: { icon: LucideIcon; label: string; count?: number }) {
  // Only a missing count gives the bone; 0 is a real figure and is shown, which `||` would
  // prevent.
  return (
    <Card className="bg-card p-3">
      <dt className="flex items-center gap-1.5 text-xs text-quiet">
        <Icon aria-hidden className="size-3.5 shrink-0" />
        <span className="truncate">{label}</span>
      </dt>
      <dd className="mt-1 text-lg font-bold tabular-nums">{count ?? <Skeleton className="my-1 h-4 w-12" />}</dd>
    </Card>
  )
}
