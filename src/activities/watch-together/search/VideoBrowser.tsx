/*
 * Lays out the search field above a grid of video cards, for a pane of its own or beside a running
 * video. It holds no state: the field's text, the submitted words and the search result come from
 * the parent, and every press goes back there through callbacks. With isAlone the host menu joins
 * the field and wide panes get four columns. While a search runs, the cards of the former result
 * stay on show beside the loading note.
 */
import { LoaderCircle } from 'lucide-react'
import type { FormEvent, ReactNode } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../texts'
import type { WatchTogetherVideo } from '../WatchTogetherVideo'
import type { useVideoSearch } from './useVideoSearch'
import { VideoCard } from './VideoCard'
import { VideoSearchForm } from './VideoSearchForm'

type VideoBrowserProps = {
  /**
   * The finished result of the hook, which the parent runs; rendering this component starts no
   * search.
   */
  search: ReturnType<typeof useVideoSearch>
  text: string
  setText(text: string): void
  /**
   * What was last searched for, apart from what is being typed: only this reaches the heading.
   */
  submitted: string
  /**
   * Asked for each card on every render, so it should be quick and change nothing.
   */
  isQueuedOrPlaying(video: WatchTogetherVideo): boolean
  onSubmit(event: FormEvent): void
  onPasteUrl(text: string): void
  onSelectVideo(video: WatchTogetherVideo): void
  onAddToQueue(video: WatchTogetherVideo): void
  /** No video plays yet: finding one has the whole pane. */
  isAlone: boolean
  hostMenu: ReactNode
}

export function VideoBrowser({ search, text, setText, submitted, isAlone, hostMenu, ...props }: VideoBrowserProps) {
  const { t } = useTranslation()
  const { ytVideos, ytIsSearching, ytSearchError } = search
  // When a search has failed, the list holds the fallback videos. The query then counts as empty,
  // so the heading names popular videos instead of calling them results for the words.
  const query = ytSearchError ? '' : submitted
  return (
    <div className={mergeClassNames('flex min-h-0 flex-1 flex-col', isAlone && 'mx-auto w-full max-w-6xl')}>
      <div
        className={mergeClassNames(
          'flex shrink-0 items-center gap-3 px-4 max-md:px-3',
          isAlone ? 'flex-wrap pt-4' : 'pt-3 beside:pl-0 roomy:pt-0',
        )}
      >
        <VideoSearchForm
          query={text}
          setQuery={setText}
          onSubmit={props.onSubmit}
          onPasteUrl={props.onPasteUrl}
          placeholder={isAlone ? t('Ketik kata kunci atau tempel URL YouTube...') : undefined}
          className="min-w-60 flex-1"
        />
        {isAlone && hostMenu}
      </div>
      <div className={mergeClassNames('min-h-0 flex-1 overflow-y-auto px-4 pb-4 max-md:px-3', !isAlone && 'beside:pl-0')}>
        <h3 className="flex h-11 items-center gap-2 text-sm/5 font-semibold">
          <span className="truncate">{query ? t('Hasil Pencarian: "{{query}}"', { query }) : t('Video Populer')}</span>
          {ytIsSearching && (
            <span role="status" className="flex shrink-0 items-center gap-1.5 text-xs font-normal text-quiet">
              <LoaderCircle aria-hidden className="size-3.5 animate-spin" />
              {t('Memuat video YouTube...')}
            </span>
          )}
        </h3>
        {ytSearchError && <p className="pb-3 text-sm/5 text-quiet">{t(ytSearchError)}</p>}
        <div className={mergeClassNames('grid grid-cols-2 gap-x-3 gap-y-5', isAlone && '@3xl:grid-cols-4')}>
          {ytVideos.map((video) => (
            <VideoCard
              key={video.id}
              video={video}
              isQueuedOrPlaying={props.isQueuedOrPlaying(video)}
              onSelectVideo={props.onSelectVideo}
              onAddToQueue={props.onAddToQueue}
            />
          ))}
        </div>
      </div>
    </div>
  )
}
