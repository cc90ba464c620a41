import {
  AppWindow,
  Check,
  Copy,
  Download,
  ExternalLink,
  FileCode2,
  FileText,
  type LucideIcon,
  Maximize,
  Minimize,
  PenTool,
  RotateCw,
  Workflow,
  X,
} from 'lucide-react'
import { useEffect, useRef, useState } from 'react'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Tooltip } from '@/ui/Tooltip'
import { SPACING } from '@/ui/tokens'
import { useTranslation } from '@/ui/translation/useTranslation'
import { useCopied } from '@/ui/useCopied'
import { MarkdownContent } from '../markdown/MarkdownContent'
import { ArtifactCode } from './ArtifactCode'
import { ArtifactFrame } from './ArtifactFrame'
import { type Artifact, artifactFileExtension, artifactFileName, isPreviewableArtifact } from './artifact'
import { openArtifactTab } from './openArtifactTab'
import { previewKind } from './previewPage'

type Mode = 'code' | 'preview'

const headIcons: [word: string, icon: LucideIcon][] = [
  ['html', AppWindow],
  ['svg', PenTool],
  ['markdown', FileText],
  ['mermaid', Workflow],
]

const headIconOf = ({ type }: Artifact): LucideIcon => headIcons.find(([word]) => type.toLowerCase().includes(word))?.[1] ?? FileCode2

function download(artifact: Artifact): void {
  const address = URL.createObjectURL(new Blob([artifact.content], { type: 'text/plain;charset=utf-8' }))
  Object.assign(document.createElement('a'), { href: address, download: artifactFileName(artifact) }).click()
  URL.revokeObjectURL(address)
}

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

type ActionProps = { icon: LucideIcon; label: string; className?: string; onClick(): void }

function Action({ label, className, ...props }: ActionProps) {
  return (
    <Tooltip label={label} side="bottom" delay={150}>
      <IconButton label={label} title={undefined} className={mergeClassNames('size-7 rounded-md', className)} {...props} />
    </Tooltip>
  )
}

function Preview({ artifact, reloads }: { artifact: Artifact; reloads: number }) {
  if (previewKind(artifact) !== 'markdown') return <ArtifactFrame key={`${reloads} ${artifact.content}`} artifact={artifact} />
  return <MarkdownContent content={artifact.content} className="mx-auto max-w-3xl px-5 py-6 select-text" />
}

type ArtifactPanelProps = { artifact: Artifact; onClose(): void; className?: string }

/** Shows an artifact beside the conversation: as it runs, or its text. */
export function ArtifactPanel({ artifact, onClose, className }: ArtifactPanelProps) {
  const { t } = useTranslation()
  const isPreviewable = isPreviewableArtifact(artifact)
  const [mode, setMode] = useState<Mode>(isPreviewable ? 'preview' : 'code')
  const [reloads, setReloads] = useState(0)
  const [isFullScreen, setIsFullScreen] = useState(false)
  const { isCopied, copy } = useCopied()
  const isPreview = mode === 'preview' && isPreviewable
  const HeadIcon = headIconOf(artifact)

  // The browser's top layer lies above everything, and moving there doesn't restart what runs in the frame.
  const panel = useRef<HTMLElement>(null)
  useEffect(() => {
    if (isFullScreen) panel.current?.showPopover()
  }, [isFullScreen])

  return (
    <section
      ref={panel}
      popover={isFullScreen ? 'manual' : undefined}
      aria-label={artifact.title || 'Artifact'}
      className={mergeClassNames(
        '@container flex min-w-0 flex-col bg-background select-none',
        className,
        isFullScreen && 'fixed inset-0 m-0 size-full max-h-none max-w-none border-0 p-0 text-foreground',
      )}
    >
      <header className={mergeClassNames('flex h-12 shrink-0 items-center border-b border-line', SPACING.HORIZONTAL)}>
        <HeadIcon aria-hidden className="mr-2 ml-1.5 size-4.25 shrink-0 @max-md:hidden text-quiet" strokeWidth={1.75} />
        <b className="truncate text-sm font-bold">{artifact.title || 'Artifact'}</b>
        <span className="mx-2 shrink-0 rounded-sm border @max-md:hidden border-line px-1.25 font-mono text-2xs text-quiet">
          .{artifactFileExtension(artifact)}
        </span>
        <span className="flex-1" />
        {isPreviewable && <ModeSwitch mode={mode} onChange={setMode} />}
        {isPreview && <Action icon={RotateCw} label={t('Muat Ulang Preview')} onClick={() => setReloads(reloads + 1)} />}
        <Action icon={isCopied ? Check : Copy} label={isCopied ? t('Tersalin!') : t('Salin Kode')} onClick={() => copy(artifact.content)} />
        <Action icon={Download} label={t('Unduh Berkas')} onClick={() => download(artifact)} />
        {isPreviewable && <Action icon={ExternalLink} label={t('Buka di Tab Baru')} onClick={() => openArtifactTab(artifact)} />}
        <Action
          icon={isFullScreen ? Minimize : Maximize}
          label={isFullScreen ? t('Keluar Layar Penuh') : t('Layar Penuh')}
          className="max-md:hidden"
          onClick={() => setIsFullScreen(!isFullScreen)}
        />
        <Action icon={X} label={t('Tutup Artifact')} onClick={onClose} />
      </header>
      <div className="min-h-0 flex-1 overflow-auto">
        {isPreview ? <Preview artifact={artifact} reloads={reloads} /> : <ArtifactCode content={artifact.content} />}
      </div>
    </section>
  )
}
