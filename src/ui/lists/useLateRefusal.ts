import { useEffect, useSyncExternalStore } from 'react'
import { listChangeShelf } from '@/core/outbox/listChangeShelf'
import type { ListChange } from '@/core/records'
import { refused } from '@/core/services/answers'
import { forgetRefusedChanges } from '@/core/services/listChanges'
import { watchOwnLists } from '@/core/services/ownLists'
import { refusalText } from '../forms/refusalText'
import { useTranslation } from '../texts'

/** Why a change that had waited for the service was put back in the end. Whoever leaves the page has read it. */
export function useLateRefusal(list: ListChange['list']): string {
  const { t } = useTranslation()
  const unsent = useSyncExternalStore(watchOwnLists, listChangeShelf.read)
  useEffect(() => () => forgetRefusedChanges(list), [list])
  const late = unsent.find((change) => change.list === list && change.delivery === 'refused')
  if (!late) return ''
  const { title, name = title } = late.fields as { title?: string; name?: string }
  return [name, refusalText(refused(late.refusal), t)].filter(Boolean).join(': ')
}
