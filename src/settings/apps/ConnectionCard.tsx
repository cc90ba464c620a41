/*
 * Shows one connected account with two display switches and a button to disconnect it. The
 * switches show the values of the connection passed in and keep no copy, so they move when that
 * record changes. The card reports nothing to its parent.
 */
import { Unlink } from 'lucide-react'
import type { ConnectedAccount } from '@/core/records'
import { gamesAppsApi } from '@/core/services/gamesAppsApi'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { IconButton } from '@/ui/IconButton'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import { useTranslation } from './texts'

export function ConnectionCard({ connection }: { connection: ConnectedAccount }) {
  const { id, icon, accountName, platformName: name, displayOnProfile, displayStatus } = connection
  const { t } = useTranslation()
  // Both switches and the disconnect button ask through this one object, so their problems appear
  // in the same line at the foot of the card.
  const changing = useRequest({ sideBySide: true })
  // Takes the field first and returns the handler for its switch: change('displayStatus') called
  // with true asks for toggleConnectionField(id, 'displayStatus', true).
  const change = (field: 'displayOnProfile' | 'displayStatus') => (isOn: boolean) =>
    void changing.ask(() => gamesAppsApi.toggleConnectionField(id, field, isOn))
  return (
    <li className="rounded-xl border border-line px-4 py-3">
      <div className="flex items-center gap-3 pb-1">
        <span aria-hidden className="grid size-10 shrink-0 place-items-center rounded-lg bg-muted text-xl">
          {icon}
        </span>
        <div className="min-w-0 flex-1">
          <p className="truncate text-sm font-semibold">{accountName}</p>
          <p className="text-xs/4.5 text-quiet">{name}</p>
        </div>
        <IconButton icon={Unlink} label={t('Disconnect')} onClick={() => changing.ask(() => gamesAppsApi.removeConnection(id))} />
      </div>
      <SwitchRow label={t('Display on profile')} checked={displayOnProfile} onChange={change('displayOnProfile')} />
      <SwitchRow label={t('Display {{name}} as your status', { name })} checked={displayStatus} onChange={change('displayStatus')} />
      <FormProblem isPlain text={changing.problem} />
    </li>
  )
}
