/*
 * Reads, publishes and deletes colony templates, and makes new colonies from them. Publishing and
 * deleting need the service's consent, while a colony made from a template can start as a local
 * record on the outbox shelf when no usable answer comes.
 */
import { apiClient, apiPath, isRefusedCode } from '../../http'
import { makeId } from '../../ids'
import { enterLater } from '../../outbox/colonyShelf'
import type { Colony, TemplateSettings } from '../../records'
import { hasId } from '../../shapes'
import { type Refused, recordIn, write } from '../answers'
import { changeColony, keepColonies } from './colonyCache'
import { firstInitials } from './colonyDefaults'

type Template = Pick<TemplateSettings, 'name' | 'description' | 'code'>

const makeColony = (name?: string): Colony => ({
  id: makeId('hub'),
  name: name || 'Colony dari Template',
  description: 'Dibuat dari template colony komunitas',
  iconType: 'initials',
  initials: firstInitials(name),
  role: 'owner',
  color: 'bg-emerald-600',
})

export const colonyTemplates = {
  getTemplate: async (code: string) => recordIn<TemplateSettings>(await apiClient.get(apiPath`/v1/colony/templates/${code}`)),

  async syncColonyTemplate(colonyId: string, { name, description, code }: Template): Promise<Partial<TemplateSettings> | Refused> {
    // Picked field by field, so that other properties on the object the caller passes don't go out
    // with it.
    const template = { name, description, code }
    const { refusal, answer } = await write('POST', apiPath`/v1/colony/colonies/${colonyId}/template`, template)
    if (refusal) return refusal
    return recordIn<TemplateSettings>(answer)
  },

  async deleteColonyTemplate(colonyId: string): Promise<{ success: true } | Refused> {
    const { refusal } = await write('DELETE', apiPath`/v1/colony/colonies/${colonyId}/template`)
    if (refusal) return refusal
    // Leaves the key out of the cached record altogether instead of setting it to undefined.
    changeColony(colonyId, ({ templateSettings: _, ...colony }) => colony)
    return { success: true }
  },

  /**
   * Makes a colony of the user's own. No hook in spite of its name: inside a component or hook call it through a function
   * of the module, or the React Compiler skips that component.
   */
  async useTemplate(code: string, options: { name?: string } = {}): Promise<Colony | Refused> {
    const path = apiPath`/v1/colony/templates/${code}/use`
    // Made before the request because its id goes along as `clientId`, and because the same record
    // stands in for the colony if no answer with an id comes.
    const made = makeColony(options.name)
    const { refusal, answer } = await write('POST', path, { ...options, clientId: made.id }, { keptUnless: isRefusedCode })
    if (refusal) return refusal
    if (!hasId<Colony>(answer)) return enterLater(made, path, options)
    keepColonies(answer)
    return answer
  },
}
