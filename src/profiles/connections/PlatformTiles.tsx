/*
 * Draws a grid of platform buttons and reports the one clicked. The parent gives the set of linked
 * ids and up to two callbacks; whether a platform is in that set decides its label, its check mark
 * and which callback a click calls.
 */
import { Check } from 'lucide-react'
import type { CONNECTION_PLATFORMS } from '@/core/connectionPlatforms'
import { Tooltip } from '@/ui/Tooltip'
import { useTranslation } from '../editor/texts'

/**
 * Taken from the list itself, so the type follows its entries.
 */
type Platform = (typeof CONNECTION_PLATFORMS)[number]

type PlatformTilesProps = {
  platforms: readonly Platform[]
  /** Ids of those where an account is linked. */
  linked: ReadonlySet<string>
  /** Without it, a linked one can't be chosen again. */
  onChooseLinked?(platform: Platform): void
  /**
   * Called for platforms that are not linked; linked ones never come here, even when
   * onChooseLinked is missing.
   */
  onChoose(platform: Platform): void
}

/** Where else people have accounts, each under its name. */
export function PlatformTiles({ platforms, linked, onChoose, onChooseLinked }: PlatformTilesProps) {
  const { t } = useTranslation()
  return (
    <ul className="-mx-1.5 grid grid-cols-[repeat(auto-fill,minmax(4.75rem,1fr))] gap-1">
      {platforms.map((platform) => {
        const { id, name, icon } = platform
        const isLinked = linked.has(id)
        // Names both the tooltip and the button: GitHub reads 'GitHub (Terhubung)' when linked and
        // 'Hubungkan GitHub' when not, before translation.
        const label = t(isLinked ? '{{name}} (Terhubung)' : 'Hubungkan {{name}}', { name })
        // A linked tile without onChooseLinked gets aria-disabled rather than disabled, so it can
        // still take focus and show its tooltip. The click handler still runs then, and the
        // optional call makes it do nothing.
        return (
          <li key={id}>
            <Tooltip label={label}>
              <button
                type="button"
                aria-label={label}
                aria-disabled={isLinked && !onChooseLinked}
                data-linked={isLinked}
                className="group/platform flex h-full w-full flex-col gap-1.5 rounded-lg px-1.5 py-2 text-left transition-colors not-aria-disabled:hover:bg-hover not-aria-disabled:active:bg-press aria-disabled:cursor-default"
                onClick={() => (isLinked ? onChooseLinked : onChoose)?.(platform)}
              >
                <span className="relative grid size-11 place-items-center rounded-lg border border-line bg-press text-xl group-data-[linked=true]/platform:border-link group-data-[linked=true]/platform:bg-tint">
                  <span aria-hidden>{icon}</span>
                  {isLinked && (
                    <span className="absolute -right-1 -bottom-1 grid size-4 place-items-center rounded-full bg-fill text-primary-foreground">
                      <Check aria-hidden className="size-3" strokeWidth={3} />
                    </span>
                  )}
                </span>
                <span className="text-2xs/3.5 text-soft">{name}</span>
              </button>
            </Tooltip>
          </li>
        )
      })}
    </ul>
  )
}
