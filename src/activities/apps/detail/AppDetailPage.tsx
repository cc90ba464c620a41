import { Pencil, ShieldCheck } from 'lucide-react'
import { useState } from 'react'
import { useLoad } from '@/core/useLoad'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { ScrollArea } from '@/ui/page/ScrollArea'
import { TYPOGRAPHY } from '@/ui/tokens'
import { translateIfKnown } from '@/ui/translation/translate'
import { SceneBanner } from '../../banner/SceneBanner'
import type { ActivityApp } from '../../catalogue/ActivityApp'
import { appsApi } from '../../catalogue/appsApi'
import { useActivityNotice } from '../../useActivityNotice'
import { categoryLabel } from '../activityCategories'
import { HeroTile } from '../catalog/AppHero'
import { useTranslation } from '../texts'
import { AppDetailBar } from './AppDetailBar'
import { AppEditor } from './AppEditor'
import { AppFacts } from './AppFacts'
import { AppScreenshots } from './AppScreenshots'
import { OtherAppCard } from './OtherAppCard'
import { ServiceLinks } from './ServiceLinks'

type AppDetailPageProps = {
  app: ActivityApp
  allApps: readonly ActivityApp[]
  onBack(): void
  onLaunchStandalone(app: ActivityApp): void
  onOpenSendToChannel(app: ActivityApp): void
  onSelectOtherApp(app: ActivityApp): void
  onAppUpdated(app: ActivityApp): void
}

const othersShown = 3

/** One app in full. Another app gets a page of its own: it begins anew. */
export function AppDetailPage({ app, allApps, onAppUpdated, ...props }: AppDetailPageProps) {
  const { t } = useTranslation()
  const { currentUser } = useWhereabouts()
  const { notice, tell } = useActivityNotice()
  const [isEditing, setIsEditing] = useState(false)
  const isAdministrator = currentUser?.platformRole === 'ADMIN'
  const edit = isAdministrator ? () => setIsEditing(true) : undefined
  const category = t(app.category === 'productivity' ? 'Utilitas & Produktivitas' : categoryLabel(app.category))
  const others = allApps.filter(({ id }) => id !== app.id).slice(0, othersShown)

  useLoad(app.id, async (isCurrent) => {
    const answer = await appsApi.getAppById(app.id)
    if (answer && isCurrent()) onAppUpdated(answer)
  })

  return (
    <div className="relative flex min-h-0 min-w-0 flex-1 flex-col">
      <AppDetailBar
        app={app}
        onEdit={edit}
        onOpenSendToChannel={() => props.onOpenSendToChannel(app)}
        onBack={props.onBack}
        onTell={tell}
      />
      <ScrollArea>
        <div className="mx-auto w-full max-w-400 space-y-5 p-4 lg:px-6">
          <SceneBanner
            picture={app.bannerImage}
            accentColor={app.accentColor}
            className="min-h-44 items-end gap-4 p-4 md:items-center md:gap-5 md:p-6"
          >
            <HeroTile app={app} />
            <div className="min-w-0">
              <h2 className="text-xl/7 font-bold wrap-anywhere md:text-3xl">{app.title}</h2>
              <p className="text-sm text-white/85">
                {t('Oleh {{developer}}', { developer: app.developer })} • {category}
              </p>
              <div className="mt-3 flex flex-wrap gap-2">
                {edit && (
                  <BannerButton title={t('Ubah deskripsi dan metadata aplikasi ini di database')} onClick={edit}>
                    <Pencil aria-hidden />
                    {t('Edit Info (DB)')}
                  </BannerButton>
                )}
                <BannerButton
                  title={t('Buka atau kirim undangan aktivitas ke saluran colony')}
                  onClick={() => props.onOpenSendToChannel(app)}
                >
                  {t('Buka di Saluran')}
                </BannerButton>
                <Button type="button" title={t('Mulai dan jalankan aktivitas ini')} onClick={() => props.onLaunchStandalone(app)}>
                  {t('Luncurkan')}
                </Button>
              </div>
            </div>
          </SceneBanner>

          <div className="grid gap-6 lg:grid-cols-[minmax(0,1fr)_17.5rem] lg:gap-8">
            <aside className="lg:order-last">
              <AppFacts app={app} category={category} onTell={tell} />
            </aside>
            <div className="min-w-0 space-y-6">
              <AppScreenshots app={app} />
              <section>
                <h3 className="flex items-center justify-between text-lg font-bold">
                  {t('Overview')}
                  {edit && (
                    <Button type="button" variant="ghost" size="xs" onClick={edit}>
                      {t('Edit (Database)')}
                    </Button>
                  )}
                </h3>
                <div className="mt-3 space-y-2 rounded-xl border border-line bg-card p-4 text-base text-soft">
                  <h4 className={TYPOGRAPHY.SECTION_MUTED}>{t('APA ITU {{title}}?', { title: app.title.toUpperCase() })}</h4>
                  <p className="max-w-170 whitespace-pre-line">{translateIfKnown(app.overviewLong || app.description, t)}</p>
                  <h4 className={`${TYPOGRAPHY.SECTION_MUTED} pt-3`}>{t('CARA MENGGUNAKAN')}</h4>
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
                  <ShieldCheck aria-hidden className="mt-0.5 size-5 shrink-0 text-ok-text" strokeWidth={1.75} />
                  <div className="text-sm">
                    <p className="font-semibold">{t('Izin Akses Aplikasi Standar')}</p>
                    <p className="mt-1 max-w-170 text-quiet">
                      {t(
                        'Semua aplikasi di Quorvane beroperasi di lingkungan terisolasi yang aman (secure sandbox). Aplikasi ini terhubung langsung ke database aktif Quorvane untuk sinkronisasi data real-time.',
                      )}
                    </p>
                  </div>
                </div>
              </section>
              {others.length > 0 && (
                <section>
                  <h3 className="text-lg font-bold">{t('Aktivitas Serupa Lainnya')}</h3>
                  <div className="mt-3 grid gap-3 sm:grid-cols-2 md:grid-cols-3">
                    {others.map((other) => (
                      <OtherAppCard key={other.id} app={other} onSelect={() => props.onSelectOtherApp(other)} />
                    ))}
                  </div>
                </section>
              )}
              <div className="flex flex-wrap gap-x-5 gap-y-3 lg:hidden">
                <ServiceLinks onTell={tell} />
              </div>
            </div>
          </div>
        </div>
      </ScrollArea>
      {notice}
      {isEditing && (
        <AppEditor
          app={app}
          onClose={() => setIsEditing(false)}
          onSaved={(saved) => {
            onAppUpdated(saved)
            tell(t('Deskripsi & detail {{title}} berhasil disimpan ke database!', { title: saved.title }))
          }}
        />
      )}
    </div>
  )
}

const BannerButton = (props: Parameters<typeof Button>[0]) => (
  <Button type="button" variant="custom" {...props} className="bg-white/20 font-semibold text-white hover:bg-white/30" />
)
