import { useEffect, useEffectEvent, useState } from 'react'
import { useUnsaved } from '../useUnsaved'
import { DiscardDialog } from './DiscardDialog'
import { type SettingsDrafts, useHasDrafts } from './settingsDrafts'

/**
 * Every way out of a settings dialog: `leave` closes it and goes on to what is named. While the drafts hold anything,
 * `question` asks first, and so does the browser before the page goes.
 */
export function useWayOut(drafts: SettingsDrafts, isOpen: boolean, onClose: () => void) {
  const hasDrafts = useHasDrafts(drafts)
  useUnsaved(isOpen && hasDrafts)
  const [asked, setAsked] = useState<{ goOn?(): void } | null>(null)
  const go = (goOn?: () => void) => {
    setAsked(null)
    onClose()
    goOn?.()
  }
  const goAsAsked = useEffectEvent(() => go(asked?.goOn))
  useEffect(() => {
    if (asked && !hasDrafts) goAsAsked() // it was being saved, and now it is
  }, [asked, hasDrafts])

  return {
    leave: (goOn?: () => void) => (hasDrafts ? setAsked({ goOn }) : go(goOn)),
    question: <DiscardDialog open={isOpen && asked !== null} onClose={() => setAsked(null)} onDiscard={() => go(asked?.goOn)} />,
  }
}
