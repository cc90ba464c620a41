/*
 * Puts together the main view of the assistant: header, conversation or start screen, input and
 * artifact pane. The session comes from the props or the shared provider, the model from the
 * stored engine settings, and both go into `useAgentPrompt`, which does the sending. Replies come
 * back through the session updates, and artifacts through `openArtifact`. The component itself
 * holds little state; it mainly ties each action to the session shown and decides which parts are
 * visible.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { RequireAuth } from '@/core/session/RequireAuth'
import { toast } from '@/core/toast'
import { listen } from '@/core/windowEvents'
import { DialogPane } from '@/ui/DialogPane'
import { loadLater } from '@/ui/loadLater'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Opening } from '@/ui/Opening'
import { SPACING } from '@/ui/tokens'
import { useDeviceMode } from '@/ui/useDeviceMode'
import { aiModelName, getAiEngineConfig, isUsableKey, saveAiEngineConfig } from '../agent/aiEngineConfig'
import type { AiSession, MessagesUpdate } from '../sessions/aiSession'
import { useAiSessionsContext } from '../sessions/useAiSessionsContext'
import { useTranslation } from '../texts'
import type { ToolActions } from '../tool-calls/runToolCall'
import { AiChatHeader } from './AiChatHeader'
import { type AgentWorld, buildAgentContext } from './buildAgentContext'
import { InputDock } from './InputDock'
import { ModelMenu } from './ModelMenu'
import { StartScreen } from './StartScreen'
import { useAgentPrompt } from './useAgentPrompt'
import { useOpenArtifact } from './useOpenArtifact'

// An empty conversation is there at once; what it becomes follows.
const Conversation = loadLater(async () => (await import('./Conversation')).Conversation)
/**
 * This and the settings dialog are loaded separately as well, so a visit that uses neither needn't
 * wait for their code.
 */
const ArtifactPane = loadLater(async () => (await import('./ArtifactPane')).ArtifactPane)
const AiEngineSettingsDialog = loadLater(async () => (await import('../engine-settings/AiEngineSettingsDialog')).AiEngineSettingsDialog)

/** Each falls back to the sessions provider. */
type SessionProps = {
  sessions?: AiSession[]
  /**
   * Null counts as not given, just as undefined does: the provider's active session is then used.
   */
  activeSessionId?: string | null
  onCreateNewSession?(title?: string): Promise<AiSession | undefined>
  onUpdateSessionMessages?(id: string, update: MessagesUpdate): unknown
  onClearSessionMessages?(id: string): unknown
  onDeleteSession?(id: string): unknown
  onRenameSession?(id: string, title: string): unknown
  onTogglePinSession?(id: string): unknown
}

/**
 * The world and the actions are part of the props, so the component can pass its props on whole to
 * `buildAgentContext` and to the conversation.
 */
export type AiCommandCenterProps = SessionProps &
  AgentWorld &
  ToolActions & {
    requireAuth?: RequireAuth
    onOpenSidebar?(): void
    horizontalPadding?: string
  }

/**
 * Each prop falls back on its own, so a caller can replace, say, only `onRenameSession` and keep
 * the provider for the rest. Without a provider and without props the list is empty and the
 * operations are undefined; whoever uses the result has to expect both.
 */
function useSessionProps(props: SessionProps) {
  const shared = useAiSessionsContext()
  const sessions = props.sessions ?? shared?.sessions ?? []
  // An id that is no longer in the list selects the first session below. Only an empty list leaves
  // `session` undefined.
  const activeId = props.activeSessionId ?? shared?.activeSessionId
  return {
    session: sessions.find(({ id }) => id === activeId) ?? sessions[0],
    create: props.onCreateNewSession ?? shared?.handleCreateNewSession,
    update: props.onUpdateSessionMessages ?? shared?.handleUpdateSessionMessages,
    clear: props.onClearSessionMessages ?? shared?.handleClearSessionMessages,
    remove: props.onDeleteSession ?? shared?.handleDeleteSession,
    rename: props.onRenameSession ?? shared?.handleRenameSession,
    togglePin: props.onTogglePinSession ?? shared?.handleTogglePinSession,
  }
}

/**
 * The state is a copy of the stored configuration. Whoever writes to the store has to call
 * `rereadConfig` afterwards, as `chooseModel` does here and the settings dialog does through
 * `onConfigSaved`; otherwise the menu would go on showing the old model.
 */
function useChosenModel() {
  const { t } = useTranslation()
  const [{ apiKey, model }, setConfig] = useState(getAiEngineConfig)
  const rereadConfig = () => setConfig(getAiEngineConfig())
  const chooseModel = (next: string) => {
    // The key is read afresh rather than taken from the state, so that choosing a model can't
    // write back an outdated key.
    saveAiEngineConfig(getAiEngineConfig().apiKey, next)
    rereadConfig()
    toast.success(t('Model aktif diubah ke {{name}}', { name: aiModelName(next) }))
  }
  return { model, isConnected: isUsableKey(apiKey), chooseModel, rereadConfig }
}

/** The first screen: a conversation with the assistant, and beside it what the assistant made. */
export function AiCommandCenter({ requireAuth, onOpenSidebar, horizontalPadding = SPACING.HORIZONTAL, ...props }: AiCommandCenterProps) {
  const { t } = useTranslation()
  const { isMobile } = useDeviceMode()
  const { currentUser } = props
  const sessions = useSessionProps(props)
  const { session } = sessions
  const [areSettingsOpen, setAreSettingsOpen] = useState(false)
  const closeSettings = () => setAreSettingsOpen(false)
  const { model, isConnected, chooseModel, rereadConfig } = useChosenModel()
  const openArtifact = useOpenArtifact(session)
  // The element that holds conversation and artifact side by side; the pane gets it as a ref.
  const row = useRef<HTMLDivElement>(null)

  const context = buildAgentContext(props)
  // Does nothing where neither the props nor a provider can update. The id is a parameter and not
  // taken from `session`, because a reply may belong to a conversation that is no longer the one
  // shown.
  const onUpdateSessionMessages = (id: string, update: MessagesUpdate) => sessions.update?.(id, update)
  const prompt = useAgentPrompt({
    session,
    context,
    model,
    currentUser,
    requireAuth,
    onCreateNewSession: sessions.create,
    onUpdateSessionMessages,
    onOpenArtifact: openArtifact.open,
  })
  // The listener below is registered once, but this calls the `prompt` of the latest render. A
  // plain closure would go on sending with the session and model of the first one.
  const sendPrompt = useEffectEvent((text: string) => void prompt.sendAgentPrompt(text))
  // What `listen` returns becomes the cleanup of the effect. An empty text is ignored.
  useEffect(() => listen('quorvane_ai_preset_prompt', (text) => text && sendPrompt(text)), [])

  // Guests are asked to sign in first, and `open` is handed over for `requireAuth` to run.
  // Signed-in users, and views that were given no `requireAuth`, get the picker directly.
  const openPicker = (open: () => void) => {
    if (currentUser || !requireAuth) return open()
    requireAuth(open, t('Unggah Dokumen'), t('Masuk ke Quorvane untuk menganalisis file dan dokumen.'))
  }

  const messages = session?.messages ?? []
  // Used in two ways. The conversation is busy only if the id is its own, the input as soon as
  // there is any. With A being answered and B on screen, B shows no pending reply, but its input
  // is busy all the same.
  const { busySessionId } = prompt
  const { artifact } = openArtifact
  // An element of its own, so that typing doesn't render it.
  const conversation = session && (
    <Conversation
      key={session.id}
      session={session}
      isBusy={busySessionId === session.id}
      currentUser={currentUser}
      activeArtifactId={artifact?.id}
      onOpenArtifact={openArtifact.open}
      world={context}
      actions={props}
      onUpdateSessionMessages={onUpdateSessionMessages}
    />
  )
  // Ties an operation to the session shown: `bind(sessions.rename)` becomes a function that takes
  // only the title. Without a session or without the operation the result is falsy, and the header
  // leaves the button out, so don't replace it with an empty function.
  const bind = <T extends unknown[]>(operation: ((id: string, ...rest: T) => unknown) | undefined) =>
    session && operation && ((...rest: T) => void operation(session.id, ...rest))

  // On a phone an open artifact takes the whole row. The conversation is only hidden by a class,
  // not unmounted, so it keeps its state until the artifact is closed. The conversation's key is
  // the session id, so changing sessions starts it afresh.
  return (
    <section aria-label="Tovik Agent" className="flex min-h-0 min-w-0 flex-1 flex-col bg-background">
      <AiChatHeader
        onOpenSidebar={onOpenSidebar}
        horizontalPadding={horizontalPadding}
        activeSessionTitle={session?.title}
        isPinned={session?.isPinned}
        hasMessages={messages.length > 0}
        onTogglePin={bind(sessions.togglePin)}
        onRename={bind(sessions.rename)}
        onDeleteSession={bind(sessions.remove)}
        onClearSessionMessages={bind(sessions.clear)}
        hasActiveArtifact={openArtifact.hasArtifact}
        onToggleArtifactPanel={openArtifact.toggle}
      />
      <div ref={row} className="flex min-h-0 flex-1">
        <div className={mergeClassNames('flex min-w-0 flex-1 flex-col', isMobile && artifact && 'hidden')}>
          {messages.length === 0 ? (
            <StartScreen isConnected={isConnected} onPrompt={(text) => void prompt.sendAgentPrompt(text)} />
          ) : (
            <Opening>{conversation}</Opening>
          )}
          <InputDock
            text={prompt.text}
            onChangeText={prompt.setText}
            files={prompt.files}
            onAddFiles={prompt.addFiles}
            onRemoveFile={prompt.removeFile}
            onUpload={openPicker}
            isBusy={busySessionId !== null}
            failure={prompt.failure}
            onSend={() => void prompt.sendAgentPrompt()}
            modelMenu={
              <ModelMenu model={model} isConnected={isConnected} onChoose={chooseModel} onOpenSettings={() => setAreSettingsOpen(true)} />
            }
          />
        </div>
        <Opening>{artifact && <ArtifactPane artifact={artifact} row={row} onClose={openArtifact.close} />}</Opening>
      </div>
      <DialogPane isOpen={areSettingsOpen} onClose={closeSettings}>
        <AiEngineSettingsDialog isOpen={areSettingsOpen} onClose={closeSettings} onConfigSaved={rereadConfig} />
      </DialogPane>
    </section>
  )
}
