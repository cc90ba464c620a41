/*
 * Shows the logo at several sizes and fills, and below it the app icons with their names. The grid
 * is built from `appIconOptions`, so an option added there turns up here by itself.
 */
import { AppIcon } from '../../brand/AppIcon'
import { AppLogo } from '../../brand/AppLogo'
import { appIconOptions } from '../../brand/appIconOptions'
import { Panel } from '../Panel'

export function AppIcons() {
  // As many columns of at least 72px as fit: 570px of room with gaps of 8px gives seven, which
  // need 552px.
  return (
    <Panel title="Logo and app icons">
      <div className="mb-4 flex items-end gap-5">
        <AppLogo size={72} />
        <AppLogo size={40} />
        <AppLogo size={24} />
        <AppLogo size={40} useGradient={false} />
        <AppLogo size={40} fill="var(--quiet)" />
      </div>
      <ul className="grid grid-cols-[repeat(auto-fill,minmax(72px,1fr))] gap-x-2 gap-y-3.5">
        {appIconOptions.map(({ id, name }) => (
          <li key={id} className="grid content-start justify-items-center gap-1.5 text-center text-2xs/3.5 text-quiet">
            <div className="size-14">
              <AppIcon iconId={id} rounded="rounded-2xl" />
            </div>
            {name}
          </li>
        ))}
      </ul>
    </Panel>
  )
}
