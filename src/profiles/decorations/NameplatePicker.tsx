/*
 * Lets a person try nameplates in a mock member list before applying one. The tiles set the chosen
 * id, which the preview row draws behind the person's avatar and name, between placeholder rows.
 * The choice reaches the parent through onApply; calling onClose on its own passes nothing on.
 */
import { Ban } from 'lucide-react'
import { useState } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { NameplateBackground } from '@/ui/people/NameplateBackground'
import { ChoiceTile } from '../editor/ChoiceTile'
import { PreviewDialogShell } from '../editor/PreviewDialogShell'
import { useTranslation } from '../editor/texts'
import { DecoratedAvatar } from './DecoratedAvatar'
import { NAMEPLATES } from './finery'

type NameplatePickerProps = {
  currentNameplate?: string
  avatarUrl?: string | null
  userName?: string
  /**
   * Worn by the avatar in the preview row; this dialog doesn't change it.
   */
  avatarDecoration?: string
  onApply(nameplateId: string): void
  onClose(): void
}

/** Drawn anew at every opening, so that it begins with the one in use. */
export function NameplatePicker({
  currentNameplate,
  avatarUrl,
  userName = 'User',
  avatarDecoration,
  onApply,
  onClose,
}: NameplatePickerProps) {
  const { t } = useTranslation()
  // A missing or empty id becomes 'none', so the None tile starts as pressed. It is read at mount
  // only: later changes of currentNameplate don't reach an open dialog.
  const [chosen, setChosen] = useState(currentNameplate || 'none')
  const apply = () => {
    // Taking a nameplate off goes the same way: onApply gets 'none', not undefined.
    onApply(chosen)
    onClose()
  }
  // In the preview row, avatar and name come after NameplateBackground and are positioned, so that
  // they paint over it. 'none' also swaps the plate ground for a plain one. In each tile the w-72
  // strip is 18rem wide, so a narrower tile crops its left part instead of squeezing the design.
  return (
    <PreviewDialogShell
      open
      onClose={onClose}
      title={t('Change Nameplate')}
      applyLabel={t('Apply')}
      cancelLabel={t('Cancel')}
      onApply={apply}
      preview={
        <div className="space-y-2">
          <p className="px-1 text-xs font-medium text-quiet">{t('Preview Member List')}</p>
          <SomebodyElse width="w-24" />
          <div
            className={mergeClassNames(
              'relative flex h-12 items-center gap-3 rounded-lg border px-2',
              chosen === 'none' ? 'border-transparent bg-press' : 'border-link/40 bg-plate',
            )}
          >
            <NameplateBackground nameplateId={chosen} />
            <DecoratedAvatar
              avatarUrl={avatarUrl}
              decorationId={avatarDecoration}
              statusDot
              statusColor="#10b981"
              alt=""
              className="size-8 sm:size-8"
            />
            <span className="relative min-w-0 truncate text-sm font-bold">{userName}</span>
          </div>
          <SomebodyElse width="w-20" />
          <SomebodyElse width="w-28" />
        </div>
      }
    >
      <h3 className="text-sm font-semibold">{t('Your Nameplates')}</h3>
      <div className="grid grid-cols-2 gap-2">
        <ChoiceTile isChosen={chosen === 'none'} onClick={() => setChosen('none')} className="h-20 flex-col gap-2">
          <Ban aria-hidden className="size-5" strokeWidth={1.75} />
          {t('None')}
        </ChoiceTile>
        {NAMEPLATES.map(({ id, name }) => (
          <ChoiceTile key={id} isChosen={chosen === id} title={name} onClick={() => setChosen(id)} className="h-20 bg-plate">
            {/* Drawn at the height of a row, from its right end. */}
            <span className="absolute inset-x-0 top-1.5 h-12 overflow-hidden">
              <span className="absolute inset-y-0 right-0 w-72">
                <NameplateBackground nameplateId={id} />
              </span>
            </span>
            <span className="absolute inset-x-0 bottom-0 truncate bg-black/45 px-1.5 py-1 text-center text-2xs/4 font-medium">{name}</span>
          </ChoiceTile>
        ))}
      </div>
    </PreviewDialogShell>
  )
}

/**
 * A faded row with a blank circle and a bar for the name, so that the chosen nameplate is seen
 * among neighbours. It has nothing to read out, hence aria-hidden. The width is a whole class such
 * as 'w-24', because Tailwind must find it in the source.
 */
const SomebodyElse = ({ width }: { width: string }) => (
  <div aria-hidden className="flex h-10 items-center gap-3 px-2 opacity-40">
    <span className="size-8 rounded-full bg-foreground/30" />
    <span className={mergeClassNames('h-2.5 rounded-full bg-foreground/30', width)} />
  </div>
)
