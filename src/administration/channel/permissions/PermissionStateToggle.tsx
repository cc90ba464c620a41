/*
 * Shows one permission with its description and three buttons to deny it, leave it neutral or
 * allow it. It keeps no state: the chosen one comes in from the parent, a click goes out through
 * onChange, and the buttons change only when the parent passes the new state back.
 */
import { Check, type LucideIcon, Slash, X } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import { mergeClassNames } from '@/ui/mergeClassNames'
import type { PermissionDefinition } from '../../permissions/channelPermissions'
import type { PermissionState } from '../../permissions/permissionState'
import { useTranslation } from '../texts'

/**
 * onChange gets the state of the clicked button, even if it is the chosen one already.
 */
type PermissionStateToggleProps = { perm: PermissionDefinition; state: PermissionState; onChange(state: PermissionState): void }

/**
 * The buttons appear in this order. Each look has only aria-pressed variants, so all three buttons
 * can carry theirs and just the pressed one shows its colour.
 */
const states: { state: PermissionState; label: KnownText; icon: LucideIcon; look: string }[] = [
  { state: 'deny', label: 'Tolak', icon: X, look: 'aria-pressed:bg-danger-tint aria-pressed:text-danger-text' },
  { state: 'inherit', label: 'Netral', icon: Slash, look: 'aria-pressed:bg-press aria-pressed:text-foreground' },
  { state: 'allow', label: 'Izinkan', icon: Check, look: 'aria-pressed:bg-ok-tint aria-pressed:text-ok-text' },
]

/**
 * The prop is renamed because the loop below binds a state of its own for each button. Comparing
 * the two leaves one button pressed: with "inherit" chosen the values are false, true, false. The
 * group is labelled with the permission's name, as the buttons themselves say only deny, neutral
 * or allow.
 */
export function PermissionStateToggle({ perm, state: chosen, onChange }: PermissionStateToggleProps) {
  const { t } = useTranslation()
  return (
    <div className="flex flex-col items-start gap-x-6 gap-y-2 py-2 min-[40rem]:flex-row min-[40rem]:justify-between">
      <div className="min-w-0">
        <p className="text-sm">{t(perm.name)}</p>
        <p className="mt-0.5 text-xs/4.5 text-pretty text-quiet">{t(perm.description)}</p>
      </div>
      <fieldset aria-label={t(perm.name)} className="flex shrink-0 rounded-lg bg-hover p-0.5">
        {states.map(({ state, label, icon: Icon, look }) => (
          <button
            key={state}
            type="button"
            title={t(label)}
            aria-label={t(label)}
            aria-pressed={state === chosen}
            className={mergeClassNames(
              'grid h-7 w-8 place-items-center rounded-md text-quiet transition-colors hover:text-foreground pointer-coarse:h-10 pointer-coarse:w-11',
              look,
            )}
            onClick={() => onChange(state)}
          >
            <Icon aria-hidden className="size-4" strokeWidth={1.75} />
          </button>
        ))}
      </fieldset>
    </div>
  )
}
