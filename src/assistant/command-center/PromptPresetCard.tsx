/*
 * Draws one preset as a button with an icon, a title, an optional category and a description. The
 * preset's prompt is not used here: a click is only reported, and StartScreen picks the text to
 * send.
 */
import { ArrowRight } from 'lucide-react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { TintedIcon } from '../TintedIcon'
import { useTranslation } from '../texts'
import { defaultPresetIcon, type PromptPreset } from './aiPromptPresets'

type PromptPresetCardProps = { preset: PromptPreset; className?: string; onClick(): void }

/**
 * A preset may lack icon and hue: the calculator preset has no icon but a hue, so it gets the
 * default icon in blue. The parts are spans because a button may not contain block elements such
 * as div or p. The arrow is decoration, hidden from screen readers and on small screens; elsewhere
 * it appears on hover or keyboard focus.
 */
export function PromptPresetCard({ preset, className, onClick }: PromptPresetCardProps) {
  const { t } = useTranslation()
  return (
    <button
      type="button"
      className={mergeClassNames(
        'group flex gap-3 rounded-xl border border-line bg-card p-3.5 text-left shadow-rest transition-colors hover:border-primary',
        className,
      )}
      onClick={onClick}
    >
      <TintedIcon icon={preset.icon ?? defaultPresetIcon} hue={preset.hue ?? 'accent'} className="size-10 rounded-lg" />
      <span className="min-w-0 flex-1">
        <span className="flex flex-wrap items-center gap-x-2 sm:flex-nowrap">
          <b className="truncate text-sm font-semibold">{t(preset.title)}</b>
          {preset.category && (
            <span className="shrink-0 rounded-sm bg-muted px-1.25 text-3xs font-bold tracking-[.05em] text-quiet uppercase">
              {t(preset.category)}
            </span>
          )}
          <ArrowRight
            aria-hidden
            className="ml-auto size-4 shrink-0 text-link opacity-0 transition-opacity max-sm:hidden group-hover:opacity-100 group-focus-visible:opacity-100"
          />
        </span>
        <span className="mt-0.5 line-clamp-2 text-[0.8125rem]/4.5 text-pretty text-quiet">{t(preset.description)}</span>
      </span>
    </button>
  )
}
