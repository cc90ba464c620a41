import type { Service } from '../createService'
import { assignmentRoutes } from './assignments'
import { banRoutes } from './bans'
import { calendarRoutes } from './calendar'
import { callLogRoutes } from './callLogs'
import { categoryRoutes } from './categories'
import { channelRoutes } from './channels'
import { coloniesRoutes } from './colonies'
import { colonySettingsRoutes } from './colonySettings'
import { domainRoutes } from './domains'
import { expressionRoutes } from './expressions'
import { fileRoutes } from './files'
import { friendRoutes } from './friends'
import { inviteRoutes } from './invites'
import { memberRoutes } from './members'
import { messageRoutes } from './messages'
import { notificationRoutes } from './notifications'
import { peopleRoutes } from './people'
import { roleRoutes } from './roles'
import { serverInvitationRoutes } from './serverInvitations'
import { signInRoutes } from './signIn'
import { stageRoutes } from './stages'
import { statisticsRoutes } from './statistics'
import { templateRoutes } from './templates'
import { threadRoutes } from './threads'
import { usersRoutes } from './users'
import { webhookRoutes } from './webhooks'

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
