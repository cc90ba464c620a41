/*
 * Shows a browser of videos until one is active, then the player with playlist and search around
 * it. `watch` holds the state that is shared with the others; `actions` and `others` are built
 * upon it, and the component draws what `useLiveValue` reads from it. Events of the channel come
 * in through `others.hear`, and `send` goes the other way, handed to `watch` by `meet`. The
 * address and the arrow keys follow the active video.
 */
import { type FormEvent, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react'
import { useSearch } from 'wouter'
import { changeQuery, query } from '@/core/address'
import { useLiveValue } from '@/core/liveValue'
import { isTyping } from '@/ui/isTyping'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@/ui/Tabs'
import type { ActivityPaneProps } from '../ActivityPaneProps'
import { useActivityEvents } from '../useActivityEvents'
import { useActivityNotice } from '../useActivityNotice'
import { WatchTogetherPlayerPanel } from './player/WatchTogetherPlayerPanel'
import { WatchTogetherPlaylist } from './playlist/WatchTogetherPlaylist'
import { useVideoSearch } from './search/useVideoSearch'
import { VideoBrowser } from './search/VideoBrowser'
import { extractVideoId, linkedVideoId } from './search/videoAddress'
import { createWatchTogether } from './shared/createWatchTogether'
import { hearWatchers } from './shared/hearWatchers'
import { WatchTogetherHostMenu } from './shared/WatchTogetherHostMenu'
import { mayEdit } from './shared/WatchTogetherState'
import { watchActions } from './shared/watchActions'
import { useTranslation } from './texts'

/**
 * `videoId` counts only where `v` is missing altogether: an empty `v` is still taken, because `??`
 * passes over null and undefined alone.
 */
const videoInAddress = () => linkedVideoId(query().get('v') ?? query().get('videoId') ?? '') ?? null
const jumps: Record<string, number> = { ArrowLeft: -5, ArrowRight: 5 }

/** One video for everybody in the channel, with a playlist that belongs to all. */
export function WatchTogetherActivity({ channel, currentUser, currentUserName, participants, isChatOpen }: ActivityPaneProps) {
  const { t } = useTranslation()
  const { notice, tell } = useActivityNotice()
  const me = { id: currentUser?.id ?? 'me', name: currentUserName, avatar: currentUser?.imageUrl ?? currentUser?.avatar ?? null }
  // Built on the first render alone, with the channel, person and address of that moment. What
  // changes later reaches it through `meet`.
  const [watch] = useState(() => createWatchTogether(channel.id, me, videoInAddress()))
  const [actions] = useState(() => watchActions(watch))
  const [others] = useState(() => hearWatchers(watch))
  const state = useLiveValue(watch.state)
  const send = useActivityEvents(channel.id, others.hear, others.ask)
  // Has no dependency list on purpose: after every render `watch` gets the current people,
  // functions and language. As a layout effect it runs before the ordinary effects, so `begin`,
  // `greet` and the first `ask` find all of this in place.
  useLayoutEffect(() => watch.meet({ me, participants, send, tell, t }))
  useEffect(watch.begin, [])
  const peopleCount = participants.length
  // Depends on the number and not on the array, so a new list of the same length greets nobody
  // again. With nobody in the list, as outside of a call, it does nothing.
  useEffect(() => {
    if (peopleCount > 0) others.greet()
  }, [peopleCount, others])

  const { activeVideoId, ytPlaylist, isExpandedVideo } = state
  useVideoInAddress(activeVideoId)
  useArrowKeys(activeVideoId !== null, actions.handleJumpRelative)

  const [text, setText] = useState('')
  // `count` rises with each search, so that sending the same words again still changes what
  // `useVideoSearch` is given. Clearing leaves it as it is.
  const [{ submitted, count }, setSearch] = useState({ submitted: '', count: 0 })
  const search = useVideoSearch(submitted, 'semua', count)
  const [mobileTab, setMobileTab] = useState<'browse' | 'playlist'>('browse')

  const clear = () => {
    setText('')
    setSearch({ submitted: '', count })
  }
  // The field is emptied only if the address was accepted; otherwise the text stays, to be
  // corrected.
  const onPasteUrl = (pasted: string) => {
    if (actions.onPasteUrl(pasted, search.ytVideos)) clear()
  }
  // Blank text ends the search, text in which a video id is found is treated like a pasted
  // address, and everything else is searched for. Without `preventDefault` the browser would
  // submit the form and load the page anew.
  const handleSearchSubmit = (event: FormEvent) => {
    event.preventDefault()
    const typed = text.trim()
    if (typed === '') clear()
    else if (extractVideoId(typed)) onPasteUrl(typed)
    else setSearch({ submitted: typed, count: count + 1 })
  }

  const hostMenu = <WatchTogetherHostMenu state={state} me={me} participants={participants} actions={actions} />
  const browser = (
    <VideoBrowser
      search={search}
      text={text}
      setText={setText}
      submitted={submitted}
      isQueuedOrPlaying={({ id }) => id === activeVideoId || ytPlaylist.some((entry) => entry.id === id)}
      onSubmit={handleSearchSubmit}
      onPasteUrl={onPasteUrl}
      onSelectVideo={watch.playVideoForAll}
      onAddToQueue={actions.onAddToQueue}
      isAlone={!activeVideoId}
      hostMenu={hostMenu}
    />
  )
  // Hooks have to stand above this return: React expects the same ones in the same order on every
  // render, with or without a video.
  if (!activeVideoId) {
    return (
      <div className="@container relative flex min-h-0 flex-1 flex-col">
        {browser}
        {notice}
      </div>
    )
  }

  const playlist = (
    <WatchTogetherPlaylist
      state={state}
      me={me}
      participants={participants}
      ytVideos={search.ytVideos}
      canEdit={mayEdit(state, me.id)}
      actions={actions}
    />
  )
  const underPlayer = isChatOpen ? 'hidden beside:flex' : 'flex' // on an upright phone the chat stands there
  // Both panels stay mounted through `forceMount`, so classes decide what is seen: the chosen tab
  // follows `underPlayer`, the other is hidden, and `roomy:flex` shows the two side by side where
  // there is space.
  const shownFor = (tab: typeof mobileTab) =>
    mergeClassNames('mt-0 min-h-0 flex-1 flex-col roomy:flex', tab === mobileTab ? underPlayer : 'hidden')
  return (
    <div className="@container-size relative flex min-h-0 flex-1 flex-col overflow-hidden">
      {/* Wide and high: the playlist below the player, the search beside them. Without the room they share one place, below or beside it. */}
      <Tabs
        value={mobileTab}
        onValueChange={(tab) => setMobileTab(tab === 'playlist' ? tab : 'browse')}
        className={mergeClassNames(
          'min-h-0 flex-1',
          !isExpandedVideo &&
            'beside:grid beside:grid-cols-[min(100%-20rem,(100cqh-1rem)*16/9)_minmax(0,1fr)] beside:grid-rows-[auto_minmax(0,1fr)] beside:gap-x-5 beside:pt-4 beside:pl-4 roomy:grid-cols-[minmax(0,59fr)_minmax(0,41fr)]',
        )}
      >
        <WatchTogetherPlayerPanel
          watch={watch}
          state={state}
          channel={channel}
          isChatOpen={isChatOpen}
          hostMenu={hostMenu}
          playlist={playlist}
        />
        {!isExpandedVideo && (
          <>
            <TabsList
              variant="outline"
              className={mergeClassNames('w-full shrink-0 border-b border-line px-3 beside:pl-0 roomy:hidden', underPlayer)}
            >
              <TabsTrigger variant="outline" value="browse">
                {t('Pilih Video')}
              </TabsTrigger>
              <TabsTrigger variant="outline" value="playlist">
                {t('Playlist ({{count}})', { count: ytPlaylist.length || 1 })}
              </TabsTrigger>
            </TabsList>
            <TabsContent value="browse" forceMount className={mergeClassNames(shownFor('browse'), 'roomy:row-span-2')}>
              {browser}
            </TabsContent>
            <TabsContent
              value="playlist"
              forceMount
              className={mergeClassNames(shownFor('playlist'), '@container px-3 beside:pr-4 beside:pl-0 roomy:pr-0')}
            >
              <header className="flex items-center justify-end gap-2 py-2">
                <h3 className="hidden text-sm/5 font-bold roomy:block">{t('Daftar Putar')}</h3>
                <span className="hidden min-w-0 flex-1 truncate text-xs text-quiet roomy:block">
                  {t('{{count}} video dalam antrean', { count: ytPlaylist.length })}
                </span>
                {hostMenu}
              </header>
              {playlist}
            </TabsContent>
          </>
        )}
      </Tabs>
      {notice}
    </div>
  )
}

/** The address names the video, so that a link into the activity brings it along. */
function useVideoInAddress(activeVideoId: string | null): void {
  // Its value is not used. It makes the effect run again when the query changes, which puts `v`
  // back after a navigation has dropped it.
  const search = useSearch()
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever goes elsewhere leaves the parameter behind
  useEffect(() => {
    if (activeVideoId) changeQuery({ v: activeVideoId })
  }, [activeVideoId, search])
  // Removes both spellings, since `videoInAddress` accepts either and would take up a leftover at
  // the next mount.
  useEffect(() => () => changeQuery({ v: null, videoId: null }), [])
}

function useArrowKeys(isActive: boolean, jump: (seconds: number) => void): void {
  // An effect event sees the `jump` of the latest render, so the listener below need not be
  // attached again whenever that function changes.
  const onKey = useEffectEvent((event: KeyboardEvent) => {
    const seconds = jumps[event.key]
    // Keys without an entry in `jumps` give undefined and end here, as do presses that another
    // element has handled and those made while typing.
    if (!seconds || event.defaultPrevented || isTyping(event.target)) return
    event.preventDefault()
    jump(seconds)
  })
  useEffect(() => {
    // Without a video no listener is attached, and the arrow keys keep their usual effect.
    if (!isActive) return
    const listener = (event: KeyboardEvent) => onKey(event)
    window.addEventListener('keydown', listener)
    return () => window.removeEventListener('keydown', listener)
  }, [isActive])
}
