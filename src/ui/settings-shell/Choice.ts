import type { ReactNode } from 'react'

/** One of several, of which exactly one holds. */
export type Choice<V extends string> = {
  value: V
  title: string
  hint?: string
  /** What it will look like. */
  preview?: ReactNode
  disabled?: boolean
}

export type ChoiceProps<V extends string> = {
  /** Names the group for whoever can't see what stands above it. */
  label: string
  options: readonly Choice<V>[]
  value: V
  onChange(value: V): void
  className?: string
}
