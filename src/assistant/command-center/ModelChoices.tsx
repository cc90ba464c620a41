/*
 * Fills the model menu with a heading, the options and an item that opens the key settings. It
 * holds no selection of its own: a click reports the id through onChoose, and the current model
 * comes in as a prop.
 */
import { Check, KeyRound } from 'lucide-react'
import { DropdownMenuItem, DropdownMenuLabel, DropdownMenuSeparator } from '@/ui/DropdownMenu'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { aiModelOptions } from '../agent/aiEngineConfig'
import { useTranslation } from '../texts'

/**
 * ModelMenu takes the same props and passes them on whole. The model is compared with the option
 * ids; the other rows keep an invisible check, so their text doesn't shift.
 */
export type ModelChoicesProps = { model: string; isConnected: boolean; onChoose(model: string): void; onOpenSettings(): void }

/** Without a key there is nothing to choose: none of the models answers. */
export function ModelChoices({ model, isConnected, onChoose, onOpenSettings }: ModelChoicesProps) {
  const { t } = useTranslation()
  // An empty list removes the options, but the settings item stays, so the key settings can be
  // reached while nothing is connected.
  const options = isConnected ? aiModelOptions : []
  return (
    <>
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
    </>
  )
}
