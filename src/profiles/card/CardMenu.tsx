/*
 * Gives the card a menu for sharing the profile and copying the user's ID. Sharing is left to the
 * caller through onShare, while copying is done here with useCopied. The outcome of a copy is told
 * on the trigger button, by its icon and by a hidden status text.
 */
import { Check, Ellipsis, Share2, X } from 'lucide-react'
import { Button } from '@/ui/Button'
import { DropdownMenu, DropdownMenuContent, DropdownMenuItem, DropdownMenuSeparator, DropdownMenuTrigger } from '@/ui/DropdownMenu'
import { useCopied } from '@/ui/useCopied'
import { useTranslation } from '../editor/texts'

export function CardMenu({ userId, onShare }: { userId: string; onShare(): void }) {
  const { t } = useTranslation()
  const { isCopied, isRefused, copy } = useCopied()
  // Success is looked at first, then refusal; in the resting state the three dots return.
  const Icon = isCopied ? Check : isRefused ? X : Ellipsis
  // The status span stays mounted with empty text when there is nothing to tell, because screen
  // readers announce a change inside a live region more reliably than a region that has just
  // appeared.
  return (
    <DropdownMenu modal={false}>
      <DropdownMenuTrigger asChild>
        <Button
          type="button"
          variant="secondary"
          size="icon-sm"
          title={t('Opsi Lainnya')}
          aria-label={t('Opsi Lainnya')}
          className="bg-press hover:bg-hover"
        >
          <Icon aria-hidden />
          <span role="status" className="sr-only">
            {isCopied ? t('Tersalin!') : isRefused ? t('Browser menolak menyalin.') : ''}
          </span>
        </Button>
      </DropdownMenuTrigger>
      <DropdownMenuContent align="end">
        <DropdownMenuItem onSelect={onShare}>
          <Share2 aria-hidden />
          {t('Bagikan Profil')}
        </DropdownMenuItem>
        <DropdownMenuSeparator />
        <DropdownMenuItem onSelect={() => copy(userId)}>
          <span aria-hidden className="rounded-sm bg-press px-1 text-3xs font-bold">
            ID
          </span>
          {t('Salin ID Pengguna')}
        </DropdownMenuItem>
      </DropdownMenuContent>
    </DropdownMenu>
  )
}
