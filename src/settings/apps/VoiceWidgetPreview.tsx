/*
 * Draws a sample of the call widget above the three selects that shape it. Both halves read the
 * same `values` handed in by the caller, so a choice made in a row shows in the sample once
 * `change` has led to new values; no setting is kept in state here. The sample people, the avatar
 * size and whether names appear are worked out anew at each render, and PreviewPerson turns them
 * into one row per person. The pin inside the sample is a working switch and goes through the same
 * `change` as the rows.
 */
import { HeadphoneOff, Mic, Pin, Volume2 } from 'lucide-react'
import { useWhereabouts } from '@/core/whereabouts'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { SelectRow } from '@/ui/settings-shell/SelectRow'
import { SettingHint } from '@/ui/settings-shell/SettingHint'
import type { SettingsOf } from '@/ui/settings-shell/useSettingsGroup'
import { Tag } from '@/ui/Tag'
import { useTranslation } from './texts'

/**
 * The flags are either true or left out, so a plain person needs no more than a name.
 */
type Person = { name: string; imageUrl?: string | null; isSpeaking?: true; isDeafened?: true }

/**
 * Stays in the list under either choice for Display Users, so the marks of a speaker can be seen
 * in both.
 */
const speaker: Person = { name: 'Rani', isSpeaking: true }
/**
 * Neither of them speaks, which is why both drop out when the list isn't set to 'Always'. Sekar
 * brings the deafened icon into the sample.
 */
const listeners: Person[] = [{ name: 'Bima' }, { name: 'Sekar', isDeafened: true }]

type VoiceWidgetPreviewProps = { overlay: SettingsOf<'overlay'> }

/** The choices for the list of a call's people, below what they make of it. */
export function VoiceWidgetPreview({ overlay: { values, change, problemOf } }: VoiceWidgetPreviewProps) {
  const { t } = useTranslation()
  const { currentUser } = useWhereabouts()
  // With `||` an empty name falls through to the username, and an empty username to 'User', so the
  // row and its key have some text even while nobody is signed in.
  const own: Person = { name: currentUser?.name || currentUser?.username || 'User', imageUrl: currentUser?.imageUrl }
  // 'Always' gives four rows: the person's own, Rani, Bima and Sekar. The other choice leaves two,
  // the own row and Rani.
  const people = [own, speaker, ...(values.displayUsers === 'Always' ? listeners : [])]
  const isPinned = values.isVoiceWidgetPinned
  // Shared by Display Names and Display Users. The `value` is what `change` passes on and what the
  // comparisons here look for, so it stays untranslated; only the label follows the language.
  const always = { value: 'Always', label: t('Always') }
  const speaking = { value: 'Only While Speaking', label: t('Only While Speaking') }

  return (
    <section id="overlay-voice-widget" className="mt-6 border-t border-line pt-6">
      {/* Stays in view while its own section scrolls. */}
      <div className="sticky -top-5 z-1 bg-background pt-1 pb-3">
        <h3 className="flex items-center gap-2 text-lg font-bold">
          {t('Voice Widget')} <Tag>{t('Live Preview')}</Tag>
        </h3>
        <SettingHint isKept className="text-sm" />
        <div className="mt-3 grid place-items-center rounded-xl bg-muted p-4">
          <div className="w-56 rounded-xl border border-border bg-card p-2">
            <ul className="space-y-1">
              {people.map((person) => (
                <PreviewPerson
                  key={person.name}
                  person={person}
                  size={values.avatarSize === 'Large' ? 32 : 24}
                  hasName={values.displayNames !== 'Never'}
                />
              ))}
            </ul>
            <div className="mt-2 flex items-center gap-1.5 border-t border-line pt-1.5 pl-1 text-xs text-quiet">
              <Volume2 aria-hidden className="size-3.5" />
              <span className="flex-1">{t('Voice Channel')}</span>
              <IconButton
                icon={Pin}
                size="icon-xs"
                label={t(isPinned ? 'Pinned' : 'Unpinned')}
                aria-pressed={isPinned}
                className={mergeClassNames(isPinned && 'text-link')}
                onClick={() => change({ isVoiceWidgetPinned: !isPinned })}
              />
            </div>
          </div>
        </div>
      </div>
      <SelectRow
        label={t('Avatar Size')}
        options={[
          { value: 'Large', label: t('Large') },
          { value: 'Small', label: t('Small') },
        ]}
        value={values.avatarSize}
        onChange={(avatarSize) => change({ avatarSize })}
        problem={problemOf('avatarSize')}
      />
      <SelectRow
        label={t('Display Names')}
        options={[always, speaking, { value: 'Never', label: t('Never') }]}
        value={values.displayNames}
        onChange={(displayNames) => change({ displayNames })}
        problem={problemOf('displayNames')}
      />
      <SelectRow
        label={t('Display Users')}
        options={[always, speaking]}
        value={values.displayUsers}
        onChange={(displayUsers) => change({ displayUsers })}
        problem={problemOf('displayUsers')}
      />
    </section>
  )
}

type PreviewPersonProps = { person: Person; size: number; hasName: boolean }

/**
 * Without a name the middle span is still drawn, empty: its `flex-1` takes up the free width and
 * keeps the icons at the right edge. `min-w-0` lets a long name be cut short instead of pushing
 * them out of the narrow card.
 */
function PreviewPerson({ person: { name, imageUrl, isSpeaking, isDeafened }, size, hasName }: PreviewPersonProps) {
  return (
    <li className="flex items-center gap-2 px-1 py-0.5 text-sm">
      <span className={mergeClassNames('rounded-full', isSpeaking && 'ring-2 ring-ok')}>
        <UserAvatar name={name} imageUrl={imageUrl} size={size} />
      </span>
      <span className={mergeClassNames('min-w-0 flex-1 truncate', isSpeaking && 'text-ok-text')}>{hasName && name}</span>
      {isSpeaking && <Mic aria-hidden className="size-3.5 text-ok-text" />}
      {isDeafened && <HeadphoneOff aria-hidden className="size-3.5 text-danger-text" />}
    </li>
  )
}
