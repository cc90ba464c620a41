/*
 * Keeps the quests, the claimed ones and the balance in step with the service and offers the steps
 * that change them. A load runs anew when the user, a return to the page, a change in another
 * window or a refetch alters its key. Each local change first marks a load under way as outdated,
 * so that an older list can't overwrite it. A step goes to the service first; its answer, or a
 * lookup after a refusal, decides what is shown and stored.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import type { Quest } from '@/core/records'
import { isRefused, type Reply } from '@/core/services/answers'
import { useLoad } from '@/core/useLoad'
import { useReturns } from '@/core/useReturns'
import { announce, listen } from '@/core/windowEvents'
import type { Arrival } from '@/ui/lists/useArrival'
import { stageOf } from './questFilters'
import { type DewBalance, questService } from './questService'

/** Counts how often another window has changed the quests. */
function useChangesElsewhere(): number {
  const [count, setCount] = useState(0)
  useEffect(() => {
    // Browsers send this event only to the other windows of the same origin, so a window's own
    // writes don't make it load again.
    const onStorage = ({ key }: StorageEvent) => {
      if (key === 'quorvane_community_quests') setCount((earlier) => earlier + 1)
    }
    window.addEventListener('storage', onStorage)
    return () => window.removeEventListener('storage', onStorage)
  }, [])
  return count
}

/** The quests as the service has them, and the steps that lead on. */
export function useQuests(userId: string | undefined) {
  const [quests, setQuests] = useState<Quest[]>([])
  const [claimed, setClaimed] = useState<Quest[]>([])
  const [balance, setBalance] = useState<DewBalance | null>(null)
  const [arrival, setArrival] = useState<Arrival>('underway')
  const [rounds, setRounds] = useState(0)
  const refetch = () => setRounds((count) => count + 1)

  const onChange = useLoad(`${userId} ${useReturns()} ${useChangesElsewhere()} ${rounds}`, async (isCurrent) => {
    const answers = await Promise.all([questService.getQuests(), questService.getClaimedQuests(), questService.getBalance()])
    // A newer load or a local change has overtaken this one, so its answers are dropped.
    if (!isCurrent()) return
    const [list, history, dew] = answers
    setQuests(list)
    setClaimed(history)
    // Without an answer the last known balance stays.
    if (dew) setBalance(dew)
    // The load fails only when the balance is missing and the list is empty. A stored list is
    // enough to count as here.
    setArrival(dew || list.length > 0 ? 'here' : 'failed')
  })
  const onBalance = useEffectEvent((changed: DewBalance | undefined) => {
    // Without an amount only the service knows the balance, so everything is loaded again.
    if (!changed) return refetch()
    onChange()
    setBalance(changed)
  })
  useEffect(() => listen('quorvane_balance_changed', (changed) => onBalance(changed)), [])

  const change = (update: (now: Quest[]) => Quest[]) => {
    onChange()
    setQuests(update)
  }
  // Swaps the quest in state and in storage, and the write to storage tells other windows. A quest
  // that isn't in the list is not added.
  const replace = (quest: Quest) => {
    change((now) => now.map((one) => (one.id === quest.id ? quest : one)))
    questService.keepQuest(quest)
  }

  /** The step may have been taken before, here or in another window, or its answer was lost: then it hasn't failed. */
  const settle = async <T extends Reply>({ id }: Quest, answer: T, isTaken: (now: Quest) => boolean): Promise<T | { isSettled: true }> => {
    if (!isRefused(answer)) return answer
    // A refusal is checked against the current list. If the service doesn't answer, this is the
    // stored one.
    const now = (await questService.getQuests()).find((quest) => quest.id === id)
    if (!now || !isTaken(now)) return answer
    replace(now)
    refetch()
    return { isSettled: true }
  }

  return {
    quests,
    claimed,
    balance,
    /** An empty list says something only once it is here. */
    arrival,
    refetch,
    putFirst: (quest: Quest) => change((now) => [quest, ...now.filter(({ id }) => id !== quest.id)]),
    replace,
    remove: (questId: string) => change((now) => now.filter(({ id }) => id !== questId)),

    async accept(quest: Quest) {
      // Any later stage proves that the quest was accepted, even when it is completed or claimed
      // by now.
      const answer = await settle(quest, await questService.acceptQuest(quest.id), (now) => stageOf(now) !== 'not_started')
      if (!isRefused(answer) && !('isSettled' in answer)) replace(answer.quest ?? { ...quest, status: 'in_progress' })
      return answer
    },
    async advance(quest: Quest) {
      // More progress than the caller had seen means that a step was counted: 2 against a shown 1
      // settles it.
      const answer = await settle(quest, await questService.updateProgress(quest.id), ({ progress }) => progress > quest.progress)
      if (isRefused(answer) || 'isSettled' in answer) return answer
      // Used when the answer brings no quest. With target 2, progress 1 becomes 2 and completed;
      // with target 5 it becomes 2 and stays in progress.
      const progress = Math.min(quest.target, quest.progress + 1)
      replace(answer.quest ?? { ...quest, progress, status: progress === quest.target ? 'completed' : 'in_progress' })
      return answer
    },
    async claim(quest: Quest) {
      const answer = await settle(quest, await questService.claimQuest(quest.id), (now) => stageOf(now) === 'claimed')
      if (isRefused(answer) || 'isSettled' in answer) return answer
      // This hook listens too: it takes the new balance, or reloads when the answer has none.
      announce('quorvane_balance_changed', answer.newBalance)
      const done: Quest = { ...quest, status: 'claimed', progress: quest.target, claimedAt: new Date().toISOString() }
      const history = await questService.getClaimedQuests()
      // The history may not contain the claim yet, so it is put first, but never twice.
      setClaimed(history.some(({ id }) => id === quest.id) ? history : [done, ...history])
      replace(done)
      return answer
    },
  }
}

export type Quests = ReturnType<typeof useQuests>
