/*
 * Shows the edited tag in a made-up chat, so that its look can be judged before it is saved. The
 * tag comes straight from the draft, and the one sample line marked isTagged carries it as a chip
 * on a tinted row. The other lines stay without a tag for comparison.
 */
import type { KnownText } from '@/core/KnownText'
import type { ColonyTag } from '@/core/records'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../texts'
import { TagGlyph } from './TagGlyph'

/** Sample members, as many as it takes to see the tag among other names. */
const lines: { face: string; name: string; time: string; text: KnownText; isTagged?: true }[] = [
  { face: '🐼', name: 'Panda', time: '14:20', text: 'hai semuanya!' },
  { face: '🦊', name: 'Rubah', time: '14:21', text: 'ada yang baru hari ini?' },
  { face: '🐯', name: 'Harimau', time: '14:22', text: 'lihat, tag colony baru kita!', isTagged: true },
  { face: '🐨', name: 'Koala', time: '14:22', text: 'keren, aku mau juga' },
]

export function TagPreview({ tag }: { tag: ColonyTag }) {
  const { t } = useTranslation()
  // The names serve as keys, so a further sample line needs a name of its own. On wide screens the
  // preview sticks to the top while the form beside it scrolls.
  return (
    <aside className="w-full max-w-md shrink-0 rounded-xl border border-line bg-card py-3 lg:sticky lg:top-0 lg:w-80">
      <h3 className="px-4 text-xs font-semibold text-quiet">{t('Pratinjau Obrolan Live')}</h3>
      <ul className="mt-2">
        {lines.map(({ face, name, time, text, isTagged }) => (
          <li key={name} className={mergeClassNames('flex gap-3 px-4 py-2', isTagged && 'bg-tint')}>
            <span aria-hidden className="grid size-9 shrink-0 place-items-center rounded-full bg-press text-lg">
              {face}
            </span>
            <div className="min-w-0">
              <p className="flex items-center gap-1.5 text-sm">
                <span className="font-semibold">{name}</span>
                {isTagged && <TagChip tag={tag} />}
                <span className="text-xs text-quiet tabular-nums">{time}</span>
              </p>
              <p className="text-sm text-soft">{t(text)}</p>
            </div>
          </li>
        ))}
      </ul>
    </aside>
  )
}

/** The letters lean towards the text's colour, so that a yellow tag can be read on white. */
function TagChip({ tag: { name, badge, color } }: { tag: ColonyTag }) {
  // An empty name shows as TAG, so the chip does not shrink to a bare glyph while somebody is
  // typing. The letters take 60% of the tag's colour and the remaining 40% from the foreground;
  // the glyph keeps the pure colour.
  return (
    <span className="inline-flex h-4.5 items-center gap-1 rounded-sm bg-press px-1.25 text-3xs font-bold tracking-wide">
      <TagGlyph badge={badge} color={color} className="size-3" />
      <span style={{ color: `color-mix(in oklab, ${color} 60%, var(--foreground))` }}>{(name || 'TAG').toUpperCase()}</span>
    </span>
  )
}
