/*
 * Shows one artifact, either running or as text, under a bar with its title and tools. `mode`
 * holds what the user chose, while `isPreview` is what is shown, since some artifacts have no
 * preview. The running page stays mounted behind the code and when the panel fills the screen; a
 * reload replaces it by changing its key. Full screen is kept twice, in React's state and in the
 * browser's popover, and the effect and `onToggle` keep the two in step.
 */
import { AppWindow, FileCode2, FileText, type LucideIcon, PenTool, Workflow } from 'lucide-react'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { SPACING } from '@/ui/tokens'
import { MarkdownContent } from '../markdown/MarkdownContent'
import { ArtifactCode } from './ArtifactCode'
import { ArtifactFrame } from './ArtifactFrame'
import { ArtifactTools } from './ArtifactTools'
import { type Artifact, artifactFileExtension, isPreviewableArtifact } from './artifact'
import { previewKind } from './previewPage'

type Mode = 'code' | 'preview'

/**
 * The first word found wins, so the order matters for a type that contains two of them.
 */
const headIcons: [word: string, icon: LucideIcon][] = [
  ['html', AppWindow],
  ['svg', PenTool],
  ['markdown', FileText],
  ['mermaid', Workflow],
]

/**
 * Only the type is lower-cased, so the words in the list must be in small letters. "image/svg+xml"
 * finds "svg"; a type with none of the words gets the code icon.
 */
const headIconOf = ({ type }: Artifact): LucideIcon => headIcons.find(([word]) => type.toLowerCase().includes(word))?.[1] ?? FileCode2

/**
 * Keeps no choice of its own: the pressed button follows `mode`, which the panel holds.
 */
function ModeSwitch({ mode, onChange }: { mode: Mode; onChange(mode: Mode): void }) {
  const option = (value: Mode, label: string) => (
    <button
      type="button"
      aria-pressed={mode === value}
      className={mergeClassNames(
        'touch-target relative cursor-pointer rounded-md px-2.25 py-1 transition-colors',
        mode === value ? 'bg-background text-foreground ring-1 ring-line' : 'hover:text-foreground',
      )}
      onClick={() => onChange(value)}
    >
      {label}
    </button>
  )
  return (
    <div className="mr-1 flex shrink-0 rounded-lg bg-muted p-0.5 text-xs font-semibold text-quiet">
      {option('code', 'Code')}
      {option('preview', 'Preview')}
    </div>
  )
}

function Preview({ artifact, reloads }: { artifact: Artifact; reloads: number }) {
  // The frame takes its page once, when it loads. A new key makes React build a new frame, so
  // either a reload ("0 …" becomes "1 …") or a changed text starts the artifact afresh. Markdown
  // is rendered directly and has nothing to restart.
  if (previewKind(artifact) !== 'markdown') return <ArtifactFrame key={`${reloads} ${artifact.content}`} artifact={artifact} />
  return <MarkdownContent content={artifact.content} className="mx-auto max-w-3xl px-5 py-6 select-text" />
}

type ArtifactPanelProps = { artifact: Artifact; onClose(): void; className?: string }

/** Shows an artifact beside the conversation: as it runs, or its text. */
export function ArtifactPanel({ artifact, onClose, className }: ArtifactPanelProps) {
  const isPreviewable = isPreviewableArtifact(artifact)
  // Read on the first render only. If the same panel is later given another artifact, the mode
  // stays as it was.
  const [mode, setMode] = useState<Mode>(isPreviewable ? 'preview' : 'code')
  const [reloads, setReloads] = useState(0)
  const [isFullScreen, setIsFullScreen] = useState(false)
  // Checks both, so that an artifact without a preview shows its code even while the mode still
  // says preview.
  const isPreview = mode === 'preview' && isPreviewable
  const HeadIcon = headIconOf(artifact)

  // The browser's top layer lies above everything, and moving there doesn't restart what runs in the frame.
  const panel = useRef<HTMLElement>(null)
  // Has to wait for the commit: `showPopover` throws on an element that doesn't have its `popover`
  // attribute yet. Leaving needs no counterpart, because the browser closes a popover whose
  // attribute is removed.
  useEffect(() => {
    if (isFullScreen) panel.current?.showPopover()
  }, [isFullScreen])

  // From full screen the first step back only leaves it: hiding the popover fires `onToggle`,
  // which resets the state. The next one closes the panel. As an effect event it sees the current
  // state and `onClose`, though the listener below is added just once.
  const goBack = useEffectEvent(() => (isFullScreen ? panel.current?.hidePopover() : onClose()))
  useEffect(() => {
    // Other messages arrive at the window as well; anything but this exact string is ignored.
    const onMessage = ({ data }: MessageEvent) => data === 'quorvane_artifact_back' && goBack()
    window.addEventListener('message', onMessage)
    return () => window.removeEventListener('message', onMessage)
  }, [])

  return (
    <section
      ref={panel}
      popover={isFullScreen ? 'auto' : undefined}
      onToggle={({ newState }) => newState === 'closed' && setIsFullScreen(false)} // Escape
      aria-label={artifact.title || 'Artifact'}
      className={mergeClassNames(
        '@container flex min-w-0 flex-col bg-background select-none',
        className,
        isFullScreen && 'fixed inset-0 m-0 size-full max-h-none max-w-none border-0 p-0 text-foreground',
      )}
    >
      <header className={mergeClassNames('flex h-12 shrink-0 items-center border-b border-line', SPACING.HORIZONTAL)}>
        {/* Where it is narrow there is room for one of the two; under a finger, the buttons take most of it. */}
        <HeadIcon aria-hidden className="mr-2 ml-1.5 size-4.25 shrink-0 @max-md:not-pointer-coarse:hidden text-quiet" strokeWidth={1.75} />
        <b className="truncate text-sm font-bold pointer-coarse:@max-lg:hidden">{artifact.title || 'Artifact'}</b>
        <span className="ml-2 shrink-0 rounded-sm border @max-lg:hidden border-line px-1.25 font-mono text-2xs text-quiet">
          .{artifactFileExtension(artifact)}
        </span>
        <span className="min-w-2 flex-1" />
        {isPreviewable && <ModeSwitch mode={mode} onChange={setMode} />}
        <ArtifactTools
          artifact={artifact}
          isPreview={isPreview}
          isFullScreen={isFullScreen}
          onReload={() => setReloads(reloads + 1)}
          onToggleFullScreen={() => setIsFullScreen(!isFullScreen)}
          onClose={onClose}
        />
      </header>
      <div className="min-h-0 flex-1 overflow-auto">
        {/* A look at the code must not end the game that runs in the preview. */}
        {isPreviewable && (
          <div hidden={!isPreview} className="h-full">
            <Preview artifact={artifact} reloads={reloads} />
          </div>
        )}
        {!isPreview && <ArtifactCode content={artifact.content} />}
      </div>
    </section>
  )
}
