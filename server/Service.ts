/*
 * Puts the service together from its parts and hands them back as one object. The store is opened
 * first from the data folder, and then each part is created with the earlier parts it needs, so
 * they share one store, one set of sockets and one `live`. Dependencies run one way through the
 * arguments; where a later part must react to an earlier one, it is hooked up by a callback.
 * Nothing here listens on a port, so the parts can also be used without a server.
 */
import { createAudit } from './audit'
import { createCalls } from './calls'
import { createChannels } from './channels'
import { createColonies } from './colonies'
import { createConversations } from './conversations'
import { createFiles } from './files'
import { createFriends } from './friends'
import { createJoining } from './joining'
import { createLive, createSockets } from './live'
import { createMessages } from './messages'
import { createPeople } from './people'
import { createPresence } from './presence'
import { createRights } from './rights'
import { createRoutes } from './routing'
import { createSendingRules } from './sendingRules'
import { createSessions } from './sessions'
import { createStages } from './stages'
import { openStore } from './store/Store'

/**
 * Only `dataFolder` is needed to assemble the parts; the optional settings are passed on unread in
 * the result.
 */
export type Settings = {
  dataFolder: string
  /** Folder of the built page; without one only `/api` answers. */
  pageFolder?: string
  /** Opens the development accounts and the local identity page. */
  devSignIn?: boolean
  /** Fills a fresh data file with the demo community. */
  demo?: boolean
}

/** The parts that the route families are made of. */
export function assemble(settings: Settings) {
  // The order of these lines is the order of dependence: moving a part above one that it takes as
  // an argument fails when it is read before its `const` is set.
  const store = openStore(settings.dataFolder)
  const sockets = createSockets()
  const live = createLive(sockets, store)
  const friends = createFriends(store)
  const presence = createPresence(store, sockets, friends, live)
  const people = createPeople(store, presence, friends)
  const rights = createRights(store)
  const sessions = createSessions(settings.dataFolder, store, people, live)
  const files = createFiles(store)
  const audit = createAudit(store, people, rights, live)
  const channels = createChannels(store, rights, live, audit)
  const colonies = createColonies(store, people, rights, live, channels, audit)
  const joining = createJoining(store, friends, rights, colonies)
  const conversations = createConversations(store, people, friends, rights, channels, joining)
  const rules = createSendingRules(store, rights, friends, joining, live)
  const messages = createMessages(store, people, rights, rules, conversations, live)
  const calls = createCalls(sockets, store, people, rights, live, colonies)
  const stages = createStages(calls, rights, live, store)
  // Stages need calls, and calls need colonies, so colonies can't take stages as an argument. The
  // callback closes that circle once both exist.
  colonies.onJoined(stages.beginAnew)
  const routes = createRoutes(store, sessions, files)
  return {
    settings,
    store,
    sockets,
    live,
    presence,
    people,
    rights,
    sessions,
    files,
    audit,
    channels,
    colonies,
    joining,
    friends,
    conversations,
    rules,
    messages,
    calls,
    stages,
    routes,
  }
}

/**
 * Derived from the result, so a part added to the returned object is in the type without a second
 * list.
 */
export type Service = ReturnType<typeof assemble>
