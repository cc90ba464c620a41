import { Dialog as Primitive } from 'radix-ui'
import { createContext, type ReactNode, useContext, useLayoutEffect, useReducer, useState } from 'react'

type Part = 'title' | 'description'
type Change = { part: Part; by: 1 | -1 }
type Given = Record<Part, number>

const NamesContext = createContext<(change: Change) => void>(() => {})

const count = (given: Given, { part, by }: Change): Given => ({ ...given, [part]: given[part] + by })

/** Told by every title and description, so that a panel names itself only where its caller doesn't. */
export function usePanelName(part: Part): void {
  const tell = useContext(NamesContext)
  useLayoutEffect(() => {
    tell({ part, by: 1 })
    return () => tell({ part, by: -1 })
  }, [tell, part])
}

type PanelNamesProps = { title: string; description: string; children: ReactNode }

/** Every dialog and sheet has a name for screen readers: the caller's, or this one. */
export function PanelNames({ title, description, children }: PanelNamesProps) {
  const [given, tell] = useReducer(count, { title: 0, description: 0 })
  const [hasCounted, setHasCounted] = useState(false)
  useLayoutEffect(() => setHasCounted(true), [])
  return (
    <NamesContext value={tell}>
      {hasCounted && given.title === 0 && <Primitive.Title className="sr-only">{title}</Primitive.Title>}
      {hasCounted && given.description === 0 && <Primitive.Description className="sr-only">{description}</Primitive.Description>}
      {children}
    </NamesContext>
  )
}
