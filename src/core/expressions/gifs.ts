/*
 * Holds the GIF categories and a small built-in set of GIFs, both pointing at drawings under
 * `/gifs`. The short `rows` are expanded into full records once, when the module loads.
 */
import type { KnownText } from '../KnownText'
import type { Gif } from '../records'

/**
 * `id` is what the `category` of a row repeats; `name` is the text to show, so `happy-birthday`
 * reads "happy birthday".
 */
type GifCategory = { id: string; name: KnownText; coverUrl: string }

/** The moving pictures that come with the page. They are drawings, so the small rendition is the same file. */
const picture = (name: string): string => `/gifs/${name}.svg`

/**
 * `trending` has a cover but no row of its own: filtering the built-in GIFs by it gives an empty
 * list.
 */
export const gifCategories: readonly GifCategory[] = [
  { id: 'trending', name: 'Trending GIFs', coverUrl: picture('trending') },
  { id: 'hello', name: 'hello', coverUrl: picture('tovik-waves') },
  { id: 'lol', name: 'lol', coverUrl: picture('cat-laughs') },
  { id: 'love', name: 'love', coverUrl: picture('big-hug') },
  { id: 'happy-birthday', name: 'happy birthday', coverUrl: picture('birthday-cake') },
  { id: 'dance', name: 'dance', coverUrl: picture('dance') },
  { id: 'gaming', name: 'gaming', coverUrl: picture('victory') },
]

/**
 * The position makes the id: the first row is `gif-1`, the ninth `gif-9`. A row put in between
 * renumbers those after it.
 */
const rows: [category: string, title: string, name: string][] = [
  ['hello', 'Tovik waves hello', 'tovik-waves'],
  ['hello', 'A cat says good morning', 'cat-hello'],
  ['lol', 'A cat laughs out loud', 'cat-laughs'],
  ['lol', 'Tovik rolls with laughter', 'tovik-laughs'],
  ['love', 'A big hug', 'big-hug'],
  ['happy-birthday', 'A birthday party', 'birthday-cake'],
  ['gaming', 'Gamer rage', 'gamer-rage'],
  ['gaming', 'Victory celebration', 'victory'],
  ['dance', 'A dance floor', 'dance'],
]

/** Shown when no source of GIFs answers. */
export const fallbackGifs: readonly Gif[] = rows.map(([category, title, name], index) => ({
  id: `gif-${index + 1}`,
  title,
  url: picture(name),
  previewUrl: picture(name),
  category,
}))
