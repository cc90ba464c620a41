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
  const [balance, setBalance] = useState<DewBalance>({ dew: 0 })
  const [arrival, setArrival] = useState<Arrival>('underway')

  const readBalance = async () => {
    const answer = await questService.getBalance()
    if (answer) setBalance(answer)
    return answer
  }
  const read = async (): Promise<Quest[]> => {
    const [list, history, answer] = await Promise.all([questService.getQuests(), questService.getClaimedQuests(), readBalance()])
    setQuests(list)
    setClaimed(history)
    setArrival(answer || list.length > 0 ? 'here' : 'failed')
    return list
  }
  useLoad(`${userId} ${useReturns()} ${useChangesElsewhere()}`, async () => void (await read()))
  const onBalanceAsked = useEffectEvent(readBalance)
  useEffect(
    () =>
      listen('quorvane_balance_changed', (changed) => {
        if (changed) setBalance(changed)
        else void onBalanceAsked()
      }),
    [],
  )

  const replace = (quest: Quest) => {
    setQuests((now) => now.map((one) => (one.id === quest.id ? quest : one)))
    questService.keepQuest(quest)
  }

  /** The answer to an earlier press may have been lost: then the quest is where this step should have led. */
  const settle = async <T extends Reply>(
    questId: string,
    answer: T,
    aims: ReturnType<typeof stageOf>[],
  ): Promise<T | { isSettled: true }> => {
    if (!isRefused(answer)) return answer
    const quest = (await read()).find(({ id }) => id === questId)
    return quest && aims.includes(stageOf(quest)) ? { isSettled: true } : answer
  }

  return {
    quests,
    claimed,
    balance,
    /** An empty list says something only once it is here. */
    arrival,
    read,
    putFirst: (quest: Quest) => setQuests((now) => [quest, ...now.filter(({ id }) => id !== quest.id)]),
    replace,
    remove: (questId: string) => setQuests((now) => now.filter(({ id }) => id !== questId)),

    async accept(quest: Quest) {
      const answer = await settle(quest.id, await questService.acceptQuest(quest.id), ['in_progress', 'completed', 'claimed'])
      if (!isRefused(answer) && !('isSettled' in answer)) replace(answer.quest ?? { ...quest, status: 'in_progress' })
      return answer
    },
    async advance(quest: Quest) {
      const answer = await settle(quest.id, await questService.updateProgress(quest.id), ['completed', 'claimed'])
      if (isRefused(answer) || 'isSettled' in answer) return answer
      const progress = Math.min(quest.target, quest.progress + 1)
      replace(answer.quest ?? { ...quest, progress, status: progress === quest.target ? 'completed' : 'in_progress' })
      return answer
    },
    async claim(quest: Quest) {
      const answer = await settle(quest.id, await questService.claimQuest(quest.id), ['claimed'])
      if (isRefused(answer) || 'isSettled' in answer) return answer
      announce('quorvane_balance_changed', answer.newBalance ?? { ...balance, dew: balance.dew + quest.rewardDew })
      const done: Quest = { ...quest, status: 'claimed', progress: quest.target, claimedAt: new Date().toISOString() }
      const history = await questService.getClaimedQuests()
      setClaimed(history.some(({ id }) => id === quest.id) ? history : [done, ...history])
      replace(done)
      return answer
    },
  }
}

export type Quests = ReturnType<typeof useQuests>
