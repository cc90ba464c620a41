import { RadioGroup } from 'radix-ui'
import type { ChoiceProps } from './Choice'
import { ChoiceGroup } from './ChoiceGroup'

/** One of a few, where a row of text says enough. */
export const ChoiceRows = <V extends string>(group: ChoiceProps<V>) => (
  <ChoiceGroup
    {...group}
    renderOption={({ value, title, hint, disabled }) => (
      <RadioGroup.Item
        key={value}
        value={value}
        disabled={disabled}
        className="group -mx-2 flex w-[calc(100%+1rem)] items-center gap-3 rounded-lg px-2 py-2 text-left transition-colors hover:bg-hover active:bg-press disabled:cursor-not-allowed disabled:opacity-50 pointer-coarse:min-h-11"
      >
        <span
          aria-hidden
          className="size-4.5 shrink-0 rounded-full border border-edge group-data-[state=checked]:border-5 group-data-[state=checked]:border-fill group-data-[state=checked]:bg-white"
        />
        <span className="min-w-0 flex-1">
          <span className="block text-sm">{title}</span>
          {hint && <span className="block text-xs/4.5 text-pretty text-quiet">{hint}</span>}
        </span>
      </RadioGroup.Item>
    )}
  />
)
