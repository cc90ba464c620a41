import { mergeClassNames } from './mergeClassNames'

type FormProblemProps = {
  text?: string | null
  /** Without the box around it, where there is little room: on a card, under a single field. */
  isPlain?: boolean
  className?: string
}

/** Below the fields of a long form nobody would see it, beside buttons that stay in view. */
const bringIntoView = (problem: Element | null) => problem?.scrollIntoView({ block: 'nearest' })

/** Why something that was asked for did not happen. */
export function FormProblem({ text, isPlain = false, className }: FormProblemProps) {
  if (!text) return null
  const look = isPlain ? 'text-xs' : 'mt-3 scroll-my-4 rounded-lg bg-danger-tint px-3 py-2 text-sm'
  return (
    <p ref={isPlain ? undefined : bringIntoView} role="alert" className={mergeClassNames('text-danger-text', look, className)}>
      {text}
    </p>
  )
}
