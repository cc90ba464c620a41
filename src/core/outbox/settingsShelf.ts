import { isSuccess, request, storedToken } from '../http'
import type { Unsent, UserSettings } from '../records'
import { readSettled, type SettingsPart, settleSettings, withPart } from '../services/userSettings'
import { isRecord } from '../shapes'
import type { Shelf } from './outbox'
import { unsentRecords } from './unsentRecords'

/** `answer` is only there when the service has taken the change: all settings as it knows them. */
type ChangedSettings = Unsent & { id: string; change: UserSettings; part?: SettingsPart; answer?: object }

const settingsPath = '/v1/users/me/settings'
const changes = unsentRecords('quorvane_unsent_settings')

const hasSameFields = (a: object, b: object): boolean =>
  Object.entries(a).some(([group, fields]) => {
    const others: unknown = Reflect.get(b, group)
    return isRecord(fields) && isRecord(others) ? Object.keys(fields).some((key) => key in others) : others !== undefined
  })

/** A refused change has no effect: it stays to say why, until the same setting is changed again. */
const isOfUse = ({ delivery, change }: ChangedSettings, place: number, all: ChangedSettings[]): boolean =>
  delivery === 'waiting' || (delivery === 'refused' && !all.slice(place + 1).some((later) => hasSameFields(change, later.change)))

/** Never asked while a change is on its way: the answer would not know of it yet. */
export async function loadSettings(): Promise<void> {
  const session = storedToken()
  const { status, body } = await request('GET', settingsPath, undefined, { mayRepeat: true })
  if (storedToken() === session) settleSettings(isSuccess(status) && isRecord(body) ? body : {})
}

/** Changes of the person's settings. */
export const settingsShelf: Shelf<ChangedSettings> = {
  name: 'settings',
  read: changes.read,
  write: (change) => changes.write((list) => change(list).filter(isOfUse)),
  /** Another device may have changed the rest of the record meanwhile. */
  async seal(one) {
    if (!one.part) return one
    await loadSettings()
    return { ...one, change: withPart(readSettled(), one.part) }
  },
  post: async ({ id, change }) => {
    const { status, body } = await request('PUT', settingsPath, change, { mayRepeat: true })
    return { status, body: isSuccess(status) ? { id, change, answer: isRecord(body) ? body : {} } : body }
  },
  tell: ({ now }) => (now?.answer ? settleSettings(now.change, now.answer) : settleSettings()),
}
