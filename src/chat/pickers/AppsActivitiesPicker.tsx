/*
 * Offers a button that asks the caller to open a dialog, and in it a searchable catalogue of apps
 * to launch. The search text is kept in the outer component and handed down to `AppList`, which
 * filters the catalogue with `fits` on each render. A click on an app, as a tile or in the list,
 * goes through the same `launch`, which reports the id and then asks to close. Whether the dialog
 * is open is up to the caller.
 */
import { Gamepad2, Shapes } from 'lucide-react'
import { useState } from 'react'
import type { ActivityApp } from '@/activities/catalogue/ActivityApp'
import { useApps } from '@/activities/catalogue/useApps'
import { Dialog, DialogContent, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { IconButton } from '@/ui/IconButton'
import { Input } from '@/ui/Input'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { anyReads } from '@/ui/translation/anyReads'
import { type Translate, translateIfKnown } from '@/ui/translation/translate'
import { activityDescriptorFor } from '../messages/activities/activityDescriptorFor'
import { renderActivityIcon } from '../messages/activities/renderActivityIcon'
import { useTranslation } from '../texts'

/**
 * `open`, `onOpenChange` and `className` are used by the outer component; whatever else is here
 * travels on to `AppList` as `list`.
 */
type AppsActivitiesPickerProps = {
  /**
   * There is no copy of this inside, so a caller that refuses to open simply leaves it false and
   * the dialog stays shut.
   */
  open: boolean
  /** May refuse to open. */
  onOpenChange(isOpen: boolean): void
  /**
   * Called before the request to close, with the id from the catalogue and not the title.
   */
  onLaunchActivity(appId: string): void
  className?: string
}

/** The text counts as it is typed; blanks alone search for nothing. */
const fits =
  (text: string, t: Translate) =>
  ({ title, description, developer }: ActivityApp): boolean =>
    text.trim() === '' || anyReads([title, description, developer], text, t)

/** A button beside the text box, and the list of what people here can start together. */
export function AppsActivitiesPicker({ open, onOpenChange, className, ...list }: AppsActivitiesPickerProps) {
  const { t } = useTranslation()
  // Kept above the dialog, so the text doesn't depend on the dialog's content staying mounted.
  // Nothing here clears it on closing or launching, and it is there again at the next opening.
  const [appsSearchQuery, setAppsSearchQuery] = useState('')
  return (
    <>
      <IconButton
        icon={Shapes}
        label={t('Aplikasi & Aktivitas')}
        className={className}
        iconClassName="size-4.75"
        onClick={() => onOpenChange(true)}
      />
      <Dialog open={open} onOpenChange={onOpenChange}>
        <DialogContent className="h-[min(520px,85svh)] gap-3 sm:max-w-120">
          <DialogHeader>
            <DialogTitle className="flex items-center gap-2">
              <Gamepad2 aria-hidden className="size-4.5 text-link" />
              {t('Aplikasi & Aktivitas')}
            </DialogTitle>
          </DialogHeader>
          <AppList {...list} {...{ appsSearchQuery, setAppsSearchQuery }} onClose={() => onOpenChange(false)} />
        </DialogContent>
      </Dialog>
    </>
  )
}

/**
 * Taken from the picker's own props, so the launch handler has one signature in both places. A new
 * prop of the picker that isn't taken out by name there also lands in the spread for this list.
 */
type AppListProps = Pick<AppsActivitiesPickerProps, 'onLaunchActivity'> & {
  /**
   * The typed text as it is, blanks included; trimming is left to the filter, so the box shows
   * exactly what was typed.
   */
  appsSearchQuery: string
  setAppsSearchQuery(text: string): void
  onClose(): void
}

/**
 * The text is controlled from above: typing calls the setter, the parent renders again, and the
 * new text comes back to be filtered with. The tiles and the first heading depend on an empty
 * text, while the list below is always drawn from `found`.
 */
function AppList({ appsSearchQuery: text, setAppsSearchQuery, onLaunchActivity, onClose }: AppListProps) {
  const { t } = useTranslation()
  const catalogue = useApps()
  // `fits(text, t)` builds the test once for the whole catalogue. For '' it passes every app, so
  // the list is complete while the tiles above it show the same apps; for 'abc' an app stays if
  // its title, description or developer reads so.
  const found = catalogue.filter(fits(text, t))
  // Shared by the tiles and the rows so that both close the dialog. The launch comes first, and if
  // it throws, the dialog stays open.
  const launch = (appId: string) => {
    onLaunchActivity(appId)
    onClose()
  }
  // The box doesn't shrink, and the part under it has `min-h-0` with its own scrolling, so a long
  // catalogue scrolls beneath a search box that stays in view. The tiles scroll sideways on their
  // own.
  return (
    <>
      <Input
        value={text}
        placeholder={t('Cari Aplikasi & Aktivitas...')}
        aria-label={t('Cari Aplikasi & Aktivitas...')}
        className="shrink-0"
        onChange={(event) => setAppsSearchQuery(event.target.value)}
      />
      <div className="-mx-2 min-h-0 flex-1 overflow-y-auto overscroll-y-contain px-2">
        {text === '' && (
          <>
            <Heading>{t('Aktivitas')}</Heading>
            <div className="-mx-1 flex gap-2 overflow-x-auto p-1 pb-3">
              {catalogue.map((app) => (
                <button
                  key={app.id}
                  type="button"
                  title={app.title}
                  aria-label={app.title}
                  onClick={() => launch(app.id)}
                  className="grid size-16 shrink-0 place-items-center rounded-xl border border-line transition-colors hover:bg-hover"
                >
                  <AppTile app={app} />
                </button>
              ))}
            </div>
          </>
        )}
        <Heading>{t(text === '' ? 'Daftar Aktivitas Realtime' : 'Hasil Pencarian')}</Heading>
        {found.length === 0 && <p className="py-4 text-sm text-quiet">{t('Tidak ada aktivitas yang cocok dengan "{{text}}"', { text })}</p>}
        <ul>
          {found.map((app) => (
            <li key={app.id}>
              <button
                type="button"
                onClick={() => launch(app.id)}
                className="flex w-full items-center gap-3 rounded-lg p-2 text-left outline-offset-[-2px] transition-colors hover:bg-hover"
              >
                <AppTile app={app} />
                <span className="min-w-0 flex-1">
                  <span className="flex items-baseline gap-2">
                    <span className="max-w-full shrink-0 truncate text-sm font-semibold">{app.title}</span>
                    <span className="ml-auto truncate text-xs text-quiet">{app.developer}</span>
                  </span>
                  <span className="block truncate text-xs text-quiet">{translateIfKnown(app.description, t)}</span>
                </span>
              </button>
            </li>
          ))}
        </ul>
      </div>
    </>
  )
}

/**
 * Takes a plain string, so callers translate first.
 */
const Heading = ({ children }: { children: string }) => <h3 className="pb-1.5 text-xs font-semibold text-quiet">{children}</h3>

/**
 * The same tile serves the large buttons and the rows. It carries no label of its own: the tile's
 * button has an `aria-label`, and the row has the title next to it.
 */
function AppTile({ app: { id, title } }: { app: ActivityApp }) {
  // Icon and background come from one descriptor, so they can't get out of step; it is looked up
  // by id and title on each render.
  const { type, bg } = activityDescriptorFor(id, title)
  return (
    <span className={mergeClassNames('grid size-10 shrink-0 place-items-center rounded-lg', bg)}>{renderActivityIcon(type, 'md')}</span>
  )
}
