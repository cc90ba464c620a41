/*
 * Shows switches and checkboxes in their sizes, states and variants, all of which can be tried
 * unless disabled. The switches keep their own state from `defaultChecked`, while the checkboxes
 * get theirs from a small wrapper at the end.
 */
import { Check, X } from 'lucide-react'
import { type ComponentProps, useState } from 'react'
import { Checkbox } from '../../Checkbox'
import { Switch } from '../../Switch'
import { Panel } from '../Panel'

const sizes = ['sm', 'default', 'lg', 'xl'] as const

export function Choices() {
  // Each size yields a pair, on and off, so four sizes give eight switches. The pairs are nested
  // arrays, which is why each switch needs a key of its own, such as "sm on" and "sm off".
  return (
    <Panel title="Switch, checkbox" className="space-y-3.5">
      <div className="flex flex-wrap items-center gap-3">
        {sizes.map((size) => [
          <Switch key={`${size} on`} aria-label={`${size} on`} size={size} defaultChecked />,
          <Switch key={`${size} off`} aria-label={`${size} off`} size={size} />,
        ])}
      </div>
      <div className="flex flex-wrap items-center gap-3">
        <Switch aria-label="focus" defaultChecked className="is-focus" />
        <Switch aria-label="disabled on" defaultChecked disabled />
        <Switch aria-label="disabled off" disabled />
        <Switch aria-label="secondary" color="secondary" defaultChecked />
        <Switch aria-label="square" variant="square" defaultChecked />
        <Switch
          aria-label="icons"
          size="lg"
          defaultChecked
          checkedIcon={<Check aria-hidden className="size-3" />}
          uncheckedIcon={<X aria-hidden className="size-3" />}
        />
      </div>
      <div className="flex flex-wrap items-center gap-3.5">
        <LiveCheckbox aria-label="checked" checked />
        <LiveCheckbox aria-label="unchecked" />
        <LiveCheckbox aria-label="hover" className="is-hover" />
        <LiveCheckbox aria-label="focus" checked className="is-focus" />
        <LiveCheckbox aria-label="disabled" disabled />
        <LiveCheckbox aria-label="disabled checked" checked disabled />
      </div>
    </Panel>
  )
}

/**
 * Here `checked` is only the starting value: later changes of the prop have no effect. The default
 * of false keeps the checkbox controlled from the first render.
 */
function LiveCheckbox({ checked = false, ...props }: ComponentProps<typeof Checkbox>) {
  const [isChecked, setIsChecked] = useState(checked)
  // The state props come after the spread, so they win over an `onCheckedChange` that a caller
  // passes in.
  return <Checkbox {...props} checked={isChecked} onCheckedChange={setIsChecked} />
}
