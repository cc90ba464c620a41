/*
 * Tries a colour theme or an app icon on the running app without saving it. The parent owns the
 * preview: a pressed tile goes up through onSelectPreview, comes back as a new id, and an effect
 * puts that look on. A second effect, which acts just when the panel goes away, brings the lasting
 * look back. The two are separate so that moving from tile to tile doesn't restore the old look in
 * between.
 */
import { useEffect, useEffectEvent } from 'react'
import { currentAppIcon } from '@/core/appIconChoice'
import { announce } from '@/core/windowEvents'
import { Button } from '@/ui/Button'
import { AppIcon } from '@/ui/brand/AppIcon'
import { getAppIconOption } from '@/ui/brand/appIconOptions'
import { Sheet, SheetContent, SheetTitle } from '@/ui/Sheet'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { applyColorTheme, reapplyStoredColorTheme } from '@/ui/theme/colorThemes'
import { AppIconTiles, ColorThemeTiles } from './LookTiles'
import { useTranslation } from './texts'

/**
 * The mode decides what the id means: a colour theme for 'theme', an app icon for 'icon'. The two
 * must change together.
 */
export type Preview = { mode: 'theme' | 'icon'; id: string }

type AppearancePreviewPanelProps = {
  preview: Preview
  /** The icon that comes back at the end. */
  chosenIcon: string
  onSelectPreview(id: string): void
  onExitPreview(): void
}

/** Something is tried on, beside the page. It ends with the panel, however that goes away. */
export function AppearancePreviewPanel({ preview: { mode, id }, chosenIcon, onSelectPreview, onExitPreview }: AppearancePreviewPanelProps) {
  const { t } = useTranslation()
  const title = t(mode === 'theme' ? 'Preview Theme' : 'Preview App Icon')

  // An effect event sees the latest props even though the effect that calls it never runs again.
  // If another icon is chosen on the page while the panel is open, the new one is announced at the
  // end and not the one from when the panel opened.
  const giveBack = useEffectEvent(() => {
    if (mode === 'theme') reapplyStoredColorTheme()
    else announce('quorvane_app_icon_changed', { icon: chosenIcon })
  })
  // Runs once on opening, so the starting id is put on right away, and again for each new id.
  useEffect(() => {
    if (mode === 'theme') applyColorTheme(id, true)
    else announce('quorvane_app_icon_preview', { icon: id })
  }, [mode, id])
  // The empty list ties the cleanup to unmounting alone. That covers the exit button, the sheet's
  // own closing and leaving the whole page, so none of them has to restore anything itself.
  useEffect(() => () => giveBack(), [])

  // The sheet is open for as long as it is mounted, and closing it means asking the parent to
  // remove it. It isn't modal and ignores presses outside, so the page beside it can be used and
  // looked at without ending the preview.
  return (
    <Sheet open modal={false} onOpenChange={(isOpen) => isOpen || onExitPreview()}>
      <SheetContent
        aria-describedby={undefined}
        className="pointer-events-auto z-150 w-80 gap-0 sm:w-96"
        onInteractOutside={(event) => event.preventDefault()}
      >
        <header className="flex h-14 shrink-0 items-center border-b border-line px-4">
          <SheetTitle>{title}</SheetTitle>
        </header>
        <div className="min-h-0 flex-1 space-y-5 overflow-y-auto p-4">
          {mode === 'theme' ? (
            <SettingsGroup title={t('Color Themes')}>
              <ColorThemeTiles isNarrow value={id} onChange={onSelectPreview} />
            </SettingsGroup>
          ) : (
            <>
              <div className="grid justify-items-center gap-3 py-4 text-center">
                <AppIcon iconId={currentAppIcon(id)} className="size-24" rounded="rounded-3xl" />
                <p>
                  <span className="block font-semibold">{getAppIconOption(id).name}</span>
                  <span className="block text-xs text-quiet">{t('Live on Mini Rail')}</span>
                </p>
              </div>
              <SettingsGroup title={t('App Icons')}>
                <AppIconTiles isNarrow value={id} onChange={onSelectPreview} />
              </SettingsGroup>
            </>
          )}
        </div>
        <footer className="flex shrink-0 items-center gap-2 border-t border-line p-3">
          <Button variant="secondary" className="flex-1" onClick={onExitPreview}>
            {t('Exit Preview')}
          </Button>
        </footer>
      </SheetContent>
    </Sheet>
  )
}
