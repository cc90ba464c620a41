/*
 * Lays everything that belongs over the video on top of the player's own box: settings and size
 * buttons, two full-cover notices, and a playlist drawer for the expanded view. What the whole
 * pane shares comes in through `state` and is changed through `watch`, while the drawer and the
 * settings are this component's own open flags. The notices follow `needsUserGesture` and
 * `hasPlayerFailed`, and their buttons lead back to `watch.playback`, to unlock the sound or to
 * load again.
 */
import { ArrowLeft, CircleAlert, ListVideo, Maximize2, Minimize2, Settings, VolumeX } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import type { Channel } from '@/core/records'
import { settings } from '@/core/settings'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import type { WatchTogether } from '../shared/createWatchTogether'
import type { WatchTogetherState } from '../shared/WatchTogetherState'
import { useTranslation } from '../texts'
import { PlayerSettings } from './PlayerSettings'

type WatchTogetherPlayerPanelProps = {
  watch: WatchTogether
  state: WatchTogetherState
  channel: Channel
  /**
   * With the chat open, the normal view gives up its fixed 16:9 shape too and shares the leftover
   * height, as the expanded one does.
   */
  isChatOpen?: boolean
  /**
   * Appears in the drawer's header alone, so it is out of reach here until the video is expanded
   * and the drawer open.
   */
  hostMenu: ReactNode
  /**
   * Mounted only while the drawer is open: whatever state it keeps inside starts afresh at the
   * next opening.
   */
  playlist: ReactNode
}

/**
 * White on a dark, translucent ground stays readable whatever the video shows beneath. It goes
 * with the `custom` button variant.
 */
const onPicture = 'bg-black/65 text-white hover:bg-black/85 hover:text-white'

/** The player keeps its place in the page in every layout: a frame that moves loads anew. */
export function WatchTogetherPlayerPanel({ watch, state, channel, isChatOpen, hostMenu, playlist }: WatchTogetherPlayerPanelProps) {
  const { t } = useTranslation()
  const { isExpandedVideo, needsUserGesture, hasPlayerFailed, ytPlaylist, activeVideoId } = state
  const [isSettingsOpen, setIsSettingsOpen] = useState(false)
  const [isDrawerOpen, setIsDrawerOpen] = useState(false)
  // The drawer exists in the expanded view alone. Asking for both keeps it hidden when
  // `isExpandedVideo` turns false by another way than `toggleExpanded`, which is the one that also
  // resets the flag.
  const isPlaylistOpen = isExpandedVideo && isDrawerOpen
  const toggleExpanded = () => {
    // Without this, a drawer left open while shrinking the video would be open again at the next
    // expansion.
    setIsDrawerOpen(false)
    watch.change({ isExpandedVideo: !isExpandedVideo })
  }
  // Counts from 1 for the drawer's heading: the third entry has index 2 and gives 3. A video that
  // isn't in the list gives -1, so 0, which is raised to 1; with an empty list the heading then
  // reads 1/1, since the count falls back to 1 as well.
  const place = Math.max(1, ytPlaylist.findIndex(({ id }) => id === activeVideoId) + 1)

  // Layouts differ in classes, never in elements, and the box handed to `watch.enter` is rendered
  // unconditionally and without children, as its content is not React's. The order of the siblings
  // is also their stacking: a notice covers the buttons in the corner, and the failure covers the
  // request for a press. Retrying is offered only with an origin set, because
  // `loadPlayerInterface` has nowhere to fetch the script from without one.
  return (
    <div
      className={mergeClassNames(
        'group/player relative overflow-hidden bg-black',
        isExpandedVideo || isChatOpen ? 'min-h-0 flex-1' : 'aspect-video shrink-0',
        !isExpandedVideo && 'w-full beside:row-span-2 beside:aspect-video beside:self-start beside:rounded-xl roomy:row-span-1',
      )}
    >
      <div ref={watch.enter} className="absolute inset-0 [&>*]:size-full" />

      <div className="absolute top-2 right-2 flex gap-1.5 opacity-0 transition-opacity group-hover/player:opacity-100 focus-within:opacity-100 pointer-coarse:opacity-100">
        <IconButton
          icon={Settings}
          label={t(isExpandedVideo ? 'Pengaturan Video' : 'Pengaturan Video (Kecepatan, Teks)')}
          variant="custom"
          className={onPicture}
          onClick={() => setIsSettingsOpen(true)}
        />
        <Button
          type="button"
          variant="custom"
          size="sm"
          title={t(isExpandedVideo ? 'Tampilan Normal' : 'Perbesar Layar')}
          className={onPicture}
          onClick={toggleExpanded}
        >
          {isExpandedVideo ? <Minimize2 aria-hidden /> : <Maximize2 aria-hidden />}
          {isExpandedVideo ? t('Normal') : t('Expand')}
        </Button>
      </div>

      {needsUserGesture && (
        <Overlay icon={<VolumeX aria-hidden className="size-7" />} text={t('Browser membatasi pemutaran otomatis')}>
          <Button type="button" onClick={() => watch.playback.unlock()}>
            {t('Klik untuk Sinkronkan Video')}
          </Button>
        </Overlay>
      )}
      {hasPlayerFailed && (
        <Overlay
          icon={<CircleAlert aria-hidden className="size-7" />}
          text={t(
            settings.videoSite.origin
              ? 'Pemutar video tidak dapat dimuat. Situs videonya sedang terganggu, atau koneksi Anda terputus.'
              : 'Layanan video belum diatur di sini.',
          )}
        >
          {settings.videoSite.origin && (
            <Button type="button" variant="secondary" onClick={() => void watch.playback.load()}>
              {t('Coba lagi')}
            </Button>
          )}
        </Overlay>
      )}

      {isExpandedVideo && !isDrawerOpen && (
        <Button
          type="button"
          variant="custom"
          size="sm"
          title={t('Buka Playlist')}
          className={mergeClassNames('absolute top-1/2 left-2 -translate-y-1/2 rounded-full', onPicture)}
          onClick={() => setIsDrawerOpen(true)}
        >
          <ListVideo aria-hidden />
          Playlist
        </Button>
      )}
      {isPlaylistOpen && (
        <>
          <button
            type="button"
            aria-label={t('Tutup Playlist')}
            className="absolute inset-0 bg-black/50"
            onClick={() => setIsDrawerOpen(false)}
          />
          <section className="@container absolute inset-y-0 left-0 flex w-100 max-w-full flex-col border-r border-border bg-background px-3 pt-2">
            <header className="flex items-center gap-2 pb-2">
              <IconButton icon={ArrowLeft} label={t('Tutup Playlist')} onClick={() => setIsDrawerOpen(false)} />
              <div className="min-w-0 flex-1">
                <h3 className="truncate text-sm/5 font-bold">{`${channel.name} Playlist`.trim()}</h3>
                <p className="text-xs/4 text-quiet tabular-nums">
                  {t('Video {{place}}/{{count}}', { place, count: ytPlaylist.length || 1 })}
                </p>
              </div>
              {hostMenu}
            </header>
            {playlist}
          </section>
        </>
      )}
      {isSettingsOpen && <PlayerSettings watch={watch} onClose={() => setIsSettingsOpen(false)} />}
    </div>
  )
}

/**
 * Covers the whole video and, as an alert, is announced by screen readers when it appears.
 * `children` is the way out, and may be nothing when the person can't do anything about it.
 */
function Overlay({ icon, text, children }: { icon: ReactNode; text: string; children: ReactNode }) {
  return (
    <div role="alert" className="absolute inset-0 flex flex-col items-center justify-center gap-3 bg-black/75 p-4 text-center text-white">
      {icon}
      <p className="text-sm/5 font-medium">{text}</p>
      {children}
    </div>
  )
}
