/*
 * Draws a button whose label and check mark follow isInstalled. It keeps no state, so the label
 * changes only when the parent passes a new value.
 */
import { Check } from 'lucide-react'
import { Button } from '@/ui/Button'
import { useTranslation } from './texts'

export type HelperProps = { isInstalled: boolean; onInstall(): void }

export function HelperButton({ isInstalled, onInstall }: HelperProps) {
  const { t } = useTranslation()
  return (
    <Button variant="secondary" size="sm" className="shrink-0 pointer-coarse:h-11" onClick={onInstall}>
      {t(isInstalled ? 'Installed' : 'Install')}
      {isInstalled && <Check aria-hidden className="text-ok-text" />}
    </Button>
  )
}
