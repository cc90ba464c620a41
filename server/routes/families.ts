import type { Service } from '../createService'
import { assignmentRoutes } from './assignments'
import { calendarRoutes } from './calendar'
import { callLogRoutes } from './callLogs'
import { categoryRoutes } from './categories'
import { channelRoutes } from './channels'
import { coloniesRoutes } from './colonies'
import { fileRoutes } from './files'
import { friendRoutes } from './friends'
import { messageRoutes } from './messages'
import { notificationRoutes } from './notifications'
import { peopleRoutes } from './people'
import { signInRoutes } from './signIn'
import { stageRoutes } from './stages'
import { threadRoutes } from './threads'
import { usersRoutes } from './users'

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
]
