/*
 * Shows the current model's name on a button and opens the choices above it. Of the props only
 * model and isConnected are read here, for the label; the whole set goes on to ModelChoices, which
 * does the reporting.
 */
import { ChevronDown } from 'lucide-react'
import { DropdownMenu, DropdownMenuContent, DropdownMenuTrigger } from '@/ui/DropdownMenu'
import { loadLater } from '@/ui/loadLater'
import { Opening } from '@/ui/Opening'
import { aiModelName } from '../agent/aiEngineConfig'
import { useTranslation } from '../texts'
import type { ModelChoicesProps } from './ModelChoices'

/**
 * The dynamic import keeps the choices out of the code that is loaded with the button. The import
 * above brings in a type only; importing the component there as well would undo the split.
 */
const ModelChoices = loadLater(async () => (await import('./ModelChoices')).ModelChoices)

export function ModelMenu(props: ModelChoicesProps) {
  const { t } = useTranslation()
  return (
    <DropdownMenu>
      <DropdownMenuTrigger
        title={t('Ganti Model AI')}
        className="relative flex h-9 min-w-0 shrink pointer-coarse:h-10 cursor-pointer touch-target items-center gap-1.5 rounded-lg pr-2 pl-2.5 text-[0.8125rem] font-medium text-soft transition-colors hover:bg-press data-[state=open]:bg-press"
      >
        <span className="truncate">{props.isConnected ? aiModelName(props.model) : t('Tanpa model')}</span>
        <ChevronDown aria-hidden className="size-3.5 shrink-0" />
      </DropdownMenuTrigger>
      <DropdownMenuContent side="top" align="end" sideOffset={8} className="w-110 max-w-[calc(100vw-16px)]">
        <Opening>
          <ModelChoices {...props} />
        </Opening>
      </DropdownMenuContent>
    </DropdownMenu>
  )
}
