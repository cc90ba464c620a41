import { colonyAdministration } from './colony/colonyAdministration'
import { colonyMembership } from './colony/colonyMembership'
import { colonyRecords } from './colony/colonyRecords'
import { colonySettings } from './colony/colonySettings'
import { colonyStatistics } from './colony/colonyStatistics'
import { colonyTemplates } from './colony/colonyTemplates'
import { colonyExtrasApi } from './colonyExtrasApi'
import { membersApi } from './membersApi'

/**
 * Everything about colonies. Each method asks the service; without an answer the work goes on with what this device
 * keeps. What the service refuses changes nothing here: the answer then has no `id`, and `success` is false. What runs with
 * the first screen imports its part alone: the others load later.
 */
export const coloniesApi = {
  ...colonyExtrasApi,
  ...colonyRecords,
  ...colonyMembership,
  ...colonyTemplates,
  ...colonyAdministration,
  ...colonyStatistics,
  ...colonySettings,
  getMembers: membersApi.getMembers,
  createHub: colonyRecords.createColony,
  deleteHub: colonyRecords.deleteColony,
  leaveHub: colonyMembership.leaveColony,
}
