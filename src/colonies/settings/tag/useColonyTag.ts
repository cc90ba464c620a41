import { useState } from 'react'
import type { Colony, ColonyTag } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { useLoad } from '@/core/useLoad'
import { defineDraft, type SettingsDrafts, useDraft } from '@/ui/settings-shell/settingsDrafts'
import { tagFrom } from './tagFields'

const tagDraft = defineDraft<ColonyTag>('colony-tag')

/** The tag being edited. What the service answers replaces the colony's record, never what somebody has typed. */
export function useColonyTag({ id, serverTag }: Colony, drafts: SettingsDrafts) {
  const [kept, setKept] = useState<ColonyTag>()
  useLoad(id, async (isCurrent) => {
    const tag = await coloniesApi.getColonyTag(id)
    if (isCurrent()) setKept(tag)
  })
  const draft = useDraft(drafts, tagDraft, tagFrom(kept, serverTag))
  const settle = (saved: ColonyTag) => {
    setKept(saved)
    draft.settle(saved)
  }
  return { ...draft, settle }
}
