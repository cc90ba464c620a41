/*
 * Explains an app in prose: what it is for, how to use it, and a fixed note on data access that is
 * the same for every app. Texts from the record go through translateIfKnown, while the headings
 * and the stand-by instructions are looked up directly. Line breaks typed into the editor's text
 * areas stay visible, because the paragraphs are styled to preserve them.
 */
import { Info } from 'lucide-react'
import { Button } from '@/ui/Button'
import { TYPOGRAPHY } from '@/ui/tokens'
import { translateIfKnown } from '@/ui/translation/translate'
import type { ActivityApp } from '../../catalogue/ActivityApp'
import { useTranslation } from '../texts'

/** What the app is for, how it is used, and what it may see. */
export function AppOverview({ app, onEdit }: { app: ActivityApp; onEdit?(): void }) {
  const { t } = useTranslation()
  // The long text wins, then the short one. With neither, the heading and paragraph for it are
  // left out, and the instructions open the card.
  const purpose = app.overviewLong || app.description
  return (
    <>
      <section>
        <h3 className="flex items-center justify-between text-lg font-bold">
          {t('Overview')}
          {onEdit && (
            <Button type="button" variant="ghost" size="xs" onClick={onEdit}>
              {t('Edit (Database)')}
            </Button>
          )}
        </h3>
        <div className="mt-3 space-y-2 rounded-xl border border-line bg-card p-4 text-base text-soft">
          {purpose && (
            <>
              <h4 className={TYPOGRAPHY.SECTION_MUTED}>{t('APA ITU {{title}}?', { title: app.title.toUpperCase() })}</h4>
              <p className="max-w-170 whitespace-pre-line">{translateIfKnown(purpose, t)}</p>
            </>
          )}
          <h4 className={`${TYPOGRAPHY.SECTION_MUTED} not-first:pt-3`}>{t('CARA MENGGUNAKAN')}</h4>
          <p className="max-w-170 whitespace-pre-line">
            {app.howToPlay
              ? translateIfKnown(app.howToPlay, t)
              : t(
                  'Klik tombol "Luncurkan" untuk mulai menggunakan secara mandiri, atau pilih "Buka di Saluran" untuk mengundang teman bermain bersama di channel suara colony Anda.',
                )}
          </p>
        </div>
      </section>
      <section>
        <h3 className="text-lg font-bold">{t('Akses Data & Privasi')}</h3>
        <div className="mt-3 flex gap-3 rounded-xl border border-line bg-card p-4">
          <Info aria-hidden className="size-5 shrink-0 text-quiet" strokeWidth={1.75} />
          <p className="max-w-170 text-sm text-soft">
            {t('Aplikasi berjalan di dalam halaman ini, tidak terisolasi. Skrip yang dimuatnya dari situs luar dapat membaca sesi Anda.')}
          </p>
        </div>
      </section>
    </>
  )
}
