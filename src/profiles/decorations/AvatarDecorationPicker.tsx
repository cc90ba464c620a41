/*
 * Lets a person try avatar decorations on their own picture before applying one. The tiles set the
 * chosen id, the preview draws it at five sizes, and the parent hears of it when it is applied.
 * Calling onClose on its own passes no choice on.
 */
import { Ban } from 'lucide-react'
import { useState } from 'react'
import { ChoiceTile } from '../editor/ChoiceTile'
import { PreviewDialogShell } from '../editor/PreviewDialogShell'
import { useTranslation } from '../editor/texts'
import { DecoratedAvatar } from './DecoratedAvatar'
import { AVATAR_DECORATIONS } from './finery'

type AvatarDecorationPickerProps = {
  currentDecoration?: string
  avatarUrl?: string | null
  onApply(decorationId: string): void
  onClose(): void
}

/** Drawn anew at every opening, so that it begins with what is worn. */
export function AvatarDecorationPicker({ currentDecoration, avatarUrl, onApply, onClose }: AvatarDecorationPickerProps) {
  const { t } = useTranslation()
  // A missing or empty id becomes 'none', so the None tile starts as pressed. The initial value is
  // read at mount only; a later change of currentDecoration doesn't move the choice.
  const [chosen, setChosen] = useState(currentDecoration || 'none')
  // Shared by the preview avatars, so they change together. The empty alt keeps screen readers
  // from reading out the same face five times.
  const face = { avatarUrl, decorationId: chosen, alt: '' }
  const apply = () => {
    // 'none' is passed like any other id, which is how a decoration is taken off.
    onApply(chosen)
    onClose()
  }
  // In the preview, the lg and md avatars repeat their size with sm:, since those two carry an sm:
  // size of their own that would otherwise still hold. xs has none, so size-5 is enough there.
  return (
    <PreviewDialogShell
      open
      onClose={onClose}
      title={t('Change Avatar Decoration')}
      applyLabel={t('Apply')}
      cancelLabel={t('Cancel')}
      onApply={apply}
      preview={
        <div className="flex items-center justify-center gap-3">
          <div className="grid size-42.5 place-items-center rounded-xl bg-press">
            <DecoratedAvatar size="xl" {...face} />
          </div>
          <div className="flex h-42.5 flex-col items-center justify-between">
            <DecoratedAvatar size="lg" {...face} className="size-11 sm:size-11" />
            <DecoratedAvatar size="md" {...face} className="size-9 sm:size-9" />
            <DecoratedAvatar size="xs" {...face} />
            <DecoratedAvatar size="xs" {...face} className="size-5" />
          </div>
        </div>
      }
    >
      <h3 className="text-sm font-semibold">{t('Your Decorations')}</h3>
      <div className="grid grid-cols-3 gap-2 sm:grid-cols-4">
        <ChoiceTile isChosen={chosen === 'none'} onClick={() => setChosen('none')} className="h-22 flex-col gap-2">
          <Ban aria-hidden className="size-5" strokeWidth={1.75} />
          {t('None')}
        </ChoiceTile>
        {AVATAR_DECORATIONS.map(({ id, name }) => (
          <ChoiceTile
            key={id}
            isChosen={chosen === id}
            title={name}
            onClick={() => setChosen(id)}
            className="h-22 flex-col justify-start gap-1 px-1 pt-1.5"
          >
            <span className="grid size-10 place-items-center">
              <DecoratedAvatar avatarUrl={avatarUrl} decorationId={id} alt="" />
            </span>
            <span className="grid flex-1 place-items-center pb-1 text-center text-2xs/3.5 font-normal text-balance">{name}</span>
          </ChoiceTile>
        ))}
      </div>
    </PreviewDialogShell>
  )
}
