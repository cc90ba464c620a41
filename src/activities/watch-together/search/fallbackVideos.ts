/*
 * Holds a fixed list of videos for each category, to show before or instead of an answer from a
 * service. Short rows are turned into full videos once, when the module loads, and the category
 * lists share those objects, so they must not be changed in place. The mixed list repeats entries
 * of other categories; whoever joins all the lists has to drop the doubles by id.
 */
import type { WatchTogetherVideo } from '../WatchTogetherVideo'
import { videoThumbnailUrl } from './videoAddress'
import type { VideoCategory } from './videoCategories'

/**
 * All six are plain strings, so the compiler doesn't notice a title and a channel that have
 * changed places.
 */
type Row = [id: string, title: string, channel: string, duration: string, views: string, uploadedAt: string]

/**
 * Adds the word to the number: "8.6B" becomes "8.6B views", the form that VideoCard takes apart
 * again. A row therefore gives only the number and its letter.
 */
const videos = (...rows: Row[]): WatchTogetherVideo[] =>
  rows.map(([id, title, channel, duration, views, uploadedAt]) => ({
    id,
    title,
    channel,
    thumbnail: videoThumbnailUrl(id),
    duration,
    views: `${views} views`,
    uploadedAt,
  }))

const music = videos(
  ['kJQP7kiw5Fk', 'Luis Fonsi - Despacito ft. Daddy Yankee', 'Luis Fonsi', '4:42', '8.6B', '9 tahun lalu'],
  ['JGwWNGJdvx8', 'Ed Sheeran - Shape of You (Official Music Video)', 'Ed Sheeran', '4:24', '6.4B', '9 tahun lalu'],
  ['RgKAFK5djSk', 'Wiz Khalifa - See You Again ft. Charlie Puth', 'Wiz Khalifa', '3:58', '6.7B', '11 tahun lalu'],
  ['OPf0YbXqDm0', 'Mark Ronson - Uptown Funk ft. Bruno Mars', 'Mark Ronson', '4:31', '5.5B', '12 tahun lalu'],
  ['fJ9rUzIMcZQ', 'Queen – Bohemian Rhapsody (Official Video)', 'Queen Official', '6:00', '1.9B', '18 tahun lalu'],
  ['hTWKbfoikeg', 'Nirvana - Smells Like Teen Spirit', 'Nirvana', '4:39', '2.0B', '17 tahun lalu'],
  ['YQHsXMglC9A', 'Adele - Hello (Official Music Video)', 'Adele', '6:07', '3.2B', '11 tahun lalu'],
  ['kXYiU_JCYtU', 'Linkin Park - Numb (Official Music Video)', 'Linkin Park', '3:07', '2.4B', '19 tahun lalu'],
)
/**
 * The order matters: the first two also stand in the mixed list.
 */
const gaming = videos(
  ['QdBZY2fkU-0', 'Grand Theft Auto VI Trailer 1', 'Rockstar Games', '1:31', '260M', '3 tahun lalu'],
  ['MmB9b5njVbA', 'Official Minecraft Trailer', 'Minecraft', '2:14', '180M', '15 tahun lalu'],
  ['QkkoHAzjnUs', 'Grand Theft Auto V Trailer', 'Rockstar Games', '1:25', '100M', '15 tahun lalu'],
)
const tech = videos(
  ['DHjqpvDnNGE', 'JavaScript in 100 Seconds', 'Fireship', '2:36', '3.1M', '4 tahun lalu'],
  ['Tn6-PIqc4UM', 'React in 100 Seconds', 'Fireship', '2:08', '1.9M', '6 tahun lalu'],
  ['hwP7WQkmECE', 'Git Explained in 100 Seconds', 'Fireship', '1:57', '1.5M', '6 tahun lalu'],
)
const entertainment = videos(
  ['9bZkp7q19f0', 'PSY - GANGNAM STYLE(강남스타일) M/V', 'officialpsy', '4:13', '5.6B', '14 tahun lalu'],
  ['dQw4w9WgXcQ', 'Rick Astley - Never Gonna Give You Up (Official Video)', 'Rick Astley', '3:33', '1.7B', '17 tahun lalu'],
)
/**
 * Streams have no length or age, so both places hold a word, which VideoCard shows as it is. Only
 * the first one goes into the mixed list.
 */
const lofi = videos(
  ['jfKfPfyJRdk', 'lofi hip hop radio 📚 beats to relax/study to', 'Lofi Girl', 'LIVE', '668M', 'Live'],
  ['4xDzrJKXOOY', 'synthwave radio 🌌 beats to chill/game to', 'Lofi Girl', 'LIVE', '78M', 'Live'],
)

/** What there is to watch while no search service answers. */
export const fallbackVideos: Record<VideoCategory['id'], readonly WatchTogetherVideo[]> = {
  semua: [...music, ...gaming.slice(0, 2), ...entertainment, ...lofi.slice(0, 1)],
  music,
  gaming,
  tech,
  entertainment,
  lofi,
}
