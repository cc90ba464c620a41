/*
 * Remembers which artifact is open together with the session it was opened in, and offers the
 * newest one of the conversation when none is. The toggle closes what is open or else opens that
 * newest one.
 */
import { useState } from 'react'
import type { Artifact } from '../artifacts/artifact'
import { extractArtifacts } from '../artifacts/extractArtifacts'
import type { AiMessage, AiSession } from '../sessions/aiSession'

/**
 * Messages without stored artifacts have their text searched again.
 */
const artifactsOf = ({ content, artifacts = [] }: AiMessage): Artifact[] =>
  artifacts.length > 0 ? artifacts : extractArtifacts(content).artifacts

function latestArtifact(messages: AiMessage[]): Artifact | undefined {
  const last = messages.findLast((message) => artifactsOf(message).length > 0)
  return last && artifactsOf(last).at(-1)
}

/** The artifact beside the conversation. It belongs to a session: another session starts without one. */
export function useOpenArtifact(session: AiSession | undefined) {
  const [opened, setOpened] = useState<{ sessionId: string; artifact: Artifact } | null>(null)
  if (opened && opened.sessionId !== session?.id) setOpened(null)

  // The reset above takes effect in the next pass, so this pass must compare the sessions itself
  // or it would hand out the artifact of the previous one.
  const artifact = opened?.sessionId === session?.id ? opened?.artifact : undefined
  const latest = latestArtifact(session?.messages ?? [])

  const open = (sessionId: string, next: Artifact) => setOpened({ sessionId, artifact: next })
  const close = () => setOpened(null)
  const toggle = () => {
    if (artifact) close()
    else if (session && latest) open(session.id, latest)
  }

  return { artifact, hasArtifact: Boolean(artifact ?? latest), open, close, toggle }
}
