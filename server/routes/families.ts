import type { Service } from '../createService'
import { categoryRoutes } from './categories'
import { channelRoutes } from './channels'
import { coloniesRoutes } from './colonies'
import { fileRoutes } from './files'
import { messageRoutes } from './messages'
import { peopleRoutes } from './people'
import { signInRoutes } from './signIn'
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
]
