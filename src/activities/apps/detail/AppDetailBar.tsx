/*
 * Draws the bar on top of an app's detail page, with the app's title, a share button, a menu and a
 * way back. Sharing is the one thing it does by itself; editing, sending to a channel and closing
 * go to callbacks. The share button and the menu entry run the same copy function, which reports
 * its outcome as a translated text through onTell.
 */
import { Check, CircleAlert, Ellipsis, Link, Pencil, Radio, X } from 'lucide-react'
import { searchWith } from '@/core/address'
import { DropdownMenu, DropdownMenuContent, DropdownMenuItem, DropdownMenuTrigger } from '@/ui/DropdownMenu'
import { IconButton } from '@/ui/IconButton'
import { mainTitleId } from '@/ui/page/mainTitleId'
import { useCopied } from '@/ui/useCopied'
import type { ActivityApp } from '../../catalogue/ActivityApp'
import { AppMark } from '../../catalogue/AppMark'
import { useTranslation } from '../texts'

type AppDetailBarProps = {
  app: ActivityApp
  /** Missing for everybody but service administrators. */
  onEdit?(): void
  onOpenSendToChannel(): void
  onBack(): void
  onTell(text: string): void
}

export function AppDetailBar({ app, onEdit, onOpenSendToChannel, onBack, onTell }: AppDetailBarProps) {
  const { t } = useTranslation()
  // Both ways of copying share this one hook, so a copy begun from the menu changes the icon of
  // the share button too.
  const { isCopied, isRefused, copy } = useCopied()
  const copyAppLink = async () => {
    // The link is put together from origin and path plus a search part that names the app, so a
    // fragment in the current address is not carried along.
    const { origin, pathname } = window.location
    const hasWorked = await copy(origin + pathname + searchWith({ app: app.id }))
    // Told only after the copy has settled, because the text differs for success and refusal.
    onTell(
      hasWorked
        ? t('Tautan {{title}} berhasil disalin ke clipboard!', { title: app.title })
        : t('Tautan tidak dapat disalin. Salin alamat halaman ini dari browser.'),
    )
  }
  return (
    <header className="flex h-12 shrink-0 items-center gap-1 border-b border-line px-4">
      <AppMark app={app} />
      <h1 id={mainTitleId} className="min-w-0 flex-1 truncate pl-2 text-base/5 font-bold">
        {app.title}
      </h1>
      <IconButton
        icon={isCopied ? Check : isRefused ? CircleAlert : Link}
        label={t('Bagikan')}
        title={t(isCopied ? 'Tersalin!' : 'Bagikan')}
        className={isCopied ? 'text-ok-text' : undefined}
        onClick={copyAppLink}
      />
      <DropdownMenu>
        <DropdownMenuTrigger asChild>
          <IconButton icon={Ellipsis} label={t('Opsi lainnya')} />
        </DropdownMenuTrigger>
        <DropdownMenuContent align="end">
          {onEdit && (
            <DropdownMenuItem onSelect={onEdit}>
              <Pencil aria-hidden />
              {t('Edit Deskripsi & Info (DB)')}
            </DropdownMenuItem>
          )}
          <DropdownMenuItem onSelect={() => void copyAppLink()}>
            <Link aria-hidden />
            {t('Salin Tautan Aktivitas')}
          </DropdownMenuItem>
          <DropdownMenuItem onSelect={onOpenSendToChannel}>
            <Radio aria-hidden />
            {t('Buka di Saluran Lain')}
          </DropdownMenuItem>
        </DropdownMenuContent>
      </DropdownMenu>
      <IconButton icon={X} label={t('Tutup Detail')} onClick={onBack} />
    </header>
  )
}
