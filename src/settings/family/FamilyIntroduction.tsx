/*
 * Explains to a guardian what a connection offers, before any is made. The wording stands in two
 * constant tables, promises for the cards and parts for the sections below, and the component maps
 * over them and translates each text as it renders. It keeps no state; its one action is onStart,
 * with which FamilyCenterPage switches to the family tab.
 */
import { Eye, EyeOff, type LucideIcon, MessageSquareLock, QrCode, SlidersHorizontal, Users } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import { Button } from '@/ui/Button'
import { useTranslation } from './texts'

/**
 * The texts are keys for t, not finished wording. Because the tables are annotated with these
 * types, their strings are checked against KnownText instead of widening to string, so a changed
 * key must also change in texts.
 */
type Point = { title: KnownText; text: KnownText; icon: LucideIcon }
/**
 * A point is a pair of heading and hint, in that order; both have the same type, so the compiler
 * can't notice a swap. Without text, the section goes straight from its heading to its points.
 */
type Part = { title: KnownText; text?: KnownText; icon: LucideIcon; points: [KnownText, KnownText][] }

/**
 * The title is also the React key of the card, so no two cards may share one. The wide layout has
 * three columns, so a fourth card would begin a second row.
 */
const promises: Point[] = [
  {
    icon: MessageSquareLock,
    title: 'Messages stay private',
    text: 'You can see who your teen is talking to, while still respecting their privacy.',
  },
  {
    icon: Users,
    title: 'Transparent sharing',
    text: "You and your teen see the exact same information, so you're on the same page.",
  },
  {
    icon: QrCode,
    title: 'Easily connect',
    text: 'Setup is as simple as using your phone to scan the QR code your teen shows you.',
  },
]

/**
 * Order here is order on the page. Titles serve as keys among the sections, and point headings as
 * keys within their section, so each must be unique in its own list. The last part has no text and
 * shows just its heading and one point.
 */
const parts: Part[] = [
  {
    icon: Eye,
    title: 'What connected guardians can see',
    text: 'We want to keep you informed about your teen’s activity so that you can talk about it. Your teen sees the same information. We allow you to see:',
    points: [
      ['New friends', 'New friends that your teen added or accepted'],
      ['Colony yang diikuti', 'Colony yang baru dibuat atau diikuti anak Anda, tempat ia menulis pesan atau ikut panggilan'],
      ['Users messaged or called', 'This includes direct messages and group chats'],
      ['Total time spent in voice or video', 'Menit panggilan di pesan langsung, grup, dan colony'],
      ['Reports shared by your teen', "If they choose to share a report they filed, you'll be notified via email"],
    ],
  },
  {
    icon: SlidersHorizontal,
    title: 'What guardians can manage',
    text: 'Guardians can set up safeguards to give their teens the best experience on Quorvane while being safe.',
    points: [
      ['Screen Time Limits', "Give your teen a break by choosing the hours and days when Quorvane won't be accessible."],
      ['Teen Account Settings', "You can manage certain settings for your teen's account that they can't edit on their own."],
    ],
  },
  {
    icon: EyeOff,
    title: 'What guardians will not see',
    points: [['What your teen writes or says', "You will not see the contents of your teens' messages or calls."]],
  },
]

export function FamilyIntroduction({ onStart }: { onStart(): void }) {
  const { t } = useTranslation()
  return (
    <div className="@container">
      <h3 className="text-lg font-bold">{t('Stay informed about how your teen is using Quorvane.')}</h3>
      <p className="mt-1 max-w-prose text-sm text-pretty text-quiet">
        {t(
          'We built Family Center to provide you with more context on how your teen uses Quorvane so you can work together on building positive online behaviors.',
        )}
      </p>
      <Button className="mt-4" onClick={onStart}>
        {t('Get Started')}
      </Button>

      <ul className="mt-6 grid gap-3 @xl:grid-cols-3">
        {promises.map(({ title, text, icon: Icon }) => (
          <li key={title} className="rounded-xl border border-line p-4">
            <Icon aria-hidden className="size-5 text-link" strokeWidth={1.75} />
            <p className="mt-2 text-sm font-semibold">{t(title)}</p>
            <p className="mt-0.5 text-xs/4.5 text-pretty text-quiet">{t(text)}</p>
          </li>
        ))}
      </ul>

      {parts.map(({ title, text, icon: Icon, points }) => (
        <section key={title} className="mt-6 border-t border-line pt-6">
          <h3 className="flex items-center gap-2 text-sm font-semibold">
            <Icon aria-hidden className="size-4 shrink-0 text-quiet" strokeWidth={1.75} />
            {t(title)}
          </h3>
          {text && <p className="mt-1 max-w-prose text-xs/4.5 text-pretty text-quiet">{t(text)}</p>}
          <ul>
            {points.map(([point, hint]) => (
              <li key={point} className="py-2 pl-6">
                <p className="text-sm">{t(point)}</p>
                <p className="mt-0.5 max-w-prose text-xs/4.5 text-pretty text-quiet">{t(hint)}</p>
              </li>
            ))}
          </ul>
        </section>
      ))}
    </div>
  )
}
