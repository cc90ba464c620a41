import type { ReactNode } from 'react'
import { mergeClassNames } from '../mergeClassNames'
import { KeptOnly } from './KeptOnly'

export type HintProps = {
  hint?: ReactNode
  /** Nothing acts on it yet: it is only stored, and says so. Loudly where it promises protection, since somebody may rely on it. */
  isKept?: boolean | 'loudly'
}

type SettingHintProps = HintProps & { as?: 'p' | 'span'; className?: string }

/** What stands under the name of a setting, a group or a section. */
export const SettingHint = ({ hint, isKept, as: Element = 'p', className }: SettingHintProps) =>
  (hint || isKept) && (
    <Element className={mergeClassNames('mt-0.5 block max-w-prose text-xs/4.5 text-pretty text-quiet', className)}>
      {isKept ? (
        <>
          {hint} <KeptOnly isQuiet={isKept !== 'loudly'} />
        </>
      ) : (
        hint
      )}
    </Element>
  )
