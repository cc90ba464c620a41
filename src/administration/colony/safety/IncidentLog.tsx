/*
 * Shows the incidents that moderation recorded in a colony, newest arrivals on top. The list is
 * loaded once through `useServiceList`, and socket alerts are turned into records of the same
 * shape and put in front, so the rows needn't tell the two apart. The count appears only once
 * loading has succeeded, and an empty list leaves it to `EmptyList` to show how the loading went.
 */
import { Ban, ShieldCheck } from 'lucide-react'
import { makeId } from '@/core/ids'
import type { SafetyIncident } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { getSocket } from '@/core/socket/socket'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { Badge } from '@/ui/Badge'
import { EmptyList } from '@/ui/lists/EmptyList'
import { LongList } from '@/ui/lists/LongList'
import { useServiceList } from '@/ui/lists/useServiceList'
import { EmptyState } from '@/ui/page/EmptyState'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { showDate } from '@/ui/translation/dates'
import { EntryRow } from '../EntryRow'
import { useTranslation } from '../texts'

/** What automatic moderation has held back, as it happens. */
export function IncidentLog({ colonyId }: { colonyId: string }) {
  const { t } = useTranslation()
  const { list, setList, arrival, refetch } = useServiceList(colonyId, () => coloniesApi.loadColonySafetyIncidents(colonyId))

  // One that names no colony concerns whoever is watching.
  useSocketEvent(getSocket(), 'COMMUNITY_SAFETY_ALERT', ({ hubId, type, senderName, matchedKeyword, channelId, timestamp }) => {
    if (hubId && hubId !== colonyId) return
    const incident: SafetyIncident = {
      id: makeId('inc', 4),
      colonyId,
      action: type || 'AUTOMOD_BLOCK',
      actorName: 'AutoMod',
      targetName: senderName || t('Member'),
      details: { matchedKeyword, channelId, timestamp },
      createdAt: timestamp || new Date().toISOString(),
    }
    // Goes by the latest list, so that alerts arriving in quick succession don't overwrite one
    // another.
    setList((latest) => [incident, ...latest])
  })

  // The most telling cause wins: the matched word, else the channel, else the bare action. An
  // incident with the word "promo" and a channel shows only the word; one without `details` shows
  // something like `AUTOMOD_BLOCK`.
  const cause = ({ action, details }: SafetyIncident): string => {
    if (details?.matchedKeyword) return `${t('Kata terlarang')}: "${details.matchedKeyword}"`
    return details?.channelId ? `${t('Saluran')}: #${details.channelId}` : action
  }

  return (
    <SettingsSection
      title={
        <span className="flex flex-wrap items-center gap-2">
          {t('Log Insiden AutoMod & Peringatan Keamanan')}
          {arrival === 'here' && <Badge variant="secondary">{t('{{count}} kejadian', { count: list.length })}</Badge>}
        </span>
      }
      hint={t('Pesan yang ditahan AutoMod.')}
    >
      {list.length > 0 ? (
        <LongList items={list} className="mt-2">
          {(incident) => (
            <EntryRow
              icon={incident.action === 'AUTOMOD_BLOCK' ? Ban : ShieldCheck}
              tone={incident.action === 'AUTOMOD_BLOCK' ? 'bad' : 'plain'}
              title={
                <>
                  <span className="truncate">{incident.targetName || incident.actorName}</span>
                  <code className="rounded-sm bg-press px-1.5 text-3xs/4">{incident.action}</code>
                </>
              }
              details={cause(incident)}
            >
              <time dateTime={incident.createdAt} className="shrink-0 text-xs text-quiet tabular-nums">
                {showDate(incident.createdAt, 'HH:mm', t)}
              </time>
            </EntryRow>
          )}
        </LongList>
      ) : (
        <EmptyList arrival={arrival} onRetry={refetch}>
          <EmptyState
            compact
            icon={<ShieldCheck aria-hidden strokeWidth={1.75} />}
            title={t('Tidak Ada Insiden Pelanggaran')}
            description={t('AutoMod belum menahan pesan apa pun.')}
          />
        </EmptyList>
      )}
    </SettingsSection>
  )
}
