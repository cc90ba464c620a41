/*
 * Lists the short facts about an app as names and values. The colony count is left out when the
 * app has none, and an app without languages shows a default pair instead of a blank.
 */
import type { ReactNode } from 'react'
import { Badge } from '@/ui/Badge'
import type { ActivityApp } from '../../catalogue/ActivityApp'
import { useTranslation } from '../texts'

/**
 * The dividing line hangs on not being the first child, so the column still starts without one
 * when the leading fact is missing.
 */
const Fact = ({ name, children }: { name: string; children: ReactNode }) => (
  <div className="min-w-0 border-line py-4 not-first:border-t first:pt-0 max-lg:border-0! max-lg:py-0">
    <dt className="text-xs text-quiet">{name}</dt>
    <dd className="mt-1 text-sm font-medium wrap-anywhere">{children}</dd>
  </div>
)

/** In a column of its own where there is room, else in a small grid. */
export function AppFacts({ app, category }: { app: ActivityApp; category: string }) {
  const { t } = useTranslation()
  return (
    <dl className="grid grid-cols-2 gap-4 rounded-xl bg-card p-4 sm:grid-cols-4 lg:block lg:bg-transparent lg:p-0">
      {app.serverCount && <Fact name={t('Jumlah Colony')}>{app.serverCount}</Fact>}
      <Fact name={t('Kategori')}>
        <Badge variant="secondary">{category}</Badge>
      </Fact>
      <Fact name={t('Bahasa yang Didukung')}>{app.supportedLanguages.join(', ') || 'Bahasa Indonesia, English (US)'}</Fact>
      <Fact name={t('Pengembang')}>{app.developer}</Fact>
    </dl>
  )
}
