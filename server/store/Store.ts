import { chmodSync, closeSync, mkdirSync, openSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { getHeapStatistics } from 'node:v8'
import Database from 'libsql'
import type { AppCatalogEntry, AuditLogEntry, Ban, Category, Role, SafetyIncident } from '@/core/records'
import { homeColony } from '../channelRecord'
import { tooLarge } from '../refusal'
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
  const transactions = createTransactions(db)
  const watch = { written: files.noteNamed, reading: transactions.noteReading }
  const tables: Pick<Table<{ id: string }>, 'textsNaming'>[] = []
  const table = <T extends { id: string }>(name: string, ...indexes: string[][]): Table<T> => {
    const made = new Table<T>(db, name, indexes, largestRecords[name] ?? 1_000_000, watch)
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
    bans: table<Ban>('bans', ['colonyId', 'userId']),
    applications: table<rows.StoredApplication>('applications', ['colonyId']),
    serverInvitations: table<rows.StoredServerInvitation>('serverInvitations', ['colonyId'], ['userId']),
    webhooks: table<rows.StoredWebhook>('webhooks', ['colonyId'], ['token']),
    auditLog: table<AuditLogEntry>('auditLog', ['colonyId']),
    incidents: table<SafetyIncident>('incidents', ['colonyId']),
    events: table<rows.StoredEvent>('events', ['colonyId', 'type'], ['creatorId', 'colonyId']),
    talkTimes: table<rows.TalkTime>('talkTimes', ['colonyId']),
    assignments: table<rows.StoredAssignment>('assignments', ['channelId'], ['assigneeId'], ['colonyId', 'givenBy']),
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
    threads: table<rows.StoredThread>('threads', ['channelId', 'creatorId'], ['creatorId', 'clientId']),
    threadMessages: table<rows.StoredThreadMessage>('threadMessages', ['threadId'], ['channelId'], ['postedBy', 'clientId']),
    deletedWritings: table<rows.DeletedWriting>('deletedWritings', ['channelId']),
    stages: table<rows.StoredStage>('stages', ['channelId']),
    readMarks: table<rows.ReadMark>('readMarks', ['channelId']),
    channelNotifications: table<rows.StoredNotificationLevel>('channelNotifications', ['channelId']),
  }
  const ofPerson = {
    blocks: table<rows.Block>('blocks', ['userId'], ['targetUserId']),
    notifications: table<rows.StoredNotification>('notifications', ['userId'], ['messageId'], ['threadId'], ['channelId']),
    games: table<rows.StoredGame>('games', ['userId']),
    connections: table<rows.StoredConnection>('connections', ['userId']),
    aiSessions: table<rows.StoredAiSession>('aiSessions', ['userId']),
    questProgress: table<rows.QuestProgress>('questProgress', ['userId']),
    callLogs: table<rows.StoredCallLog>('callLogs', ['userId']),
  } satisfies Record<string, Table<{ id: string; userId: string }>>

  const channels = table<rows.StoredChannel>('channels', ['colonyId'])
  const groups = createGroupIndex(db)

  return {
    accounts,
    isFresh: () => accounts.count({}) === 0,
    profiles: table<rows.StoredProfile>('profiles'),
    presences: table<rows.SeenPresence>('presences'),
    settings: table<rows.StoredSettings>('settings'),
    secrets: table<rows.Secrets>('secrets', ['pairingCode']),
    sessions: table<rows.Session>('sessions', ['userId']),

    colonies: table<rows.StoredColony>('colonies', ['inviteCode'], ['isPublic', 'ownerId'], ['domainVerified']),
    pauses: table<rows.Pause>('pauses'),
    templates: table<rows.Template>('templates', ['code']),
    ...ofColony,
    /** What goes with a colony. */
    partsOfColony: Object.values(ofColony),

    channels,
    groupsOf: (userId: string): rows.StoredChannel[] => channels.among(groups.idsOf(userId)),
    groupCountBy: groups.countBy,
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
    /** Every record in which this text stands, whatever its kind, as it is stored; a few megabytes at a time. */
    *textsNaming(text: string): Generator<string[]> {
      for (const one of tables) yield* one.textsNaming(text)
    },
    transaction: transactions.transaction,
    afterwards: transactions.afterwards,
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

/** Which groups somebody is in. Their people stand in a list, which no other index looks into. */
function createGroupIndex(db: Database.Database) {
  const people = (channel: string) =>
    `INSERT OR IGNORE INTO groupPeople SELECT value, ${channel}.id FROM json_each(${channel}.record, '$.dmUserIds')`
  db.exec(`
    CREATE TABLE IF NOT EXISTS groupPeople (userId TEXT, channelId TEXT, PRIMARY KEY (userId, channelId)) WITHOUT ROWID;
    CREATE INDEX IF NOT EXISTS groupPeople_channelId ON groupPeople (channelId);
    CREATE TRIGGER IF NOT EXISTS groupAdded AFTER INSERT ON channels BEGIN ${people('new')}; END;
    CREATE TRIGGER IF NOT EXISTS groupChanged AFTER UPDATE ON channels BEGIN
      DELETE FROM groupPeople WHERE channelId = old.id;
      ${people('new')};
    END;
    CREATE TRIGGER IF NOT EXISTS groupRemoved AFTER DELETE ON channels BEGIN DELETE FROM groupPeople WHERE channelId = old.id; END;
  `)
  // Older data has none yet.
  const isEmpty = db.prepare('SELECT 1 FROM groupPeople LIMIT 1').get([]) === undefined
  const known = `SELECT value, channels.id FROM channels, json_each(record, '$.dmUserIds') WHERE record ->> 'colonyId' = ?`
  if (isEmpty) db.prepare(`INSERT OR IGNORE INTO groupPeople ${known}`).run([homeColony])
  const ids = db.prepare('SELECT channelId FROM groupPeople WHERE userId = ?')
  const made = `SELECT count(*) AS total FROM groupPeople JOIN channels ON id = channelId WHERE userId = ? AND record ->> 'founderId' = ?`
  const count = db.prepare(made)
  return {
    idsOf: (userId: string) => (ids.all([userId]) as { channelId: string }[]).map(({ channelId }) => channelId),
    countBy: (userId: string, founderId: string) => (count.get([userId, founderId]) as { total: number }).total,
  }
}

/**
 * Files stand beside the records, so that a refused request leaves none behind. A file is loose from the moment it is stored
 * until a record names it.
 */
function createFileTable(db: Database.Database) {
  db.exec('CREATE TABLE IF NOT EXISTS files (name TEXT PRIMARY KEY, type TEXT NOT NULL, bytes BLOB NOT NULL)')
  db.exec('CREATE TABLE IF NOT EXISTS looseFiles (name TEXT PRIMARY KEY, since TEXT NOT NULL)')
  const named = 'name IN (SELECT value FROM json_each(?))'
  const insert = db.prepare('INSERT OR IGNORE INTO files (name, type, bytes) VALUES (?, ?, ?)')
  const select = db.prepare('SELECT type, bytes FROM files WHERE name = ?')
  const find = db.prepare('SELECT 1 FROM files WHERE name = ?')
  const drop = db.prepare('DELETE FROM files WHERE name = ?')
  const loosen = db.prepare('INSERT OR REPLACE INTO looseFiles (name, since) VALUES (?, ?)')
  const loosenNamed = db.prepare(`INSERT OR IGNORE INTO looseFiles SELECT name, '' FROM files WHERE ${named}`)
  const next = 'FROM files WHERE name > ? ORDER BY name LIMIT 1000'
  const loosenNext = db.prepare(`INSERT OR IGNORE INTO looseFiles SELECT name, ? ${next}`)
  const lastOfNext = db.prepare(`SELECT max(name) AS last FROM (SELECT name ${next})`)
  const oldestLoose = db.prepare('SELECT name FROM looseFiles WHERE since < ? LIMIT 1')
  const fasten = db.prepare('DELETE FROM looseFiles WHERE name = ?')
  const fastenNamed = db.prepare(`DELETE FROM looseFiles WHERE ${named}`)
  const now = () => new Date().toISOString()

  return {
    /** Equal content has one name: whoever stores it again has as much time to use it as the first. */
    add(name: string, type: string, bytes: Buffer): void {
      insert.run([name, type, bytes])
      loosen.run([name, now()])
    },
    has: (name: string) => find.get([name]) !== undefined,
    get: (name: string) => select.get([name]) as { type: string; bytes: Buffer } | undefined,

    /** This record is there, or has just been written. */
    noteNamed(record: string): void {
      if (record.includes(filesAddress)) fastenNamed.run([JSON.stringify(filesIn(record))])
    },
    /** This record goes: its files have been loose for ever, unless another one turns out to name them. */
    noteGone(record: string): void {
      loosenNamed.run([JSON.stringify(filesIn(record))])
    },
    /** Takes the next thousand after this name for loose, until a look through all records is over. Answers the last of them. */
    noteLoose(after: string): string | null {
      loosenNext.run([now(), after])
      return (lastOfNext.get([after]) as { last: string | null }).last
    },
    /** Drops one that has been loose since before this moment. Answers whether there was one. */
    removeLoose(before: Date): boolean {
      const found = oldestLoose.get([before.toISOString()]) as { name: string } | undefined
      if (found) for (const statement of [drop, fasten]) statement.run([found.name])
      return found !== undefined
    },
  }
}

/** In octets: room for a hundred of the longest messages, which a page asks for at once, and never more than one text can hold. */
const mostRead = Math.min(Math.max(50_000_000, getHeapStatistics().heap_size_limit / 10), 400_000_000)

function createTransactions(db: Database.Database) {
  let waiting: (() => void)[] | null = null
  let read = 0
  return {
    /** Counts the lists of one request together, before each is read: what the heap can't hold would end the service for everybody. */
    noteReading(octets: number): void {
      read = waiting ? read + octets : octets
      if (read > mostRead) throw tooLarge()
    },

    /** Everything that `work` writes stands together or not at all. */
    transaction<T>(work: () => T): T {
      if (waiting) return work()
      db.exec('BEGIN IMMEDIATE') // fails while another program writes in the file: then nothing has begun
      const effects: (() => void)[] = []
      waiting = effects
      read = 0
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
