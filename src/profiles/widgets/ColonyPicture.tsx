/*
 * Shows a colony's picture, or up to two letters of its name when there is no url. It is hidden
 * from screen readers, so the name must stand beside it as text.
 */
import { lettersOf } from '@/core/lettersOf'
import { mergeClassNames } from '@/ui/mergeClassNames'

export const ColonyPicture = ({ name, url, className }: { name: string; url?: string | null; className: string }) => (
  <span
    aria-hidden
    className={mergeClassNames(
      'grid shrink-0 place-items-center overflow-hidden rounded-lg bg-press text-xs font-semibold uppercase',
      className,
    )}
  >
    {url ? <img src={url} alt="" className="size-full object-cover" /> : lettersOf(name).slice(0, 2).join('')}
  </span>
)
