/*
 * Draws four suggestion buttons, a close button and a line for the hint. It holds no state and
 * decides nothing: each press goes straight to a callback, and what comes of it returns through
 * `hint`.
 */
import { Castle, Link2, type LucideIcon, Pin, Sparkles, X } from 'lucide-react'
import { IconButton } from '@/ui/IconButton'
import { useTranslation } from '../editor/texts'

type SuggestedWidgetsProps = {
  /** Why nothing came of a press. */
  hint: string
  /**
   * Called on each press, also when such a widget exists already; no button is disabled here, so
   * the caller has to handle that case.
   */
  onAddTags(): void
  onAddNote(): void
  onAddLinks(): void
  onAddColony(): void
  onClose(): void
}

/**
 * The status line stays in the page while the hint is empty, because screen readers announce
 * changes within a live region that is already there. Its margin applies only once it has text.
 */
export function SuggestedWidgets({ hint, onAddTags, onAddNote, onAddLinks, onAddColony, onClose }: SuggestedWidgetsProps) {
  const { t } = useTranslation()
  return (
    <section>
      <div className="mb-1.5 flex items-center justify-between">
        <h4 className="text-xs font-medium text-quiet">{t('Suggested for you')}</h4>
        <IconButton size="icon-xs" icon={X} label={t('Tutup')} onClick={onClose} />
      </div>
      <div className="grid grid-cols-2 gap-2.5 sm:grid-cols-4">
        <Suggestion icon={Sparkles} label={t('Minat & Keahlian')} onClick={onAddTags} />
        <Suggestion icon={Pin} label={t('Catatan / Highlight')} onClick={onAddNote} />
        <Suggestion icon={Link2} label={t('Tautan & Jejaring')} onClick={onAddLinks} />
        <Suggestion icon={Castle} label={t('Komunitas Unggulan')} onClick={onAddColony} />
      </div>
      <p role="status" className="text-xs text-quiet not-empty:mt-2">
        {hint}
      </p>
    </section>
  )
}

/**
 * The prop is renamed to `Icon` since JSX takes a lower-case tag for an HTML element. The icon is
 * hidden from screen readers, which leaves the label as the button's name.
 */
const Suggestion = ({ icon: Icon, label, onClick }: { icon: LucideIcon; label: string; onClick(): void }) => (
  <button
    type="button"
    onClick={onClick}
    className="flex h-19 flex-col justify-between rounded-lg border border-dashed border-border p-2.5 text-left text-xs font-medium hover:bg-hover"
  >
    <Icon aria-hidden className="size-4 text-link" strokeWidth={1.75} />
    {label}
  </button>
)
