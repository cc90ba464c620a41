import { useEffect, useEffectEvent } from 'react'
import { useActivity } from './useActivity'
import { KeptBoards } from './whiteboard/KeptBoards'

/** What the first screen can do without. `asked`: the app that is meant to run, which may be known to the service alone. */
export function ActivityUpkeep({ asked }: { asked: string }) {
  const { withApp } = useActivity()
  const onAsked = useEffectEvent(() => withApp(asked, () => {}))
  // biome-ignore lint/correctness/useExhaustiveDependencies: each one is looked for once
  useEffect(() => onAsked(), [asked])
  return <KeptBoards />
}
