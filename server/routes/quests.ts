/*
 * Lets admins keep quests and leads each person through them, from available to in_progress,
 * completed and claimed. A quest and a person's progress live in separate tables and are joined in
 * `answer`. Accepting, progressing and claiming all go through `advance`, which compares the
 * current status before it writes. The balance is not stored anywhere but summed from the progress
 * rows.
 */
import type { Quest } from '@/core/records'
import { address, changes, complete, name, number, oneOf, text } from '../fields'
import { newId } from '../ids'
import { forbidden, Refusal } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'
import type { Account, QuestProgress, StoredQuest } from '../store/rows'

const questShape = {
  title: name(200),
  subtitle: text(500),
  category: oneOf(['game', 'activity', 'social', 'profile'], 'activity'),
  promoter: text(200),
  coverUrl: address,
  badge: text(60),
  rewardDew: number(0, 1_000_000, 100),
  rewardIcon: text(20),
  target: number(1, 1_000_000),
  unit: text(60),
  actionLabel: text(60),
  appId: text(100),
  endsAt: text(40),
}

export function questRoutes({ routes, store }: Service): void {
  // Before a person accepts there is no row, and this default takes its place without being saved.
  // Its id joins quest and person, so a later `put` keeps one row per pair.
  const progressOf = (me: Account, questId: string): QuestProgress =>
    store.questProgress.get(`${questId}:${me.id}`) ?? {
      id: `${questId}:${me.id}`,
      questId,
      userId: me.id,
      status: 'available',
      progress: 0,
      earned: 0,
    }

  function answer(me: Account, quest: StoredQuest): Quest {
    const { status, progress, claimedAt } = progressOf(me, quest.id)
    return { ...quest, status, progress, ...(claimedAt && { claimedAt }) }
  }

  function found(id: string): StoredQuest {
    const quest = store.quests.get(id)
    if (!quest) throw forbidden('Quest ini sudah tidak ada.')
    return quest
  }

  function requireAdmin(me: Account): void {
    if (me.platformRole !== 'ADMIN') throw forbidden()
  }

  // `earned` stays 0 until a claim, so unfinished quests add nothing: claims of 100 and 250 beside
  // a running quest give 350.
  const balance = (me: Account) => ({ dew: store.questProgress.find({ userId: me.id }).reduce((sum, { earned }) => sum + earned, 0) })

  routes.get('/v1/community/quests', ({ me }) =>
    store.quests
      .find()
      .map((quest) => answer(me, quest))
      .reverse(),
  )

  routes.post('/v1/community/quests', ({ me, body }) => {
    requireAdmin(me)
    const { id, ...given } = complete(body, { id: text(100), ...questShape })
    if (store.quests.get(id)) throw new Refusal(409, 'Id quest ini sudah dipakai.')
    // The id may be left empty, in which case a new one is made. A given id that is in use was
    // refused above.
    return { success: true, quest: answer(me, store.quests.add({ id: id || newId('quest'), ...given })) }
  })

  routes.put('/v1/community/quests/:id', ({ me, params, body }) => {
    requireAdmin(me)
    return { success: true, quest: answer(me, store.quests.change(found(params.id), changes(body, questShape))) }
  })

  routes.delete('/v1/community/quests/:id', ({ me, params }) => {
    requireAdmin(me)
    store.quests.remove({ id: params.id })
    return ok
  })

  // ---------- Of the caller ----------

  /** Only the quest's own steps lead on: accepted, done, claimed. */
  function advance(
    me: Account,
    questId: string,
    from: QuestProgress['status'],
    step: (quest: StoredQuest, own: QuestProgress) => Partial<QuestProgress>,
  ) {
    const quest = found(questId)
    const own = progressOf(me, quest.id)
    // A repeated request finds the status already moved on and ends here, which keeps a reward
    // from being claimed twice.
    if (own.status !== from) throw new Refusal(409, 'Langkah ini sudah lewat atau belum waktunya.')
    const changed = store.questProgress.put({ ...own, ...step(quest, own) })
    return { quest: answer(me, quest), changed }
  }

  routes.post('/v1/community/quests/accept', ({ me, body }) => {
    const { questId } = complete(body, { questId: name(100) })
    const accepted = advance(me, questId, 'available', ({ endsAt }) => {
      // An `endsAt` that is no date parses to NaN, and no comparison with NaN holds, so such a
      // quest stays open. The end matters only for accepting: whoever is in progress may finish
      // and claim later.
      if (Date.parse(endsAt) <= Date.now()) throw new Refusal(410, 'Quest ini sudah berakhir.')
      return { status: 'in_progress' }
    })
    return { success: true, quest: accepted.quest }
  })

  routes.post('/v1/community/quests/progress', ({ me, body }) => {
    const { questId, amount } = complete(body, { questId: name(100), amount: number(1, 1000) })
    const { quest } = advance(me, questId, 'in_progress', ({ target }, own) => {
      // Capped at the target, so the equality below is sure to be met: with a target of 10,
      // progress 8 and an amount of 5, the result is 10 and the quest is completed.
      const progress = Math.min(target, own.progress + amount)
      return { progress, status: progress === target ? 'completed' : 'in_progress' }
    })
    return { success: true, quest }
  })

  routes.post('/v1/community/quests/claim', ({ me, body }) => {
    const { questId } = complete(body, { questId: name(100) })
    // Reward and quest are copied into the progress row at this moment, so later edits to the
    // quest change neither the balance nor what the claimed list shows.
    const { changed } = advance(me, questId, 'completed', (quest) => ({
      status: 'claimed',
      earned: quest.rewardDew,
      quest,
      claimedAt: new Date().toISOString(),
    }))
    return { success: true, rewardDew: changed.earned, newBalance: balance(me) }
  })

  // Rows with their own copy of the quest use it. Others fall back to the current quest and are
  // dropped if that is gone. ISO times sort correctly as text, here newest first.
  routes.get('/v1/community/quests/claimed', ({ me }) =>
    store.questProgress
      .find({ userId: me.id, status: 'claimed' })
      .flatMap(({ questId, quest = store.quests.get(questId), earned }) => (quest ? answer(me, { ...quest, rewardDew: earned }) : []))
      .sort((a, b) => (b.claimedAt ?? '').localeCompare(a.claimedAt ?? '')),
  )

  routes.get('/v1/community/quests/balance', ({ me }) => balance(me))
}
