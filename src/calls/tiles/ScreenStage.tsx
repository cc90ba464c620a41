/*
 * Lays out a shared screen together with a strip of small tiles for the people in the call. The
 * screen takes the room that the strip leaves.
 */
import type { ComponentProps } from 'react'
import { CallTile } from './CallTile'
import { SharedScreen } from './SharedScreen'
import type { CallPerson } from './useCallPeople'

/**
 * Takes whatever SharedScreen takes and passes it on untouched, so a new prop there is asked for
 * here as well.
 */
type ScreenStageProps = ComponentProps<typeof SharedScreen> & { people: CallPerson[] }

/** The people stand below the screen; where that would leave it little height, beside it. */
export function ScreenStage({ people, ...shared }: ScreenStageProps) {
  // The outer element is the container that the inner one measures, since an element can't query
  // itself. Auto margins on the first and last tile centre a short strip, yet let a long one
  // scroll to its start.
  return (
    <div className="@container-size min-h-0 flex-1">
      <div className="flex size-full flex-col gap-3 px-3 py-1 [@container(height<20rem)]:flex-row">
        <SharedScreen {...shared} />
        <div className="flex h-24 shrink-0 gap-3 overflow-auto scrollbar-none sm:h-28 [@container(height<20rem)]:h-full [@container(height<20rem)]:flex-col [&>:first-child]:ml-auto [&>:last-child]:mr-auto">
          {people.map((person) => (
            <CallTile key={person.key} person={person} faceSize={44} showsMicrophone className="h-24 w-32 shrink-0 pb-6 sm:h-28 sm:w-40" />
          ))}
        </div>
      </div>
    </div>
  )
}
