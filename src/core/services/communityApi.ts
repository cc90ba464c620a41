import { channelsApi } from './channelsApi'
import { coloniesApi } from './coloniesApi'
import { membersApi } from './membersApi'
import { messagesApi } from './messagesApi'
import { threadsApi } from './threadsApi'

/** Channels, messages, people, colonies and threads in one object: the one way in for whoever builds on all of them, as no screen does today. */
export const communityApi = { ...channelsApi, ...messagesApi, ...membersApi, ...coloniesApi, ...threadsApi }
