/*
 * Draws one alert row for a call: the icon, a bold name with a sentence beside it, whatever
 * controls come in as children, and a close button. It holds no state of its own, so the row stays
 * until the parent answers onClose by no longer rendering it.
 */
import { X } from 'lucide-react'
import type { ReactNode } from 'react'
import { IconButton } from '@/ui/IconButton'
import { useTranslation } from '../texts'

type NewsStripProps = { icon: ReactNode; place: string | undefined; text: string; onClose(): void; children?: ReactNode }

/** One sentence about a call, for whoever reads elsewhere. */
export function NewsStrip({ icon, place, text, onClose, children }: NewsStripProps) {
  const { t } = useTranslation()
  // Only null or undefined falls back to the general word; an empty string would be kept and leave
  // the row without a name.
  const name = place ?? t('Panggilan')
  return (
    <section
      role="alert"
      aria-label={name}
      className="relative z-2 flex min-h-11 shrink-0 animate-fade-in items-center gap-x-2.5 gap-y-1.5 max-sm:flex-wrap border-t border-line bg-card py-1 pr-2 pl-3 text-sm [&>svg]:size-4 [&>svg]:shrink-0"
    >
      {icon}
      <p className="min-w-0 flex-1 max-sm:basis-3/5">
        <span className="mr-1 font-semibold">{name}</span> <span className="text-soft">{text}</span>
      </p>
      {children}
      <IconButton icon={X} label={t('Tutup')} onClick={onClose} />
    </section>
  )
}
