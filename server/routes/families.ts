/*
 * Gathers the route functions of the neighbouring modules into one array, each taking the shared
 * service and returning nothing. None of them is called here: importing this module registers no
 * route, and whoever uses the array has to call each entry with a `Service`.
 */
import type { Service } from '../Service'
import { accountRoutes } from './account'
import { assignmentRoutes } from './assignments'
import { assistantRoutes } from './assistant'
import { banRoutes } from './bans'
import { calendarRoutes } from './calendar'
import { callLogRoutes } from './callLogs'
import { catalogRoutes } from './catalog'
import { categoryRoutes } from './categories'
import { channelRoutes } from './channels'
import { coloniesRoutes } from './colonies'
import { colonySettingsRoutes } from './colonySettings'
import { domainRoutes } from './domains'
import { expressionRoutes } from './expressions'
import { familyRoutes } from './family'
import { fileRoutes } from './files'
import { friendRoutes } from './friends'
import { inviteRoutes } from './invites'
import { memberRoutes } from './members'
import { messageRoutes } from './messages'
import { notificationRoutes } from './notifications'
import { ownListRoutes } from './ownLists'
import { peopleRoutes } from './people'
import { questRoutes } from './quests'
import { roleRoutes } from './roles'
import { serverInvitationRoutes } from './serverInvitations'
import { signInRoutes } from './signIn'
import { stageRoutes } from './stages'
import { statisticsRoutes } from './statistics'
import { templateRoutes } from './templates'
import { threadRoutes } from './threads'
import { twoFactorRoutes } from './twoFactor'
import { usersRoutes } from './users'
import { webhookRoutes } from './webhooks'

/**
 * A new family needs its import and an entry here; the import alone adds nothing to the array. The
 * element type admits only functions that can work from the service alone, so whatever a family
 * needs must be reachable through `Service`. Entries come out in the order written, which is the
 * order of registration for a caller that walks the array from the front.
 */
export const families: ((service: Service) => void)[] = [
  signInRoutes,
  usersRoutes,
  fileRoutes,
  peopleRoutes,
  coloniesRoutes,
  categoryRoutes,
  channelRoutes,
  messageRoutes,
  threadRoutes,
  friendRoutes,
  notificationRoutes,
  calendarRoutes,
  assignmentRoutes,
  callLogRoutes,
  stageRoutes,
  twoFactorRoutes,
  questRoutes,
  ownListRoutes,
  familyRoutes,
  catalogRoutes,
  assistantRoutes,
  accountRoutes,
  statisticsRoutes,
  webhookRoutes,
  templateRoutes,
  serverInvitationRoutes,
  roleRoutes,
  memberRoutes,
  inviteRoutes,
  expressionRoutes,
  domainRoutes,
  colonySettingsRoutes,
  banRoutes,
]
