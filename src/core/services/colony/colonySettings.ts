/*
 * Reads and saves what can be set for a colony: onboarding, safety, tag and access, along with its
 * applications and apps. A save of the first four that isn't refused also goes into the cached
 * colony, preferring what the service sent back over what was sent to it. Safety and access are
 * sent whole, so they are loaded again first and the caller's function is applied to that fresh
 * state. Applications and apps go to the service directly; of their methods here, uninstalling
 * alone changes the cached colony.
 */
import { apiClient, apiPath } from '../../http'
import type {
  AccessSettings,
  Application,
  Colony,
  ColonyTag,
  InstalledApp,
  Onboarding,
  SafetyIncident,
  SafetySettings,
} from '../../records'
import type { UnknownRecord } from '../../shapes'
import { ask, demand, holds, isRefused, loadLatest, loadList, type Refused, recordIn, write } from '../answers'
import { saveOverLatest } from '../saveOverLatest'
import { changeColony, findColony } from './colonyCache'
import { defaultTag } from './colonyDefaults'
import { mergeSafety } from './mergeSafety'

type SettingKey = 'onboarding' | 'safetySettings' | 'serverTag' | 'accessSettings'

/**
 * Hands the value back so that a save can end in a single expression. The type ties the value to
 * its key and keeps null and undefined out, so a setting can't be cleared this way.
 */
function keepSetting<K extends SettingKey>(colonyId: string, key: K, value: NonNullable<Colony[K]>): NonNullable<Colony[K]> {
  changeColony(colonyId, (colony) => ({ ...colony, [key]: value }))
  return value
}

/**
 * One of the two groups is enough, because `mergeSafety` fills in whatever a partial answer leaves
 * out.
 */
const isSafety = (answer: unknown): answer is SafetySettings =>
  holds<SafetySettings>(answer, 'autoMod') || holds<SafetySettings>(answer, 'raidProtection')

const isAccess = (answer: unknown): answer is AccessSettings => holds<AccessSettings>(answer, 'joinMethod')

/** What the news doesn't name stays as it was: the next save sends all of it. */
function keepColonySafety(colonyId: string, news: Partial<SafetySettings>): void {
  // Null and undefined in the news don't clear a rule, since `mergeSafety` skips them. It goes
  // through the groups of `defaultSafety`, so a new group has to be added there or it is lost in
  // the merge.
  changeColony(colonyId, (colony) => ({ ...colony, safetySettings: mergeSafety(colony.safetySettings, news) }))
}

export const colonySettings = {
  // ---------- Onboarding ----------

  getColonyOnboarding: async (colonyId: string) =>
    recordIn<Onboarding>(await apiClient.get(apiPath`/v1/colony/colonies/${colonyId}/onboarding`)),

  async updateColonyOnboarding(colonyId: string, onboarding: Onboarding): Promise<Onboarding | Refused> {
    const { refusal, answer } = await write('PUT', apiPath`/v1/colony/colonies/${colonyId}/onboarding`, onboarding)
    // Undefined when the answer names no onboarding; then what was sent is kept as the current
    // state.
    const taken = recordIn<{ onboarding: Onboarding }>(answer).onboarding
    // `??` evaluates its right side just when there is no refusal, so a refused save leaves the
    // cached colony untouched. The other saves here rely on the same order.
    return refusal ?? keepSetting(colonyId, 'onboarding', taken ?? onboarding)
  },

  completeColonyOnboarding: (colonyId: string, payload: UnknownRecord = {}) =>
    ask('POST', apiPath`/v1/colony/colonies/${colonyId}/onboarding/complete`, payload),

  // ---------- Safety ----------

  /** Brings the colony's record up to date. */
  async refreshColonySafety(colonyId: string): Promise<SafetySettings | Refused> {
    const answer = await loadLatest(apiPath`/v1/colonies/${colonyId}/safety`, isSafety)
    if (isRefused(answer)) return answer
    keepColonySafety(colonyId, answer)
    // Merged once more instead of returning the bare answer, which may be partial: the caller gets
    // complete settings, from the defaults and the answer alone if the colony isn't in the cache.
    return mergeSafety(findColony(colonyId)?.safetySettings, answer)
  },
  keepColonySafety,

  /** `change` gets the settings as they are now: all of them are sent, and others may have saved theirs. */
  updateColonySafety: (colonyId: string, change: (latest: SafetySettings) => SafetySettings): Promise<SafetySettings | Refused> =>
    saveOverLatest(async () => {
      // If the fresh settings can't be had, nothing is sent: saving over an old state could undo
      // what others have set.
      const latest = await colonySettings.refreshColonySafety(colonyId)
      if (isRefused(latest)) return latest
      const settings = change(latest)
      const { refusal, answer } = await write('PUT', apiPath`/v1/colonies/${colonyId}/safety`, settings)
      // The answer lies over what was sent. If a group was sent with one rule at 1 and another at
      // 2, and the answer names just the second, as 3, then 1 and 3 are kept. An answer that isn't
      // safety settings changes nothing about what was sent.
      return refusal ?? keepSetting(colonyId, 'safetySettings', mergeSafety(settings, isSafety(answer) ? answer : undefined))
    }),

  /** Null when no list came; the same holds for the applications and the apps. */
  loadColonySafetyIncidents: (colonyId: string) => loadList<SafetyIncident>(apiPath`/v1/colonies/${colonyId}/safety/incidents`),

  // ---------- Tag ----------

  async getColonyTag(colonyId: string): Promise<ColonyTag> {
    const answer = await apiClient.get(apiPath`/v1/colonies/${colonyId}/tag`)
    // Without a named tag in the answer the cached one is shown, and the default one if the colony
    // has none. Nothing is stored here.
    return holds<ColonyTag>(answer, 'name') ? answer : (findColony(colonyId)?.serverTag ?? defaultTag)
  },

  async updateColonyTag(colonyId: string, tag: ColonyTag): Promise<ColonyTag | Refused> {
    const { refusal, answer } = await write('PUT', apiPath`/v1/colonies/${colonyId}/tag`, tag)
    return refusal ?? keepSetting(colonyId, 'serverTag', recordIn<{ serverTag: ColonyTag }>(answer).serverTag ?? tag)
  },

  // ---------- Access ----------

  /** Brings the colony's record up to date. */
  async refreshColonyAccess(colonyId: string): Promise<AccessSettings | Refused> {
    const answer = await loadLatest(apiPath`/v1/colonies/${colonyId}/access`, isAccess)
    // Unlike safety, the answer replaces the cached access settings whole, without merging, so a
    // field it lacks is gone from the cache too.
    return isRefused(answer) ? answer : keepSetting(colonyId, 'accessSettings', answer)
  },

  /** As with the safety settings. */
  updateColonyAccess: (colonyId: string, change: (latest: AccessSettings) => AccessSettings): Promise<AccessSettings | Refused> =>
    saveOverLatest(async () => {
      // Also brings the cache up to date, so even if the save below is refused, the colony holds
      // the service's latest settings.
      const latest = await colonySettings.refreshColonyAccess(colonyId)
      if (isRefused(latest)) return latest
      const settings = change(latest)
      const { refusal, answer } = await write('PUT', apiPath`/v1/colonies/${colonyId}/access`, settings)
      // The service's version counts if it sends one; otherwise the settings that were sent are
      // kept.
      const taken = recordIn<{ accessSettings: AccessSettings }>(answer).accessSettings
      return refusal ?? keepSetting(colonyId, 'accessSettings', taken ?? settings)
    }),

  loadColonyApplications: (colonyId: string) => loadList<Application>(apiPath`/v1/colonies/${colonyId}/applications`),

  createColonyApplication: (colonyId: string, application: Partial<Application>) =>
    ask<Application>('POST', apiPath`/v1/colonies/${colonyId}/applications`, application),

  approveColonyApplication: (colonyId: string, applicationId: string) =>
    ask('POST', apiPath`/v1/colonies/${colonyId}/applications/${applicationId}/approve`, {}),

  rejectColonyApplication: (colonyId: string, applicationId: string) =>
    ask('POST', apiPath`/v1/colonies/${colonyId}/applications/${applicationId}/reject`, {}),

  // ---------- Apps ----------

  loadColonyApps: (colonyId: string) => loadList<InstalledApp>(apiPath`/v1/colonies/${colonyId}/apps`),

  installColonyApp: (colonyId: string, appId: string, body: UnknownRecord = {}) =>
    ask<InstalledApp>('POST', apiPath`/v1/colonies/${colonyId}/apps/${appId}/install`, body),

  /** An app stays installed until the service has said that it is gone. */
  async uninstallColonyApp(colonyId: string, appId: string) {
    const answer = await demand('DELETE', apiPath`/v1/colonies/${colonyId}/apps/${appId}`)
    // The default covers a colony whose apps were never loaded into its record: it ends up with an
    // empty list instead of failing.
    const without = (apps: InstalledApp[] = []) => apps.filter(({ id }) => id !== appId)
    // The filter runs on the record as the cache has it when the answer arrives, so other changes
    // made while waiting are kept.
    if (!isRefused(answer)) changeColony(colonyId, (colony) => ({ ...colony, installedApps: without(colony.installedApps) }))
    return answer
  },

  updateColonyAppPermissions: (colonyId: string, appId: string, permissions: UnknownRecord) =>
    ask<InstalledApp>('PUT', apiPath`/v1/colonies/${colonyId}/apps/${appId}/permissions`, permissions),

  testWebhook: (payload: UnknownRecord) => ask('POST', '/v1/colony/webhook', payload),
}
