import { chmodSync, closeSync, mkdirSync, openSync } from 'node:fs'
import { join, resolve } from 'node:path'
import Database from 'libsql'
import type { AppCatalogEntry, AuditLogEntry, Ban, Category, Role, SafetyIncident } from '@/core/records'
import { filesAddress, filesIn } from './fileNames'
import type * as rows from './rows'
import { Table } from './Table'

export type Store = ReturnType<typeof openStore>

/** Profiles and settings are read for each person in every list; a conversation with the assistant only by its owner. */
const largestRecords: Partial<Record<string, number>> = {
  profiles: 50_000,
  settings: 50_000,
  aiSessions: 4_000_000,
  templates: 4_000_000,
}

/** For the eyes of this account alone. */
function openDatabase(folder: string): Database.Database {
  const file = join(folder, 'quorvane.db')
  try {
    mkdirSync(folder, { recursive: true })
    closeSync(openSync(file, 'a', 0o600))
    chmodSync(file, 0o600)
    const db = new Database(file)
    db.pragma('journal_mode = WAL')
    db.pragma('synchronous = NORMAL')
    db.pragma('busy_timeout = 5000')
    return db
  } catch (error) {
    throw new UnusableData(`The data in ${resolve(file)} can't be used: ${error instanceof Error ? error.message : error}`)
  }
}

/** Whoever starts the service can mend this; where it happened in the code helps nobody. */
export class UnusableData extends Error {
  override name = 'UnusableData'
}

/** All data of the service: one file in `folder`. A record that was acknowledged survives a killed process. */
export function openStore(folder: string) {
  const db = openDatabase(folder)
  const files = createFileTable(db)
  const tables: Pick<Table<{ id: string }>, 'textsNaming' | 'stepsNaming'>[] = []
  const table = <T extends { id: string }>(name: string, ...indexes: string[][]): Table<T> => {
    const made = new Table<T>(db, name, indexes, largestRecords[name] ?? 1_000_000, files.noteNamed)
    tables.push(made)
    return made
  }

  const accounts = table<rows.Account>('accounts', ['username'], ['email'])
  const ofColony = {
    members: table<rows.Membership>('members', ['colonyId'], ['userId']),
    departures: table<rows.Departure>('departures', ['colonyId']),
    roles: table<Role>('roles', ['colonyId']),
    categories: table<Category>('categories', ['colonyId']),
    invites: table<rows.StoredInvite>('invites', ['colonyId'], ['code']),
    bans: table<Ban>('bans', ['colonyId']),
    applications: table<rows.StoredApplication>('applications', ['colonyId']),
    serverInvitations: table<rows.StoredServerInvitation>('serverInvitations', ['colonyId'], ['userId']),
    webhooks: table<rows.StoredWebhook>('webhooks', ['colonyId'], ['token']),
    auditLog: table<AuditLogEntry>('auditLog', ['colonyId']),
    incidents: table<SafetyIncident>('incidents', ['colonyId']),
    events: table<rows.StoredEvent>('events', ['colonyId']),
    talkTimes: table<rows.TalkTime>('talkTimes', ['colonyId']),
    assignments: table<rows.StoredAssignment>('assignments', ['channelId'], ['assigneeId']),
  }
  const ofChannel = {
    messages: table<rows.StoredMessage>(
      'messages',
      ['channelId', 'createdAt'],
      ['postedBy', 'clientId'],
      ['channelId', 'senderId', 'createdAt'],
      ['channelId', 'isPinned'],
      ['channelId', 'bot'],
    ),
    threads: table<rows.StoredThread>('threads', ['channelId'], ['creatorId', 'clientId']),
    threadMessages: table<rows.StoredThreadMessage>('threadMessages', ['threadId'], ['channelId'], ['postedBy', 'clientId']),
    deletedWritings: table<rows.DeletedWriting>('deletedWritings', ['channelId']),
    stages: table<rows.StoredStage>('stages', ['channelId']),
    readMarks: table<rows.ReadMark>('readMarks', ['channelId']),
    channelNotifications: table<rows.StoredNotificationLevel>('channelNotifications', ['channelId']),
  }
  const ofPerson = {
    blocks: table<rows.Block>('blocks', ['userId']),
    notifications: table<rows.StoredNotification>('notifications', ['userId'], ['messageId']),
    games: table<rows.StoredGame>('games', ['userId']),
    connections: table<rows.StoredConnection>('connections', ['userId']),
    authorizedApps: table<rows.StoredApp>('authorizedApps', ['userId']),
    aiSessions: table<rows.StoredAiSession>('aiSessions', ['userId']),
    questProgress: table<rows.QuestProgress>('questProgress', ['userId']),
    callLogs: table<rows.StoredCallLog>('callLogs', ['userId']),
  } satisfies Record<string, Table<{ id: string; userId: string }>>

  return {
    accounts,
    isFresh: () => accounts.count({}) === 0,
    profiles: table<rows.StoredProfile>('profiles'),
    settings: table<rows.StoredSettings>('settings'),
    secrets: table<rows.Secrets>('secrets', ['pairingCode']),
    sessions: table<rows.Session>('sessions', ['userId']),

    colonies: table<rows.StoredColony>('colonies', ['inviteCode']),
    pauses: table<rows.Pause>('pauses'),
    templates: table<rows.Template>('templates', ['code']),
    ...ofColony,
    /** What goes with a colony. */
    partsOfColony: Object.values(ofColony),

    channels: table<rows.StoredChannel>('channels', ['colonyId']),
    ...ofChannel,
    /** What goes with a channel. */
    partsOfChannel: [...Object.values(ofChannel), ofColony.assignments, ofColony.events, ofColony.webhooks],
    spentClientIds: table<rows.SpentClientId>('spentClientIds'),
    madeRecords: table<rows.MadeRecord>('madeRecords'),

    conversations: table<rows.Conversation>('conversations', ['first'], ['second']),
    friendships: table<rows.Friendship>('friendships', ['first'], ['second']),
    friendRequests: table<rows.StoredFriendRequest>('friendRequests', ['from'], ['to']),
    messageRequests: table<rows.StoredMessageRequest>('messageRequests', ['to']),
    ...ofPerson,
    /** What goes with an account: all that bears its id as `userId`. */
    partsOfPerson: [
      ...Object.values(ofPerson),
      ofChannel.readMarks,
      ofChannel.channelNotifications,
      ofColony.applications,
      ofColony.serverInvitations,
      ofColony.bans,
    ],
    catalog: table<AppCatalogEntry>('catalog'),
    quests: table<rows.StoredQuest>('quests'),

    files,
    /** Every record in which this text stands, whatever its kind, as it is stored. */
    recordsNaming: (text: string): string[] => tables.flatMap((one) => one.textsNaming(text)),
    /** The same, a few records at a time. */
    *stepsNaming(text: string): Generator<string[]> {
      for (const one of tables) yield* one.stepsNaming(text)
    },
    ...createTransactions(db),
    /** Whoever copies the file, without those that lie beside it, has everything. */
    close(): void {
      try {
        db.pragma('wal_checkpoint(TRUNCATE)')
      } catch {
        // The next start brings in what is left.
      }
      db.close()
    },
  }
}

/**
 * Files stand beside the records, so that a refused request leaves none behind. A file is loose from the moment it is stored
 * until a record names it.
 */
function createFileTable(db: Database.Database) {
  db.exec('CREATE TABLE IF NOT EXISTS files (name TEXT PRIMARY KEY, type TEXT NOT NULL, bytes BLOB NOT NULL)')
  db.exec('CREATE TABLE IF NOT EXISTS looseFiles (name TEXT PRIMARY KEY, since TEXT NOT NULL)')
  const insert = db.prepare('INSERT OR IGNORE INTO files (name, type, bytes) VALUES (?, ?, ?)')
  const select = db.prepare('SELECT type, bytes FROM files WHERE name = ?')
  const find = db.prepare('SELECT 1 FROM files WHERE name = ?')
  const nextNames = db.prepare('SELECT name FROM files WHERE name > ? ORDER BY name LIMIT 1000')
  const drop = db.prepare('DELETE FROM files WHERE name = ?')
  const loosen = db.prepare('INSERT OR REPLACE INTO looseFiles (name, since) VALUES (?, ?)')
  const noteLoose = db.prepare('INSERT OR IGNORE INTO looseFiles (name, since) VALUES (?, ?)')
  const oldestLoose = db.prepare('SELECT name FROM looseFiles WHERE since < ? LIMIT 1')
  const fasten = db.prepare('DELETE FROM looseFiles WHERE name = ?')
  const now = () => new Date().toISOString()

  function remove(name: string): void {
    drop.run([name])
    fasten.run([name])
  }

  return {
    /** Equal content has one name: whoever stores it again has as much time to use it as the first. */
    add(name: string, type: string, bytes: Buffer): void {
      insert.run([name, type, bytes])
      loosen.run([name, now()])
    },
    has: (name: string) => find.get([name]) !== undefined,
    get: (name: string) => select.get([name]) as { type: string; bytes: Buffer } | undefined,
    remove,

    /** A record has been written. */
    noteNamed(record: string): void {
      if (record.includes(filesAddress)) for (const name of filesIn(record)) fasten.run([name])
    },
    /**
     * After a look through all records: those that none names any more are loose from now on. Looks at the next thousand after
     * this name, and answers the last of them.
     */
    noteLoose(named: Set<string>, after: string): string | undefined {
      const names = (nextNames.all([after]) as { name: string }[]).map(({ name }) => name)
      for (const name of names) {
        if (named.has(name)) fasten.run([name])
        else noteLoose.run([name, now()])
      }
      return names.at(-1)
    },
    /** Drops one that has been loose since before this moment. Answers whether there was one. */
    removeLoose(before: Date): boolean {
      const found = oldestLoose.get([before.toISOString()]) as { name: string } | undefined
      if (found) remove(found.name)
      return found !== undefined
    },
  }
}

function createTransactions(db: Database.Database) {
  let waiting: (() => void)[] | null = null
  return {
    /** Everything that `work` writes stands together or not at all. */
    transaction<T>(work: () => T): T {
      if (waiting) return work()
      db.exec('BEGIN IMMEDIATE') // fails while another program writes in the file: then nothing has begun
      const effects: (() => void)[] = []
      waiting = effects
      try {
        const result = work()
        db.exec('COMMIT')
        waiting = null
        for (const effect of effects) effect()
        return result
      } catch (error) {
        if (db.inTransaction) db.exec('ROLLBACK')
        throw error
      } finally {
        waiting = null
      }
    },
    /** Runs `effect` once the data that it speaks of is stored; never, if it isn't. */
    afterwards(effect: () => void): void {
      if (waiting) waiting.push(effect)
      else effect()
    },
  }
}
