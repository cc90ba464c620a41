/*
 * Draws the coloured head of an app's detail page, with its name, maker and category above a row
 * of buttons. It keeps no state: the buttons hand their clicks straight to callbacks from the
 * props, and the page decides what opens. The edit button is drawn only when onEdit is handed in,
 * so whoever renders the banner settles who may edit.
 */
import { Pencil } from 'lucide-react'
import { Button } from '@/ui/Button'
import { SceneBanner } from '../../banner/SceneBanner'
import type { ActivityApp } from '../../catalogue/ActivityApp'
import { HeroTile } from '../catalog/AppHero'
import { useTranslation } from '../texts'

type AppBannerProps = {
  app: ActivityApp
  /**
   * Printed as it is, so it has to arrive translated.
   */
  category: string
  /** Missing for those who may not. */
  onEdit?(): void
  onOpenSendToChannel(): void
  onLaunchStandalone(): void
}

/** What the app is called, and the ways into it. */
export function AppBanner({ app, category, onEdit, onOpenSendToChannel, onLaunchStandalone }: AppBannerProps) {
  const { t } = useTranslation()
  return (
    <SceneBanner
      picture={app.bannerImage}
      accentColor={app.accentColor}
      className="min-h-44 items-end gap-4 p-4 md:items-center md:gap-5 md:p-6"
    >
      <HeroTile app={app} />
      <div className="min-w-0">
        <h2 className="text-xl/7 font-bold wrap-anywhere md:text-3xl">{app.title}</h2>
        <p className="text-sm text-white/85">{`${t('Oleh {{developer}}', { developer: app.developer })} • ${category}`}</p>
        <div className="mt-3 flex flex-wrap gap-2">
          {onEdit && (
            <BannerButton title={t('Ubah deskripsi dan metadata aplikasi ini di database')} onClick={onEdit}>
              <Pencil aria-hidden />
              {t('Edit Info (DB)')}
            </BannerButton>
          )}
          <BannerButton title={t('Buka atau kirim undangan aktivitas ke saluran colony')} onClick={onOpenSendToChannel}>
            {t('Buka di Saluran')}
          </BannerButton>
          <Button type="button" title={t('Mulai dan jalankan aktivitas ini')} onClick={onLaunchStandalone}>
            {t('Luncurkan')}
          </Button>
        </div>
      </div>
    </SceneBanner>
  )
}

/**
 * The props are spread after type and variant, so a caller can override those two, whereas
 * className comes last and replaces whatever the caller passes.
 */
const BannerButton = (props: Parameters<typeof Button>[0]) => (
  <Button type="button" variant="custom" {...props} className="bg-white/20 font-semibold text-white hover:bg-white/30" />
)
