/*
 * Switches between the widget board and the activity card, which edit the same `widgets` value and
 * store it through the same `persistWidgets`. The chosen tab and the widgets live with the caller,
 * so changing tabs loses neither. A problem with storing stands above both tabs and stays in view
 * whichever is open.
 */
import { realColonies } from '@/core/realColonies'
import type { Colony, ConnectedAccount } from '@/core/records'
import { FormProblem } from '@/ui/FormProblem'
import { Segments } from '@/ui/Segments'
import { ActivityStatusCard } from '../widgets/ActivityStatusCard'
import { ProfileWidgetsBoard } from '../widgets/ProfileWidgetsBoard'
import type { ProfileWidgets } from '../widgets/profileWidgets'
import type { EditorView } from './EditorView'
import { useTranslation } from './texts'

type WidgetsPaneProps = {
  tab: EditorView['tab']
  onTab(tab: EditorView['tab']): void
  widgets: ProfileWidgets
  problem: string
  /**
   * Takes the complete widgets, not a part, because the editor replaces the whole value with them.
   * Nothing here waits for the result: a failure comes back as `problem`.
   */
  persistWidgets(widgets: ProfileWidgets): void
  colonies: Colony[]
  connections: ConnectedAccount[]
  /**
   * Without a platform the linking form opens on the one it had last.
   */
  onConnect(platformId?: string): void
}

/** What the card tells below the name. Unlike the rest it is stored at once. */
export function WidgetsPane({ tab, onTab, widgets, problem, persistWidgets, colonies, connections, onConnect }: WidgetsPaneProps) {
  const { t } = useTranslation()
  return (
    <div className="min-h-0 flex-1 space-y-4 overflow-y-auto p-4 pt-1 md:pt-4 xl:p-5 xl:pt-3">
      <Segments
        label={t('Widget')}
        options={[
          { value: 'board', title: t('Board') },
          { value: 'activity', title: t('Aktivitas') },
        ]}
        value={tab}
        onChange={onTab}
        className="w-fit *:flex-auto"
      />
      <FormProblem text={problem} />
      {tab === 'board' ? (
        <ProfileWidgetsBoard profileWidgets={widgets} persistWidgets={persistWidgets} userColoniesList={realColonies(colonies)} />
      ) : (
        <ActivityStatusCard
          profileWidgets={widgets}
          persistWidgets={persistWidgets}
          userConnections={connections}
          onOpenConnectModal={onConnect}
        />
      )}
    </div>
  )
}
