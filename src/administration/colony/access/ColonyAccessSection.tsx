/*
 * Loads a colony's applications and decides how much of the access page to show. The list is built
 * once and placed either inside the editor, for those who may administer, or on its own.
 */
import type { SectionProps } from '@/colonies/settings/SectionProps'
import { useOwnRights } from '@/core/ownRights'
import { coloniesApi } from '@/core/services/coloniesApi'
import { useServiceList } from '@/ui/lists/useServiceList'
import { AccessEditor } from './AccessEditor'
import { Applications } from './Applications'

/** Who comes in, and how. Whoever may only decide on people sees just those who are asking. */
export default function ColonyAccessSection({ activeColony: colony, drafts }: SectionProps) {
  const may = useOwnRights()
  const applications = useServiceList(colony.id, () => coloniesApi.loadColonyApplications(colony.id))
  // Counted from the full list, not the filtered one, so the badge and the join card agree
  // whatever filter is chosen.
  const pending = applications.list.filter(({ status }) => status === 'pending').length
  const list = (
    <Applications
      colonyId={colony.id}
      applications={applications}
      questions={colony.accessSettings?.screeningQuestions ?? []}
      pending={pending}
    />
  )
  return (
    <div className="max-w-3xl">
      {may('administer') ? (
        <AccessEditor colony={colony} drafts={drafts} pending={pending}>
          {list}
        </AccessEditor>
      ) : (
        list
      )}
    </div>
  )
}
