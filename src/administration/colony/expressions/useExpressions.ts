import { useState } from 'react'
import { useOwnRights } from '@/core/ownRights'
import { isRefused, type Refused } from '@/core/services/answers'
import { refusalText } from '@/ui/forms/refusalText'
import { useRequest } from '@/ui/forms/useRequest'
import { useServiceList } from '@/ui/lists/useServiceList'
import { useTranslation } from '../texts'

type Source<T> = {
  load(colonyId: string): Promise<T[] | null>
  add(colonyId: string, record: Partial<T>): Promise<T | Refused>
  remove(colonyId: string, id: string): Promise<object | Refused>
}

/** One kind of a colony's expressions, of which there is room for `limit`. */
export function useExpressions<T extends { id: string; name: string }>(colonyId: string, limit: number, source: Source<T>) {
  const { t } = useTranslation()
  const may = useOwnRights()
  const { list, setList, arrival, refetch } = useServiceList(colonyId, () => source.load(colonyId))
  const [underWay, setUnderWay] = useState(0)
  const [problems, setProblems] = useState<string[]>([])
  const adding = useRequest({ sideBySide: true })
  const removing = useRequest({ sideBySide: true })
  const free = Math.max(0, limit - list.length - underWay)

  return {
    list,
    arrival,
    refetch,
    free,
    isAdding: underWay > 0,
    /** Why some of the last ones were not added, and why the last one was not deleted. */
    problem: [...problems, removing.problem].filter(Boolean).join(' '),
    mayAdd: may('addExpressions'),
    mayRemove: may('deleteExpressions'),

    /** Makes a record of each entry and adds it, as long as there is room; `full` says that there is none. */
    async addAll<E>(entries: E[], toRecord: (entry: E) => Partial<T> | Promise<Partial<T> | Refused>, full: string): Promise<void> {
      const taken = entries.slice(0, free)
      setProblems(taken.length < entries.length ? [full] : [])
      setUnderWay((count) => count + taken.length)
      const request = async (entry: E) => {
        const record = await toRecord(entry)
        const answer = isRefused(record) ? record : await source.add(colonyId, record)
        if (isRefused(answer)) setProblems((latest) => [...new Set([...latest, refusalText(answer, t)])])
        return answer
      }
      const addOne = async (entry: E) => {
        const added = await adding.ask(() => request(entry))
        setUnderWay((count) => count - 1)
        if (added) setList((latest) => [...latest.filter(({ id }) => id !== added.id), added])
      }
      await Promise.all(taken.map(addOne))
    },

    async remove({ id, name }: T): Promise<void> {
      if (!(await removing.ask(() => source.remove(colonyId, id), t('{{name}} gagal dihapus.', { name })))) return
      setList((latest) => latest.filter((one) => one.id !== id))
    },
  }
}
