/*
 * Renders a short sample conversation in which the accessibility choices passed as props take
 * effect. The card handles contrast, saturation, text size and spacing, while `SampleMessage`
 * handles layout, avatar and role colours for each of the two messages. Nothing is stored from
 * here, so the page can also pass values that are merely being tried.
 */
import { useEffect, useRef } from 'react'
import type { AllUserSettings } from '@/core/services/defaultUserSettings'
import { settings } from '@/core/settings'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { writeFullColors } from '@/ui/theme/colorThemes'
import { showDate } from '@/ui/translation/dates'
import { useTranslation } from './texts'

type AccessibilityChatPreviewProps = Pick<
  AllUserSettings['accessibility'],
  | 'enableHighContrast'
  | 'saturationLevel'
  | 'chatFontSize'
  | 'chatMessageDisplay'
  | 'spaceMessageGroups'
  | 'showUserAvatars'
  | 'roleColorsDisplay'
  | 'alwaysUnderlineLinks'
>

/**
 * The names are translated where they are shown; untranslated they serve as React keys.
 */
const presences = [
  { name: 'Online', sign: '🟢' },
  { name: 'Idle', sign: '🌙' },
  { name: 'Do Not Disturb', sign: '⛔' },
] as const

/** Shows at once what the choices of the page make of a conversation. */
export function AccessibilityChatPreview(props: AccessibilityChatPreviewProps) {
  // Sizes are turned into CSS below. A font size of 20 becomes 20 / 16 = 1.25rem and so still
  // scales with the root font size; `spaceMessageGroups` is a plain number, which React writes as
  // pixels. A saturation of 60 gives `saturate(60%)`, while 100 sets no filter at all.
  const { enableHighContrast, saturationLevel, chatFontSize, spaceMessageGroups, alwaysUnderlineLinks } = props
  const { t } = useTranslation()
  // Needed because the colours are written to the element itself, outside of React's props.
  const card = useRef<HTMLDivElement>(null)
  // The page around it is as pale as was last saved; the filter below counts from the full colours.
  useEffect(() => {
    // Without a dependency list the effect runs after each render, so the colours are written
    // again whenever new values arrive.
    if (card.current) writeFullColors(card.current)
  })
  // Sticks to the top while the page scrolls, with negative margins that cancel its own side
  // padding so that its background reaches further out than its content. The spacing sits below
  // the first message only, as the gap between the two. The link shows its full address, a
  // relative one being resolved against the current origin, but a click on it leads nowhere; the
  // sample button is kept out of the tab order.
  return (
    <div className="sticky -top-3.5 z-10 -mx-3.5 -mt-3.5 mb-6 border-b border-line bg-background px-3.5 py-3 sm:-top-4 sm:-mx-4 sm:-mt-4 sm:px-4 md:-top-5 md:-mx-5 md:-mt-5 md:px-5 lg:-mx-6 lg:px-6">
      <div className="max-w-3xl">
        <p className="flex justify-between text-xs text-quiet tabular-nums">
          <span className="font-semibold">{t('Preview')}</span>
          <span>{`${chatFontSize}px · ${saturationLevel}%`}</span>
        </p>
        <div
          ref={card}
          data-testid="accessibility-preview"
          className={mergeClassNames(
            'mt-2 flex max-h-[min(11rem,25dvh)] items-start gap-4 overflow-hidden rounded-xl border bg-card p-3 text-foreground',
            enableHighContrast ? 'border-2 border-foreground' : 'border-border',
          )}
          style={{ fontSize: `${chatFontSize / 16}rem`, filter: saturationLevel < 100 ? `saturate(${saturationLevel}%)` : undefined }}
        >
          <div className="min-w-0 flex-1 leading-snug">
            <div style={{ marginBottom: spaceMessageGroups }}>
              <SampleMessage {...props}>
                <p>{t('what happened to all the beans')}</p>
                <p className="mt-1 flex gap-1 text-xs font-semibold">
                  <span className="rounded-full border border-primary bg-tint px-2 py-0.5">🪕 3</span>
                  <span className="rounded-full border border-transparent bg-muted px-2 py-0.5">📦 1</span>
                </p>
              </SampleMessage>
            </div>
            <SampleMessage {...props}>
              <p className="truncate">
                {t("here's a link")}{' '}
                <a
                  href={settings.docsPage}
                  onClick={(event) => event.preventDefault()}
                  className={mergeClassNames('text-link underline-offset-3', alwaysUnderlineLinks ? 'underline' : 'no-underline!')}
                >
                  {new URL(settings.docsPage, window.location.origin).href}
                </a>
              </p>
            </SampleMessage>
          </div>
          <div className="hidden shrink-0 flex-col items-end gap-3 sm:flex">
            <p className="flex gap-1.5 text-xs">
              {presences.map(({ name, sign }) => (
                <span key={name} title={t(name)}>
                  {sign}
                </span>
              ))}
            </p>
            <Button size="sm" tabIndex={-1}>
              {t('Example Button')}
            </Button>
          </div>
        </div>
      </div>
    </div>
  )
}

/**
 * The children are the body of the message, so both samples share one header and differ only in
 * what they say.
 */
type SampleMessageProps = Pick<AccessibilityChatPreviewProps, 'chatMessageDisplay' | 'showUserAvatars' | 'roleColorsDisplay'> & {
  children: React.ReactNode
}

/**
 * Draws one message under the user's own name. A `roleColorsDisplay` of 'dot' puts a coloured dot
 * before the name and 'names' colours the name itself; any other value does neither. The time is a
 * fixed one, so the sample doesn't change as the clock runs.
 */
function SampleMessage({ chatMessageDisplay, showUserAvatars, roleColorsDisplay, children }: SampleMessageProps) {
  const { t } = useTranslation()
  const { currentUser } = useWhereabouts()
  // `||` also skips an empty name, which `??` would let through. 'User' remains for someone signed
  // out or with neither name.
  const name = currentUser?.name || currentUser?.username || 'User'
  // Compact puts name and text on one line and drops the avatar even when avatars are switched on.
  // Any other value gives the roomier layout.
  const isCompact = chatMessageDisplay === 'compact'
  return (
    <div className={mergeClassNames('flex', isCompact ? 'items-baseline gap-2' : 'gap-3')}>
      {!isCompact && showUserAvatars && <UserAvatar name={name} imageUrl={currentUser?.imageUrl} size={36} />}
      <div className={mergeClassNames('min-w-0', isCompact && 'flex items-baseline gap-2')}>
        <p className="flex shrink-0 items-center gap-1.5 text-sm">
          {roleColorsDisplay === 'dot' && <span className="size-2 rounded-full bg-primary" />}
          <span className={mergeClassNames('truncate font-bold', roleColorsDisplay === 'names' && 'text-primary')}>{name}</span>
          <span className="text-xs text-quiet tabular-nums">{showDate('2026-03-05T13:33:00', 'HH:mm', t)}</span>
        </p>
        <div className="min-w-0 text-soft">{children}</div>
      </div>
    </div>
  )
}
