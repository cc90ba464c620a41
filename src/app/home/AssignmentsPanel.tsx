/*
 * Connects the assignments held in the home state to their view, and turns requests to open a
 * board or the colonies page into navigation.
 */
import { AssignmentsView } from '@/inbox/tasks/AssignmentsView'
import type { MainContentProps } from '../layout/regions/MainContentProps'

export default function AssignmentsPanel({ home, ...props }: MainContentProps) {
  const { assignments, arrival, refetch, handleToggleComplete, handleUpdateAssignment, handleDeleteAssignment } = home.assignments
  return (
    <AssignmentsView
      assignments={assignments}
      arrival={arrival}
      colonies={props.colonies}
      onOpenBoard={(colonyId, channelId) => {
        // An assignment's board may lie in a colony other than the active one, so both ids are
        // set, the colony before the channel.
        props.setActiveColonyId(colonyId)
        props.setActiveChannelId(channelId)
      }}
      onToggleComplete={handleToggleComplete}
      onUpdateAssignment={handleUpdateAssignment}
      onDeleteAssignment={handleDeleteAssignment}
      onOpenColonies={() => props.goToHomeView('colonies')}
      onLook={refetch}
      onOpenSidebar={props.onOpenSidebar}
    />
  )
}
