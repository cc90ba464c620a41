/*
 * Shows the call's people as small tiles with a switch that folds them away. Whether it starts
 * folded follows from the window height and the chat, until the person presses the switch. While
 * unfolded the root carries data-faces, which the surrounding element in the call view looks for
 * to put strip and activity side by side on short screens. An own screen share gets a tile of its
 * own, and somebody known to be alone without one sees an invitation instead.
 */
import { ChevronDown, ChevronUp, Link, Users } from 'lucide-react'
import { useState } from 'react'
import { Button } from '@/ui/Button'
import { useDeviceMode } from '@/ui/useDeviceMode'
import { ScreenVideo } from '../devices/StreamVideo'
import { useTranslation } from '../texts'
import { CallTile } from '../tiles/CallTile'
import type { CallPerson } from '../tiles/useCallPeople'

const size = 'h-16 w-24 shrink-0 sm:h-20 sm:w-32 md:h-24 md:w-36'
/** With less, as on a phone on its side or above an open chat, the activity needs the room until somebody wants to see the others. */
const leastHeight = 550
/** The name stands below the face. */
const roomForName = 'pb-6 md:pb-5'

/**
 * knowsOthers has to be false while the list of people may be incomplete, or the strip would tell
 * somebody they are alone when they are not.
 */
type CallCameraStripProps = { people: CallPerson[]; knowsOthers: boolean; isChatOpen: boolean; onInvite(): void }

/** The people under a running activity; beside it on a phone held sideways. */
export function CallCameraStrip({ people, knowsOthers, isChatOpen, onInvite }: CallCameraStripProps) {
  const { t } = useTranslation()
  const { isMobile, height } = useDeviceMode()
  // Undefined until the first press. From then on the choice holds through every change of height
  // or chat, as ?? lets a chosen false stand.
  const [choice, setIsCollapsed] = useState<boolean>()
  const share = isChatOpen ? (isMobile ? 0.5 : 0.7) : 1 // the chat has the rest
  // With the chat open on a desktop window 800 high, 800 * 0.7 = 560 is enough and the faces show;
  // at 700 it is 490 and they start folded. On a phone the chat takes half, so 800 leaves 400 and
  // folds them too.
  const isCollapsed = choice ?? height * share < leastHeight
  // The own person is expected first in the list. An empty list gives undefined, hence the
  // optional chaining further down.
  const own = people[0]
  const Chevron = isCollapsed ? ChevronUp : ChevronDown
  const count = people.length
  return (
    <div data-faces={isCollapsed ? undefined : ''} className="flex shrink-0 flex-col px-3 pt-1">
      <button
        type="button"
        aria-expanded={!isCollapsed}
        title={t(isCollapsed ? 'Tampilkan Kamera Peserta' : 'Sembunyikan Kamera Peserta')}
        onClick={() => setIsCollapsed(!isCollapsed)}
        className="mx-auto flex h-6 shrink-0 items-center gap-1.5 rounded-md px-2 text-xs font-medium text-quiet hover:bg-press hover:text-foreground"
      >
        <Chevron aria-hidden className="size-3.5" />
        <Users aria-hidden className="size-3.5" />
        <span>{isCollapsed ? t('Kamera & Peserta ({{count}})', { count }) : t('Sembunyikan ({{count}})', { count })}</span>
      </button>
      {!isCollapsed && (
        <div className="mt-1 flex animate-fade-in gap-2 overflow-auto scrollbar-none short:flex-col short:*:mx-auto sm:[&>:first-child]:ml-auto sm:[&>:last-child]:mr-auto">
          {people.map((person) => (
            <CallTile
              key={person.key}
              person={person}
              faceSize={isMobile ? 24 : 36}
              showsMicrophone
              label={person.isOwn ? t('Anda') : undefined}
              className={`${size} ${roomForName}`}
            />
          ))}
          {own?.screen && (
            <div className={`relative overflow-hidden rounded-xl bg-black ${size}`}>
              <ScreenVideo stream={own.screen} />
              <span className="absolute top-1.5 left-1.5 flex items-center gap-1 rounded-sm bg-black/60 px-1.5 text-3xs font-bold text-white">
                <span aria-hidden className="size-1.5 rounded-full bg-danger motion-safe:animate-pulse" />
                LIVE
              </span>
            </div>
          )}
          {count === 1 && knowsOthers && !own?.screen && (
            <div className="flex min-w-0 items-center gap-3 rounded-xl border border-dashed border-border px-3 short:hidden sm:shrink-0 sm:px-4">
              <p className="min-w-0 flex-1 text-xs font-semibold sm:text-sm">
                {t('Anda sendirian di panggung')}
                <span className="block text-xs font-normal text-quiet max-sm:hidden">
                  {t('Undang rekan tim untuk menikmati aktivitas bersama')}
                </span>
              </p>
              <Button type="button" size="sm" variant="secondary" onClick={onInvite}>
                <Link aria-hidden />
                {t('Undang Teman')}
              </Button>
            </div>
          )}
        </div>
      )}
    </div>
  )
}
