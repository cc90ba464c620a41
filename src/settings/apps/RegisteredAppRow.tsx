/*
 * A row for one registered app, with a switch and a remove button that both send their request
 * directly and share one problem line under the name.
 */
import { Trash2 } from 'lucide-react'
import type { RegisteredGame } from '@/core/records'
import { gamesAppsApi } from '@/core/services/gamesAppsApi'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { IconButton } from '@/ui/IconButton'
import { Switch } from '@/ui/Switch'
import { useTranslation } from './texts'

/**
 * An empty icon gets the controller picture as well as a missing one.
 */
export function RegisteredAppRow({ game: { id, name, icon, enabled } }: { game: RegisteredGame }) {
  const { t } = useTranslation()
  const changing = useRequest({ sideBySide: true })
  // The remove button is only made transparent, not taken out, so it can still get keyboard focus
  // and shows itself then. On touch screens, which have no hover, it stays visible.
  return (
    <li className="group flex items-center gap-3 py-2">
      <span aria-hidden className="grid size-10 shrink-0 place-items-center rounded-lg bg-muted text-xl">
        {icon || '🎮'}
      </span>
      <div className="min-w-0 flex-1">
        <p className="truncate text-sm font-medium">{name}</p>
        <FormProblem isPlain text={changing.problem} />
      </div>
      <IconButton
        icon={Trash2}
        label={t('Remove App')}
        className="opacity-0 transition-opacity group-hover:opacity-100 focus-visible:opacity-100 pointer-coarse:opacity-100"
        onClick={() => changing.ask(() => gamesAppsApi.removeGame(id))}
      />
      <Switch
        aria-label={t('Overlay dan status aktivitas untuk {{name}}', { name })}
        checked={enabled}
        onCheckedChange={(isOn) => changing.ask(() => gamesAppsApi.toggleGameOverlay(id, isOn))}
      />
    </li>
  )
}
