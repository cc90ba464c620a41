import { useEffect, useEffectEvent, useRef, useState } from 'react'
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
  const changes = useRef(0)

  const readBalance = async () => {
    const answer = await questService.getBalance()
    if (answer) setBalance(answer)
    return answer
  }
  const read = async (): Promise<Quest[]> => {
    const before = changes.current
    const [list, history, answer] = await Promise.all([questService.getQuests(), questService.getClaimedQuests(), readBalance()])
    if (changes.current !== before) return read() // the answers may be older than what was done meanwhile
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

  const change = (update: (now: Quest[]) => Quest[]) => {
    changes.current++
    setQuests(update)
  }
  const replace = (quest: Quest) => {
    change((now) => now.map((one) => (one.id === quest.id ? quest : one)))
    questService.keepQuest(quest)
  }

  /** The step may have been taken before, here or in another window, or its answer was lost: then it hasn't failed. */
  const settle = async <T extends Reply>({ id }: Quest, answer: T, isTaken: (now: Quest) => boolean): Promise<T | { isSettled: true }> => {
    if (!isRefused(answer)) return answer
    const now = (await read()).find((quest) => quest.id === id)
    return now && isTaken(now) ? { isSettled: true } : answer
  }

  return {
    quests,
    claimed,
    balance,
    /** An empty list says something only once it is here. */
    arrival,
    read,
    putFirst: (quest: Quest) => change((now) => [quest, ...now.filter(({ id }) => id !== quest.id)]),
    replace,
    remove: (questId: string) => change((now) => now.filter(({ id }) => id !== questId)),

    async accept(quest: Quest) {
      const answer = await settle(quest, await questService.acceptQuest(quest.id), (now) => stageOf(now) !== 'not_started')
      if (!isRefused(answer) && !('isSettled' in answer)) replace(answer.quest ?? { ...quest, status: 'in_progress' })
      return answer
    },
    async advance(quest: Quest) {
      const answer = await settle(quest, await questService.updateProgress(quest.id), ({ progress }) => progress > quest.progress)
      if (isRefused(answer) || 'isSettled' in answer) return answer
      const progress = Math.min(quest.target, quest.progress + 1)
      replace(answer.quest ?? { ...quest, progress, status: progress === quest.target ? 'completed' : 'in_progress' })
      return answer
    },
    async claim(quest: Quest) {
      const answer = await settle(quest, await questService.claimQuest(quest.id), (now) => stageOf(now) === 'claimed')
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
