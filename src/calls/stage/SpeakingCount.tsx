/*
 * Writes the line with the number of voices heard now and the size of the audience. The first
 * number follows the voice values of the people directly, the second comes from splitting the same
 * people by the stage state.
 */
import { useSyncExternalStore } from 'react'
import type { CallSession } from '../session/createCallSession'
import { useTranslation } from '../texts'
import { type CallPerson, useCallPeople } from '../tiles/useCallPeople'
import { stagePeople } from './stagePeople'
import type { StageState } from './useStage'

/** How many speak at this moment, and how many listen. */
export function SpeakingCount({ session, stage }: { session: CallSession; stage: StageState }) {
  const { t } = useTranslation()
  const people = useCallPeople(session)
  const count = useSpeaking(people) // the audience is heard, too
  const { audience } = stagePeople(people, stage)
  return (
    <p className="truncate text-xs text-quiet max-sm:hidden">
      <span className={count > 0 ? 'text-ok-text' : undefined}>
        {count > 0 && <span aria-hidden className="mr-1.5 inline-block size-1.5 rounded-full bg-ok align-middle" />}
        <span>{t('{{count}} sedang bicara', { count })}</span>
      </span>
      {' · '}
      <span>{t('{{count}} in audience', { count: audience.length })}</span>
    </p>
  )
}

function useSpeaking(people: CallPerson[]): number {
  // Made anew with each render, so React subscribes again and people who have come or gone are
  // taken into account.
  const watch = (onChange: () => void) => {
    const stops = people.map(({ voice }) => voice.watch(onChange))
    return () => {
      for (const stop of stops) stop()
    }
  }
  // The snapshot is a number, which React can compare: voices true, false, true give 2. A filtered
  // array would be new at each read and render without end.
  return useSyncExternalStore(watch, () => people.filter(({ voice }) => voice.read()).length)
}
