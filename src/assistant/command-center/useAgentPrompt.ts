/*
 * Carries one prompt from the text field to a stored reply. sendAgentPrompt holds back empty input
 * and a second prompt while one runs, ask then finds or creates the session and empties the field,
 * and answer stores the question, waits for the completion and stores the reply with its
 * artifacts. The draft, the failure and the busy mark live outside the component, while attached
 * files are its own state. The busy mark has to be set before the first await and released on
 * success and failure alike.
 */
import { useState } from 'react'
import { draftAt } from '@/core/drafts'
import { createLiveValue, useLiveValue } from '@/core/liveValue'
import type { CurrentUser } from '@/core/records'
import type { RequireAuth } from '@/core/session/RequireAuth'
import { toast } from '@/core/toast'
import { loadSoon } from '@/ui/loadSoon'
import type { AgentContext } from '../agent/agentContext'
import { getAiEngineConfig } from '../agent/aiEngineConfig'
import type { Artifact } from '../artifacts/artifact'
import { extractArtifacts } from '../artifacts/extractArtifacts'
import type { AiMessage, AiSession, MessagesUpdate } from '../sessions/aiSession'
import { useTranslation } from '../texts'
import { buildPromptContent } from './buildPromptContent'
import { promptFailure } from './promptFailure'

type Input = {
  session: AiSession | undefined
  context: AgentContext
  model: string
  currentUser?: CurrentUser | null
  requireAuth?: RequireAuth
  onCreateNewSession?(title?: string): Promise<AiSession | undefined>
  onUpdateSessionMessages(id: string, update: MessagesUpdate): unknown
  onOpenArtifact(sessionId: string, artifact: Artifact): void
}

const loadCompletion = loadSoon(async () => (await import('../agent/runAgentCompletion')).runAgentCompletion)

const titleLength = 36
const failed = 'Gagal memproses perintah AI.'

/**
 * The role's suffix keeps a question and a reply apart even when both are made in the same
 * millisecond.
 */
const makeMessage = (role: AiMessage['role'], content: string): AiMessage => ({
  id: `msg_${Date.now()}_${role === 'user' ? 'u' : 'a'}`,
  role,
  content,
  createdAt: new Date().toISOString(),
})

/** The conversation in which a reply is on its way. It stays so when the person leaves this screen and comes back. */
const busyIn = createLiveValue<string | null>(null)

/** What is being written, and the way from there to a reply. One prompt at a time. */
export function useAgentPrompt(input: Input) {
  const { t } = useTranslation()
  const draft = draftAt('', 'prompt')
  const text = useLiveValue(draft)
  const [files, setFiles] = useState<File[]>([])
  const busySessionId = useLiveValue(busyIn)
  const failure = useLiveValue(promptFailure)

  const answer = async ({ id, messages }: AiSession, question: AiMessage) => {
    input.onUpdateSessionMessages(id, (newest) => [...newest, question])
    const config = { ...getAiEngineConfig(), model: input.model }
    const runAgentCompletion = await loadCompletion()
    // The session held here was read before the question was stored, so the question is appended
    // by hand for the model.
    const { replyText, toolCalls } = await runAgentCompletion({ messages: [...messages, question], context: input.context, config, t })
    const { artifacts } = extractArtifacts(replyText)
    const reply = { ...makeMessage('assistant', replyText), toolCalls, artifacts }
    input.onUpdateSessionMessages(id, (newest) => [...newest, reply])
    if (artifacts[0]) input.onOpenArtifact(id, artifacts[0])
  }

  const ask = async (prompt: string) => {
    const title = prompt.slice(0, titleLength) || 'Berkas Lampiran'
    // The draft and files are emptied after this line, so both stay when no session comes back or
    // its creation throws.
    const session = input.session ?? (await input.onCreateNewSession?.(title))
    if (!session) return
    draft.write('')
    setFiles([])
    busyIn.write(session.id)
    // setFiles takes effect in a later render, so files still holds the attachments of this one.
    await answer(session, makeMessage('user', await buildPromptContent(prompt, files)))
  }

  const sendAgentPrompt = async (given?: string) => {
    if (!input.currentUser && input.requireAuth) {
      const description = t('Masuk ke Quorvane untuk berinteraksi dan mengeksekusi perintah AI.')
      return input.requireAuth(() => void sendAgentPrompt(given), t('Pusat Komando AI'), description)
    }
    const prompt = (given ?? text).trim()
    // An empty string also counts as busy, hence the comparison with null and not a test for
    // truth.
    if (busyIn.read() !== null || (!prompt && files.length === 0)) return
    // Takes the lock while no session id is known yet; ask replaces the empty string with the real
    // id.
    busyIn.write('')
    promptFailure.write(null)
    try {
      await ask(prompt)
    } catch (reason) {
      console.error('Failed to execute AI Command Center prompt:', reason)
      toast.error(t(failed))
      promptFailure.write(failed)
    }
    busyIn.write(null)
  }

  const addFiles = (added: File[]) => {
    setFiles([...files, ...added])
    toast.success(t('{{count}} berkas ditambahkan', { count: added.length }))
  }

  // Files are compared by identity, so of two with the same name just the chosen one goes.
  const removeFile = (file: File) => setFiles(files.filter((entry) => entry !== file))

  return { text, setText: draft.write, files, addFiles, removeFile, busySessionId, failure, sendAgentPrompt }
}
