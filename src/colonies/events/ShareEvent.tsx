/*
 * Offers the link of an event for passing on. The parent supplies the link and says whether it
 * also invites people to the colony; that flag changes the explanation, not the link. The link can
 * be copied with the button or selected by a click into the read-only field, and the button's icon
 * and label confirm a copy.
 */
import { CalendarCheck2, Check, Copy } from 'lucide-react'
import { Button } from '@/ui/Button'
import { DialogDescription, DialogFooter, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { Input } from '@/ui/Input'
import { EmptyIconBadge } from '@/ui/page/EmptyState'
import { useCopied } from '@/ui/useCopied'
import { useTranslation } from './texts'

type ShareEventProps = {
  /**
   * Shown and copied exactly as given, so it has to arrive complete and encoded, as eventLinkOf
   * builds it.
   */
  link: string
  /** The link leads into the colony, too. */
  isInvitation: boolean
  onDone(): void
}

/**
 * The two explanations are also keys in texts.ts, so a change of wording has to be made in both
 * places.
 */
export function ShareEvent({ link, isInvitation, onDone }: ShareEventProps) {
  const { t } = useTranslation()
  const { isCopied, copy } = useCopied()
  return (
    <>
      <DialogHeader>
        <DialogTitle>{t('All set. Now share your event!')}</DialogTitle>
        <DialogDescription>
          {t(
            isInvitation
              ? 'Tautan ini mengundang ke colony. Event-nya ada di sana, di daftar Event.'
              : 'Tautan ini membuka colony bagi anggotanya. Event-nya ada di sana, di daftar Event.',
          )}
        </DialogDescription>
      </DialogHeader>
      <EmptyIconBadge size="lg" className="mx-auto my-6">
        <CalendarCheck2 aria-hidden strokeWidth={1.5} />
      </EmptyIconBadge>
      <div className="flex gap-2">
        <Input
          readOnly
          aria-label={t('Event link')}
          value={link}
          onClick={({ currentTarget }) => currentTarget.select()}
          className="font-mono text-xs"
        />
        <Button type="button" onClick={() => copy(link)} className="pointer-coarse:h-11">
          {isCopied ? <Check aria-hidden /> : <Copy aria-hidden />}
          {t(isCopied ? 'Copied' : 'Copy')}
        </Button>
      </div>
      <DialogFooter className="mt-5">
        <Button type="button" variant="secondary" onClick={onDone}>
          {t('Done')}
        </Button>
      </DialogFooter>
    </>
  )
}
