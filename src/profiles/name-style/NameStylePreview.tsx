/*
 * Draws one name in a given style on two samples: large on a small card with banner and avatar,
 * and small in a mock message. The style arrives as a prop and is turned into CSS by
 * displayNameTextStyle at every render, so the samples follow the caller's choice at once. Nothing
 * is kept or stored here. The isLight flag swaps the colours of the frame and of the card's
 * border, not the name's style.
 */
import { mergeClassNames } from '@/ui/mergeClassNames'
import { type DisplayNameStyle, displayNameTextStyle } from '@/ui/people/name-style/displayNameStyle'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { BannerGround } from '../card/BannerGround'
import { useTranslation } from '../editor/texts'

/**
 * The caller holds the style and the colours; this component only reads them.
 */
type NameStylePreviewProps = {
  currentUserName: string
  username: string
  avatarUrl?: string | null
  /**
   * Left out, it becomes #3b37af. The default covers undefined alone, so an empty string is passed
   * on as it is.
   */
  bannerColor?: string
  bannerUrl?: string | null
  style: DisplayNameStyle
  isLight: boolean
}

/** A styled name on a small card and in a message. */
export function NameStylePreview({
  currentUserName: name,
  username,
  avatarUrl,
  bannerColor = '#3b37af',
  bannerUrl,
  style,
  isLight,
}: NameStylePreviewProps) {
  const { t } = useTranslation()
  // One element used twice, beside the time and alone as the last message line, so both spots look
  // the same. truncate cuts off what overflows; the padding with an equal negative margin widens
  // that box without moving the text, which leaves room for a glow or outline at the sides.
  const inLine = (
    <span className="-mx-1 truncate px-1 font-semibold">
      <span style={displayNameTextStyle(style, name, true)}>{name}</span>
    </span>
  )
  // The light branch also sets --foreground, --ink-least and --ink-most. Custom properties are
  // inherited, so they reach whatever is drawn inside the frame and nothing outside it.
  return (
    <div
      className={mergeClassNames(
        'space-y-4 rounded-xl border p-3',
        isLight
          ? 'border-zinc-300 bg-zinc-100 text-zinc-900 [--foreground:var(--color-zinc-900)] [--ink-least:0] [--ink-most:0.48]'
          : 'border-border bg-background in-data-[ground=light]:border-transparent in-data-[ground=light]:bg-plate in-data-[ground=light]:text-white',
      )}
    >
      <div className={mergeClassNames('overflow-hidden rounded-lg border', isLight ? 'border-zinc-300' : 'border-line')}>
        <div className="relative h-10 md:h-18">
          <BannerGround color={bannerColor} url={bannerUrl} className="h-full mask-none" />
          <span className="absolute inset-0 bg-linear-to-t from-black/45 to-transparent" />
        </div>
        <div className="flex items-end gap-2.5 px-3 pb-3">
          <UserAvatar name={name} imageUrl={avatarUrl} size={56} className="-mt-6" />
          <div className="min-w-0 pt-1.5">
            <p className="-mx-2 truncate px-2 text-base font-bold">
              <span style={displayNameTextStyle(style, name)}>{name}</span>
            </p>
            <p className="truncate font-mono text-2xs opacity-70">{`@${username}`}</p>
          </div>
        </div>
      </div>
      <div className="flex gap-2.5 text-sm">
        <UserAvatar name={name} imageUrl={avatarUrl} size={32} />
        <div className="min-w-0">
          <p className="flex items-baseline gap-1.5">
            {inLine}
            <span className="text-2xs opacity-60">10:49</span>
          </p>
          <p>{t('does anyone read this?')}</p>
          <p className="mt-1 flex">{inLine}</p>
        </div>
      </div>
    </div>
  )
}
