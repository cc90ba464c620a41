/*
 * Shows a shared harvest counter with its level and a short session log, and keeps both in step
 * with the other pages on the channel. A harvest is counted here first, then sent as new totals
 * with a log text; arriving totals replace the local ones. A page asks for the totals with an
 * empty message, and whoever has harvested something answers through the timers, which hold back
 * repeated answers. Nothing is stored here: the count lives only as long as some page still holds
 * it.
 */
import { Sparkles, Sprout } from 'lucide-react'
import { useEffect, useState } from 'react'
import { Button } from '@/ui/Button'
import { Tag } from '@/ui/Tag'
import type { ActivityPaneProps } from '../ActivityPaneProps'
import { useApp } from '../catalogue/useApps'
import { createTimers } from '../createTimers'
import { numberIn, numbersEnd, textIn } from '../payloadFields'
import { useTranslation } from '../texts'
import { type Hearing, useActivityEvents } from '../useActivityEvents'
import { useActivityNotice } from '../useActivityNotice'
import { useNameOf } from '../useNameOf'
import { SessionLog } from './SessionLog'

const harvestsPerLevel = 10
/**
 * The log keeps this many lines: `slice(1 - 16)` leaves the newest 15, and the line being added
 * makes 16.
 */
const longestLog = 16
/**
 * Cuts what another page sends. `textIn` already drops texts beyond its own limit of 2000, so
 * those give no line at all, while 201 to 2000 characters are shortened to 200.
 */
const longestLine = 200
const harvested = 'Memanen tanaman gandum emas (+1 panen)'

/**
 * Raises the first letter of each word parted by white space: "farm merge" becomes "Farm Merge",
 * while a letter after a hyphen stays as it is.
 */
const capitalised = (name: string): string => name.replace(/(^|\s)\S/g, (letter) => letter.toUpperCase())

/** A small valley that everybody in the channel farms together. */
export function FarmActivity({ appId, channel, activeColony, currentUserName }: ActivityPaneProps) {
  const { t } = useTranslation()
  const { notice, tell } = useActivityNotice()
  const nameOf = useNameOf()
  const name = useApp(appId).title
  const [{ count, level }, setValley] = useState({ count: 0, level: 1 })
  const [log, setLog] = useState<string[]>([])
  const note = (who: string, what: string) => setLog((lines) => [...lines.slice(1 - longestLog), `[${who}] ${what}`])

  // Passed as an initialiser, so one set of timers lasts through all renders; the effect stops
  // pending answers when the pane goes away.
  const [timers] = useState(createTimers)
  useEffect(() => timers.stop, [timers])
  // `send` is assigned further down, so these handlers must not run before `useActivityEvents` has
  // returned.
  const hear: Hearing = {
    COLONY_APP_INTERACT: (payload, from) => {
      // A message without `count` is a question. A page still at 0 stays silent, or its zero would
      // overwrite what the asker hears from others. The answer carries no `logMsg`, so it adds no
      // line to anybody's log.
      if (!('count' in payload) && count > 0) timers.answer('valley', () => send('COLONY_APP_INTERACT', { count, level }))
      const logMsg = textIn(payload, 'logMsg')?.slice(0, longestLine)
      // The harvest text travels untranslated and serves as a key, so each reader sees it in their
      // own language; other texts are shown as they came.
      if (logMsg) note(nameOf(from) ?? t('Pemain'), logMsg === harvested ? t(harvested) : logMsg)
      // Totals replace, they are not added up, so a sender must send the whole count. A field that
      // is missing or out of range leaves the local value.
      setValley((valley) => ({ count: numberIn(payload, 'count') ?? valley.count, level: numberIn(payload, 'level') ?? valley.level }))
    },
  }
  const send = useActivityEvents(channel.id, hear, (ask) => ask('COLONY_APP_INTERACT', {})) // what has been harvested so far

  const harvest = () => {
    // Wraps to 0 at `numbersEnd`, because `numberIn` on the other pages refuses anything from
    // there on.
    const harvests = (count + 1) % numbersEnd
    // The level rises on each tenth harvest: from count 9 the next is 10, and 10 % 10 is 0; from
    // 10 to 11 it stays.
    const next = { count: harvests, level: harvests % harvestsPerLevel === 0 ? (level + 1) % numbersEnd : level }
    setValley(next)
    tell(
      next.level > level
        ? t('🎉 Lembah naik level ke Level {{level}}!', { level: next.level })
        : t('Berhasil memanen tanaman! Total panen: {{count}}', { count: next.count }),
    )
    note(currentUserName, t(harvested))
    send('COLONY_APP_INTERACT', { senderName: currentUserName, actionType: 'harvest', ...next, logMsg: harvested })
  }

  return (
    <div className="relative min-h-0 flex-1 overflow-y-auto">
      <div className="mx-auto flex max-w-4xl flex-col gap-4 p-4">
        <div className="flex flex-wrap items-center gap-3">
          <span className="grid size-10 shrink-0 place-items-center rounded-lg bg-tint text-link">
            <Sparkles aria-hidden className="size-5" strokeWidth={1.75} />
          </span>
          <div className="min-w-0 flex-1">
            <h3 className="flex items-center gap-2 text-base/5 font-bold">
              <span className="truncate">{capitalised(name)}</span>
              <Tag>COLONY APP</Tag>
            </h3>
            <p className="truncate text-xs/5 text-quiet">
              {t('Aplikasi interaktif terhubung di colony {{name}}', { name: activeColony?.name ?? 'Quorvane' })}
            </p>
          </div>
        </div>

        <section className="flex flex-col gap-4 rounded-xl border border-line bg-card p-4 sm:p-5">
          <div>
            <h4 className="text-lg/6 font-bold">{name} Co-Op Valley</h4>
            <p className="mt-1 text-sm/5.5 text-quiet">
              {t('Kelola pertanian dan kumpulkan hasil panen bersama rekan saluran suara secara realtime.')}
            </p>
          </div>
          <dl className="grid grid-cols-2 gap-3">
            <Figure label={t('Tingkat Lembah')} value={`Level ${level}`} />
            <Figure label={t('Hasil Panen Bersama')} value={t('{{count}} Unit', { count })} />
          </dl>
          <Button type="button" className="self-start max-sm:w-full" onClick={harvest}>
            <Sprout aria-hidden />
            {t('Panen Tanaman (+1)')}
          </Button>
        </section>
        {log.length > 0 && <SessionLog lines={log} />}
      </div>
      {notice}
    </div>
  )
}

function Figure({ label, value }: { label: string; value: string }) {
  return (
    <div className="rounded-lg bg-field px-3 py-2.5">
      <dt className="text-xs text-quiet">{label}</dt>
      <dd className="mt-0.5 text-lg/6 font-bold tabular-nums">{value}</dd>
    </div>
  )
}
