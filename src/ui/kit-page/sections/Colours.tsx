/*
 * Shows a swatch for each colour role of the current theme. A role is both label and variable
 * name: "ok" is painted with `var(--ok)`.
 */
import { Panel } from '../Panel'

const roles = ['background', 'card', 'muted', 'accent', 'quiet', 'foreground', 'fill', 'tint', 'link', 'danger', 'ok', 'warn']

export function Colours() {
  // The inset ring keeps a swatch visible when its colour equals the panel's.
  return (
    <Panel title="Colours" className="grid grid-cols-4 gap-x-2.5 gap-y-3.5 text-center text-xs text-quiet">
      {roles.map((role) => (
        <div key={role}>
          <div className="mb-1.5 h-10 rounded-lg inset-ring inset-ring-line" style={{ background: `var(--${role})` }} />
          {role}
        </div>
      ))}
    </Panel>
  )
}
