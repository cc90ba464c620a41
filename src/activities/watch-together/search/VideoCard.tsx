/*
 * Shows one video as a picture with its title, channel, views and age, and offers two presses. The
 * large button and the plus are siblings, with the plus laid over the picture, because a button
 * can't stand inside another; so a press on the plus doesn't also play the video. A video that is
 * queued or playing gets a check mark and loses the plus, but can still be pressed to play.
 */
import { Check, Plus } from 'lucide-react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { translateIfKnown } from '@/ui/translation/translate'
import { useTranslation } from '../texts'
import type { WatchTogetherVideo } from '../WatchTogetherVideo'
import { VideoPicture } from './VideoPicture'

type VideoCardProps = {
  video: WatchTogetherVideo
  isQueuedOrPlaying: boolean
  onSelectVideo(video: WatchTogetherVideo): void
  onAddToQueue(video: WatchTogetherVideo): void
}

/**
 * Matches the whole text only: "9 tahun lalu" gives "9", while "Live" doesn't match and is shown
 * as it stands.
 */
const inYears = /^(\d+) tahun lalu$/

/** A press plays the video for everybody; the plus only puts it into the queue. */
export function VideoCard({ video, isQueuedOrPlaying, onSelectVideo, onAddToQueue }: VideoCardProps) {
  const { t } = useTranslation()
  const { title, channel, duration, views, uploadedAt } = video
  const years = uploadedAt.match(inYears)?.[1]
  // The digits and dots in front: "8.6B views" gives "8.6".
  const count = views?.match(/^[\d.]+/)?.[0] ?? ''
  // Puts a placeholder where the number stood, so "8.6B views" is looked up as "{{count}}B views"
  // and one translation serves all numbers with that letter. Missing views stay out of the line
  // below, together with their dot.
  const watched = views && translateIfKnown(views.replace(count, '{{count}}'), t, { count })
  const age = years ? t('{{count}} tahun lalu', { count: years }) : uploadedAt
  return (
    <article className="group relative">
      <button type="button" className="block w-full cursor-pointer rounded-lg text-left" onClick={() => onSelectVideo(video)}>
        <span className="relative block aspect-video overflow-hidden rounded-lg bg-field">
          <VideoPicture video={video} />
          {isQueuedOrPlaying && (
            <span className="absolute inset-0 grid place-items-center bg-black/50">
              <span className="grid size-9 place-items-center rounded-full bg-[#23a55a] text-white">
                <Check aria-label={t('Sudah di antrean')} className="size-5" />
              </span>
            </span>
          )}
          {duration && (
            <span className="absolute right-1.5 bottom-1.5 rounded-sm bg-black/75 px-1 text-2xs font-semibold text-white tabular-nums">
              {duration}
            </span>
          )}
        </span>
        <span className="mt-2 line-clamp-2 text-sm/5 font-semibold group-hover:text-link">{title}</span>
        <span className="mt-0.5 block truncate text-xs/4.5 text-quiet">{channel}</span>
        <span className="block truncate text-xs/4.5 text-quiet">{[watched, age].filter(Boolean).join(' • ')}</span>
      </button>
      {!isQueuedOrPlaying && (
        <button
          type="button"
          title={t('Add to queue')}
          aria-label={t('Add to queue')}
          className={mergeClassNames(
            'absolute top-1.5 right-1.5 grid size-8 cursor-pointer place-items-center rounded-full bg-black/65 text-white transition-opacity hover:bg-black/85 pointer-coarse:size-10',
            'opacity-0 group-hover:opacity-100 focus-visible:opacity-100 pointer-coarse:opacity-100',
          )}
          onClick={() => onAddToQueue(video)}
        >
          <Plus aria-hidden className="size-4.5" />
        </button>
      )}
    </article>
  )
}
