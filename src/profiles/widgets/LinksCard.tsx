/*
 * Lists a profile's links, each with a button to remove it, and ends with the compact row for
 * adding one. Both ways hand a new array to onChange, and the parent keeps the list.
 */
import { Link2, X } from 'lucide-react'
import { isWebAddress } from '@/core/isWebAddress'
import { IconButton } from '@/ui/IconButton'
import { useTranslation } from '../editor/texts'
import { LinkFields } from './LinkFields'
import type { ProfileLink } from './profileWidgets'
import { WidgetCard } from './WidgetCard'

type LinksCardProps = { title: string; links: ProfileLink[]; onChange(links: ProfileLink[]): void; onRemove(): void }

/**
 * An address that isWebAddress refuses gets no href: its label is still shown, but it leads
 * nowhere. Removal goes by id, so links with the same label or address don't vanish together. New
 * links are put at the end.
 */
export function LinksCard({ title, links, onChange, onRemove }: LinksCardProps) {
  const { t } = useTranslation()
  return (
    <WidgetCard title={title || t('Tautan & Jejaring')} count={links.length} onRemove={onRemove}>
      <ul className="mb-2.5">
        {links.map(({ id, label, url }) => (
          <li key={id} className="flex min-h-7.5 items-center gap-2">
            <Link2 aria-hidden className="size-4 shrink-0 text-quiet" strokeWidth={1.75} />
            <a
              href={isWebAddress(url) ? url : undefined}
              title={url}
              target="_blank"
              rel="noopener noreferrer"
              className="min-w-0 flex-1 truncate text-sm text-link hover:underline"
            >
              {label}
            </a>
            <IconButton
              size="icon-xs"
              icon={X}
              label={`${t('Hapus tautan')} ${label}`}
              onClick={() => onChange(links.filter((link) => link.id !== id))}
            />
          </li>
        ))}
      </ul>
      <LinkFields onAdd={(link) => onChange([...links, link])} />
    </WidgetCard>
  )
}
