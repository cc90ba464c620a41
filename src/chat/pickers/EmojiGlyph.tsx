import { isPictureAddress } from '@/ui/people/isPictureAddress'

/** An emoji: a picture of the colony, or a character. */
export function EmojiGlyph({ url, name }: { url: string; name: string }) {
  return isPictureAddress(url) ? <img src={url} alt={name} loading="lazy" className="size-6 object-contain" /> : <span>{url}</span>
}
