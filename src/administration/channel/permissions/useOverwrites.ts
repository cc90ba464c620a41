/*
 * Keeps the stored rules of one channel, the draft of what the user changes in them, and which
 * rule is selected. The stored ones come with the channel at first and are replaced once the
 * service has answered; edits go through put into the draft, one entry for each role or member.
 * Saving loads the rules again, lays the draft over them and sends the changed ones one after
 * another. Removing a stored rule doesn't wait for a save but goes to the service directly.
 */
import { useState } from 'react'
import type { Channel, Overwrite } from '@/core/records'
import { unanswered } from '@/core/services/answers'
import { channelsApi } from '@/core/services/channelsApi'
import { saveOverLatest } from '@/core/services/saveOverLatest'
import { useLoad } from '@/core/useLoad'
import { useRequest } from '@/ui/forms/useRequest'
import { defineDraft, type SettingsDrafts, useDraft } from '@/ui/settings-shell/settingsDrafts'
import type { PermissionState } from '../../permissions/permissionState'
import { withPermission } from '../../permissions/permissionState'
import { useTranslation } from '../texts'
import { agreed, everyone, isHidden, newRule, type Rules, rulesOf, settledRule, type Target, withSight } from './overwriteRules'

/**
 * Keyed by target id, so that the change to one role or member can be settled or forgotten without
 * touching the others.
 */
const permissionsDraft = defineDraft<Rules>('permissions')

/** The rules of a channel and what is being changed of them, each one by itself: others may change the rest meanwhile. */
export function useOverwrites(channel: Channel, drafts: SettingsDrafts) {
  const { t } = useTranslation()
  const { permissionOverwrites = [] } = channel
  // Null until the first answer; until then the overwrites that came with the channel stand in.
  const [loaded, setLoaded] = useState<Overwrite[] | null>(null)
  const stored = rulesOf(channel, loaded ?? permissionOverwrites)
  const { values: rules, change, forget, over, reset, settle, hasChanges } = useDraft(drafts, permissionsDraft, stored, loaded !== null)
  const [selectedId, select] = useState(everyone)
  const selected = rules[selectedId] ?? rules[everyone]
  const saving = useRequest()
  // Kept apart from saving, so that a failed removal has a message of its own.
  const removing = useRequest({ sideBySide: true })

  // The key is made from the content of the overwrites: a new array with the same rules gives the
  // same key, while a changed rule or another channel gives a new one.
  useLoad(`${channel.id} ${JSON.stringify(permissionOverwrites)}`, async (isCurrent) => {
    const answer = await channelsApi.loadChannelPermissions(channel.id)
    // A late answer is dropped, or the rules of one channel could end up in the next.
    if (isCurrent()) setLoaded(answer ?? permissionOverwrites)
  })

  // Goes through settledRule, so that a change taken back puts the stored object itself into the
  // draft.
  const put = (rule: Overwrite) => change({ [rule.id]: settledRule(rule, stored[rule.id]) })
  // Replaces the rule of this id, or takes it out if none is given. It builds on the latest state,
  // not on the loaded rules of this render, because one save calls it several times in a row and
  // would otherwise lose all but the last rule.
  const store = (id: string, rule?: Overwrite) =>
    setLoaded((latest) => [...(latest ?? permissionOverwrites).filter((one) => one.id !== id), ...(rule ? [rule] : [])])

  const saveAll = async () => {
    const latest = await saving.ask(async () => (await channelsApi.loadChannelPermissions(channel.id)) ?? unanswered)
    if (!latest) return
    // The comparison below needs these fresh rules: stored still belongs to the render in which
    // the save began, and setLoaded doesn't change it here.
    const present = rulesOf(channel, latest)
    setLoaded(latest)
    for (const mine of Object.values(over(present))) {
      // Compared by reference: the very object from the fresh rules has nothing to send.
      if (mine === present[mine.id]) continue
      // With allow [A, B] and deny [B], the rule goes out with allow [A] and deny [B].
      const rule = agreed(mine)
      const answer = await saving.ask(
        () => channelsApi.updateChannelPermission(channel.id, rule),
        t('Izin untuk {{name}} gagal disimpan.', { name: rule.name || rule.id }),
      )
      // Stops at the first failure. If the second of three changed rules fails, the first is
      // already stored and settled, and the other two are left for the next save.
      if (!answer) return
      store(rule.id, rule)
      settle({ [rule.id]: rule })
    }
  }

  const save = () => saveOverLatest(saveAll)

  const remove = async (id: string) => {
    // A rule that was added but not yet saved is unknown to the service, so it is dropped from the
    // draft without a request. For a stored one a failed request ends here and leaves everything
    // as it was.
    const isStored = id in stored
    const request = () => channelsApi.deleteChannelPermission(channel.id, id)
    if (isStored && !(await removing.ask(request, t('Izin kustom gagal dihapus.')))) return
    if (isStored) store(id)
    forget(id)
  }

  return {
    rules: Object.values(rules),
    selected,
    select,
    isPrivate: isHidden(rules),
    hasChanges,
    isSaving: saving.isRunning,
    problem: saving.problem,
    removalProblem: removing.problem,
    // Switching to private denies VIEW_CHANNEL to everybody. Switching back gives "allow" if the
    // stored rule allows it, and otherwise "inherit", so a private channel opened up doesn't end
    // with an explicit allowance.
    setPrivate: (isPrivate: boolean) => rules[everyone] && put(withSight(rules[everyone], isPrivate, stored[everyone])),
    setPermission: (key: string, state: PermissionState) => selected && put(withPermission(selected, key, state)),
    add(target: Target) {
      if (!rules[target.id]) put(newRule(target))
      select(target.id)
    },
    remove,
    save,
    reset() {
      // Without this the message of a failed save would still be there when the next change brings
      // the bar back.
      saving.setProblem('')
      reset()
    },
  }
}
