import type { Channel, Colony, Person } from '@/core/records'
import type { Refused } from '@/core/services/answers'
import type { ColonyChange } from '@/core/services/colony/colonyRecords'
import type { SettingsDrafts } from '@/ui/settings-shell/settingsDrafts'
import type { ColonySettingsSection } from './settingsSections'

/** What every page of the colony settings gets. */
export type SectionProps = {
  activeColony: Colony
  /** The colony's own. */
  channels: Channel[]
  members: Person[]
  drafts: SettingsDrafts
  onUpdateMembers(change: (members: Person[]) => Person[]): void
  onUpdateColony(colonyId: string, change: ColonyChange): Promise<Colony | Refused>
  /** Whether there is a page to lead to. */
  hasSection(section: ColonySettingsSection): boolean
  onNavigateSection(section: ColonySettingsSection): void
  /** Closes the dialog; while another section holds unsaved changes, that one is shown instead. */
  onClose(): void
  /** Asks once more, then deletes the colony. */
  onDeleteHub(colony: Colony): void
  /** Asks before the member is banned. */
  onInitiateBan(member: Person): void
}
