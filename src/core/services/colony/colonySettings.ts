import { apiClient, apiPath, isFailure } from '../../http'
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
import { isRecord, type UnknownRecord } from '../../shapes'
import { demand, holds, loadList, type Refused, recordIn, send, write } from '../answers'
import { changeColony, findColony } from './colonyCache'
import { defaultAccess, defaultSafety, defaultTag } from './colonyDefaults'
import { recordAudit } from './recordAudit'

type SettingKey = 'onboarding' | 'safetySettings' | 'serverTag' | 'accessSettings'

function keepSetting<K extends SettingKey>(colonyId: string, key: K, value: NonNullable<Colony[K]>): NonNullable<Colony[K]> {
  changeColony(colonyId, (colony) => ({ ...colony, [key]: value }))
  return value
}

const isSafety = (answer: unknown): answer is SafetySettings =>
  holds<SafetySettings>(answer, 'autoMod') || holds<SafetySettings>(answer, 'raidProtection')

export const colonySettings = {
  // ---------- Onboarding ----------

  getColonyOnboarding: async (colonyId: string) =>
    recordIn<Onboarding>(await apiClient.get(apiPath`/v1/colony/colonies/${colonyId}/onboarding`)),

  async updateColonyOnboarding(colonyId: string, onboarding: Onboarding): Promise<Onboarding | Refused> {
    const { refusal, answer } = await write('PUT', apiPath`/v1/colony/colonies/${colonyId}/onboarding`, onboarding)
    if (refusal) return refusal
    if (holds<{ onboarding: Onboarding }>(answer, 'onboarding')) return answer.onboarding
    recordAudit(colonyId, 'ONBOARDING_UPDATED', 'Admin', colonyId, onboarding)
    return keepSetting(colonyId, 'onboarding', onboarding)
  },

  completeColonyOnboarding: (colonyId: string, payload: UnknownRecord = {}) =>
    send('POST', apiPath`/v1/colony/colonies/${colonyId}/onboarding/complete`, payload),

  // ---------- Safety ----------

  async getColonySafety(colonyId: string): Promise<SafetySettings> {
    const answer = await apiClient.get(apiPath`/v1/colonies/${colonyId}/safety`)
    return isSafety(answer) ? answer : (findColony(colonyId)?.safetySettings ?? defaultSafety)
  },

  async updateColonySafety(colonyId: string, settings: SafetySettings): Promise<SafetySettings | Refused> {
    const { refusal, answer } = await write('PUT', apiPath`/v1/colonies/${colonyId}/safety`, settings)
    return refusal ?? keepSetting(colonyId, 'safetySettings', isSafety(answer) ? answer : settings)
  },

  /** Null when no list came; the same holds for the applications and the apps. */
  loadColonySafetyIncidents: (colonyId: string) => loadList<SafetyIncident>(apiPath`/v1/colonies/${colonyId}/safety/incidents`),

  getColonySafetyIncidents: async (colonyId: string) => (await colonySettings.loadColonySafetyIncidents(colonyId)) ?? [],

  // ---------- Tag ----------

  async getColonyTag(colonyId: string): Promise<ColonyTag> {
    const answer = await apiClient.get(apiPath`/v1/colonies/${colonyId}/tag`)
    return holds<ColonyTag>(answer, 'name') ? answer : (findColony(colonyId)?.serverTag ?? defaultTag)
  },

  async updateColonyTag(colonyId: string, tag: ColonyTag): Promise<ColonyTag | Refused> {
    const { refusal, answer } = await write('PUT', apiPath`/v1/colonies/${colonyId}/tag`, tag)
    return refusal ?? keepSetting(colonyId, 'serverTag', recordIn<{ serverTag: ColonyTag }>(answer).serverTag ?? tag)
  },

  // ---------- Access ----------

  /** The empty record when no answer came: callers apply only the keys that are there. */
  async getColonyAccess(colonyId: string): Promise<Partial<AccessSettings>> {
    const answer = await apiClient.get(apiPath`/v1/colonies/${colonyId}/access`)
    return isRecord(answer) ? answer : (findColony(colonyId)?.accessSettings ?? defaultAccess)
  },

  async updateColonyAccess(colonyId: string, settings: AccessSettings): Promise<AccessSettings | Refused> {
    const { refusal, answer } = await write('PUT', apiPath`/v1/colonies/${colonyId}/access`, settings)
    const taken = recordIn<{ accessSettings: AccessSettings }>(answer).accessSettings
    return refusal ?? keepSetting(colonyId, 'accessSettings', taken ?? settings)
  },

  loadColonyApplications: (colonyId: string) => loadList<Application>(apiPath`/v1/colonies/${colonyId}/applications`),

  getColonyApplications: async (colonyId: string) => (await colonySettings.loadColonyApplications(colonyId)) ?? [],

  createColonyApplication: (colonyId: string, application: Partial<Application>) =>
    send<Application>('POST', apiPath`/v1/colonies/${colonyId}/applications`, application),

  approveColonyApplication: (colonyId: string, applicationId: string) =>
    send('POST', apiPath`/v1/colonies/${colonyId}/applications/${applicationId}/approve`, {}),

  rejectColonyApplication: (colonyId: string, applicationId: string) =>
    send('POST', apiPath`/v1/colonies/${colonyId}/applications/${applicationId}/reject`, {}),

  // ---------- Apps ----------

  loadColonyApps: (colonyId: string) => loadList<InstalledApp>(apiPath`/v1/colonies/${colonyId}/apps`),

  installColonyApp: (colonyId: string, appId: string, body: UnknownRecord = {}) =>
    send<InstalledApp>('POST', apiPath`/v1/colonies/${colonyId}/apps/${appId}/install`, body),

  /** An app stays installed until the service has said that it is gone. */
  uninstallColonyApp: (colonyId: string, appId: string) => demand('DELETE', apiPath`/v1/colonies/${colonyId}/apps/${appId}`),

  updateColonyAppPermissions: (colonyId: string, appId: string, permissions: UnknownRecord) =>
    send<InstalledApp>('PUT', apiPath`/v1/colonies/${colonyId}/apps/${appId}/permissions`, permissions),

  testWebhook: (payload: UnknownRecord) => send('POST', '/v1/colony/webhook', payload, isFailure),
}
