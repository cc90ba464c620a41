/*
 * Shows the account standing as a fixed picture: the heading says all good and the first step is
 * marked as the current one. Nothing here is asked of a service; only the avatar depends on the
 * user, and `onBack` returns to the page before.
 */
import { Check, CircleCheck } from 'lucide-react'
import { useWhereabouts } from '@/core/whereabouts'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { BackButton } from '../dialog/BackButton'
import { useTranslation } from './texts'

/**
 * The order carries meaning, because the step at place 0 is the one marked. Adding or removing a
 * step also means changing `grid-cols-5` below.
 */
const steps = ['All good', 'Limited', 'Very limited', 'At risk', 'Suspended'] as const

export function AccountStandingView({ onBack }: { onBack(): void }) {
  const { t } = useTranslation()
  // Can be absent as far as this view knows, hence the `?.` at the avatar.
  const { currentUser } = useWhereabouts()
  // Each step but the first draws a line from its own center back to the center of the one before:
  // it ends at half the column and is one column wide. The circles have a background and `z-1`, so
  // they cover the line where it passes beneath them.
  return (
    <div className="max-w-3xl">
      <BackButton place={t('Account Standing')} onBack={onBack} />
      <div className="mt-6 flex flex-col items-center text-center">
        <span className="relative">
          <UserAvatar name={currentUser?.name} imageUrl={currentUser?.imageUrl} size={84} />
          <CircleCheck aria-hidden className="absolute -right-1 -bottom-1 size-7 rounded-full bg-background text-ok-text" />
        </span>
        <h3 className="mt-4 text-lg font-bold">
          {t('Your account is')} <span className="text-ok-text">{t('all good')}</span>
        </h3>
        <p className="mt-1 text-sm text-quiet">{t('Layanan ini belum mencatat pelanggaran.')}</p>
      </div>
      <ol className="mt-8 grid grid-cols-5">
        {steps.map((step, place) => (
          <li
            key={step}
            aria-current={place === 0 ? 'step' : undefined}
            className={mergeClassNames(
              'relative flex flex-col items-center gap-2 text-center text-xs/4 text-quiet',
              'not-first:before:absolute not-first:before:top-2.5 not-first:before:right-1/2 not-first:before:h-px not-first:before:w-full not-first:before:bg-border',
              place === 0 && 'font-semibold text-ok-text',
            )}
          >
            <span
              className={mergeClassNames(
                'z-1 grid size-5 place-items-center rounded-full border border-border bg-background',
                place === 0 && 'border-ok-text',
              )}
            >
              {place === 0 && <Check aria-hidden className="size-3" />}
            </span>
            {t(step)}
          </li>
        ))}
      </ol>
    </div>
  )
}
