import { channelsApi } from './channelsApi'
import { coloniesApi } from './coloniesApi'
import { membersApi } from './membersApi'
import { messagesApi } from './messagesApi'
import { threadsApi } from './threadsApi'

/** Channels, messages, people, colonies and threads in one object, for screens that need several of them. */
export const communityApi = { ...channelsApi, ...messagesApi, ...membersApi, ...coloniesApi, ...threadsApi }
