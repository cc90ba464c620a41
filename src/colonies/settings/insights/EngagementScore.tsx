/*
 * Shows a score out of 100 as a ring beside its number, adds a badge from 75 upwards, and leaves
 * room at the end for whatever the caller puts in. The ring is two circles of the same radius, a
 * full track and an arc of dashes over it.
 */
import type { ReactNode } from 'react'
import { Badge } from '@/ui/Badge'
import { useTranslation } from '../texts'

/**
 * A line of 100 units needs a radius of 100 / 2π, about 15.92. With a stroke of 4 the ring reaches
 * 17.92 from the centre and just fits the 36 unit box. A score of 30 gives the dashes `30 70`: 30
 * drawn, 70 left open. At 0 the arc is left out, since round line ends would still paint a dot.
 */
const circumference = 100 // the radius is chosen so that a per cent is one unit of the line

/** The score as a ring, and what it means. */
export function EngagementScore({ score, children }: { score: number; children: ReactNode }) {
  const { t } = useTranslation()
  return (
    <section className="flex flex-wrap items-center gap-x-4 gap-y-3 rounded-xl border border-line bg-card p-4">
      <svg aria-hidden viewBox="0 0 36 36" className="size-12 shrink-0 -rotate-90" fill="none" strokeWidth={4} strokeLinecap="round">
        <circle cx={18} cy={18} r={circumference / (2 * Math.PI)} className="stroke-press" />
        {score > 0 && (
          <circle
            cx={18}
            cy={18}
            r={circumference / (2 * Math.PI)}
            className="stroke-link"
            strokeDasharray={`${score} ${circumference - score}`}
          />
        )}
      </svg>
      <div className="min-w-52 flex-1">
        <p className="flex flex-wrap items-center gap-x-2 gap-y-1 text-sm">
          <span>{t('Skor Keterlibatan Komunitas:')}</span>
          <span className="tabular-nums">
            <strong>{score}</strong> / 100
          </span>
          {score >= 75 && <Badge variant="success">{t('Sangat Aktif')}</Badge>}
        </p>
        <p className="mt-0.5 text-xs/4.5 text-pretty text-quiet">{t('Sekian persen anggota ikut mengobrol.')}</p>
      </div>
      {children}
    </section>
  )
}
