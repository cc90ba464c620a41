import { Check, ChevronDown, KeyRound } from 'lucide-react'
import {
  DropdownMenu,
  DropdownMenuContent,
  DropdownMenuItem,
  DropdownMenuLabel,
  DropdownMenuSeparator,
  DropdownMenuTrigger,
} from '@/ui/DropdownMenu'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { aiModelName, aiModelOptions } from '../agent/aiEngineConfig'
import { useTranslation } from '../texts'

type ModelMenuProps = { model: string; isConnected: boolean; onChoose(model: string): void; onOpenSettings(): void }

export function ModelMenu({ model, isConnected, onChoose, onOpenSettings }: ModelMenuProps) {
  const { t } = useTranslation()
  const options = isConnected ? aiModelOptions : [] // without a key none of them answers
  return (
    <DropdownMenu>
      <DropdownMenuTrigger
        title={t('Ganti Model AI')}
        className="relative flex h-9 min-w-0 shrink pointer-coarse:h-10 cursor-pointer touch-target items-center gap-1.5 rounded-lg pr-2 pl-2.5 text-[0.8125rem] font-medium text-soft transition-colors hover:bg-press data-[state=open]:bg-press"
      >
        <span className="truncate">{isConnected ? aiModelName(model) : t('Tanpa model')}</span>
        <ChevronDown aria-hidden className="size-3.5 shrink-0" />
      </DropdownMenuTrigger>
      <DropdownMenuContent side="top" align="end" sideOffset={8} className="w-110 max-w-[calc(100vw-16px)]">
        <DropdownMenuLabel className="text-xs text-quiet">
          {t(isConnected ? 'Pilih Mesin AI (Groq LPU)' : 'Belum ada model yang terhubung: Tovik memakai jawaban bawaan.')}
        </DropdownMenuLabel>
        {options.map(({ id, name, desc }) => (
          <DropdownMenuItem key={id} className="group" onClick={() => onChoose(id)}>
            <span className="flex min-w-0 flex-1 flex-col">
              {name}
              <span className="text-xs font-normal text-quiet group-data-[highlighted]:text-inherit">{t(desc)}</span>
            </span>
            <Check aria-hidden className={mergeClassNames('size-4', id !== model && 'invisible')} />
          </DropdownMenuItem>
        ))}
        {isConnected && <DropdownMenuSeparator />}
        <DropdownMenuItem onClick={onOpenSettings}>
          <KeyRound aria-hidden />
          {t('Pengaturan Kunci API...')}
        </DropdownMenuItem>
      </DropdownMenuContent>
    </DropdownMenu>
  )
}
