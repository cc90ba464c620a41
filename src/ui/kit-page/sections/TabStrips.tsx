/*
 * Shows two tab strips, the default look with contents and the outline look without. Neither is
 * controlled: `defaultValue` names the tab that starts out chosen, and must match the `value` of a
 * trigger.
 */
import { Tabs, TabsContent, TabsList, TabsTrigger } from '../../Tabs'
import { Panel } from '../Panel'
import { useSay } from '../useSay'

export function TabStrips() {
  const say = useSay()
  // A trigger and its content are paired by equal `value`. The blocked tab has no content, as it
  // is disabled and cannot be chosen. The outline look is set on the list and again on every
  // trigger, so a new trigger there needs it too.
  return (
    <Panel title="Tabs" className="space-y-3.5">
      <Tabs defaultValue="all">
        <TabsList>
          <TabsTrigger value="all">{say('Semua', 'All')}</TabsTrigger>
          <TabsTrigger value="online">Online</TabsTrigger>
          <TabsTrigger value="pending">{say('Tertunda', 'Pending')}</TabsTrigger>
          <TabsTrigger value="blocked" disabled>
            {say('Diblokir', 'Blocked')}
          </TabsTrigger>
        </TabsList>
        <TabsContent value="all">{say('12 teman', '12 friends')}</TabsContent>
        <TabsContent value="online">{say('3 teman', '3 friends')}</TabsContent>
        <TabsContent value="pending">{say('Tidak ada', 'None')}</TabsContent>
      </Tabs>
      <Tabs defaultValue="overview">
        <TabsList variant="outline">
          <TabsTrigger variant="outline" value="overview">
            {say('Ikhtisar', 'Overview')}
          </TabsTrigger>
          <TabsTrigger variant="outline" value="rights">
            {say('Izin', 'Permissions')}
          </TabsTrigger>
          <TabsTrigger variant="outline" value="invites">
            {say('Undangan', 'Invites')}
          </TabsTrigger>
        </TabsList>
      </Tabs>
    </Panel>
  )
}
