/*
 * Draws the button that represents an artifact within a reply, with its icon, title, kind and
 * length. `faceOf` picks the look from the artifact's kind, or from its language where no kind
 * fits. The card keeps no state: `isActive` comes from outside and a click is only reported, so
 * whoever renders it decides what is open.
 */
import { AppWindow, FileCode2, FileText, type LucideIcon, PenTool, Workflow } from 'lucide-react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { type Hue, TintedIcon } from '../TintedIcon'
import { useTranslation } from '../texts'
import { type Artifact, type ArtifactKind, artifactKind } from './artifact'

type Face = { label: string; icon: LucideIcon; hue: Hue }

/**
 * Typed by `ArtifactKind`, so a kind added there doesn't compile until it has a face here.
 */
const faces: Record<ArtifactKind, Face> = {
  html: { label: 'HTML', icon: AppWindow, hue: 'blue' },
  svg: { label: 'SVG', icon: PenTool, hue: 'pink' },
  react: { label: 'React', icon: AppWindow, hue: 'cyan' },
  markdown: { label: 'Markdown', icon: FileText, hue: 'amber' },
  diagram: { label: 'Mermaid', icon: Workflow, hue: 'green' },
}

/**
 * Without a known kind the language becomes the label: "python" shows as "PYTHON", and an empty
 * one as "CODE".
 */
function faceOf(artifact: Artifact): Face {
  const kind = artifactKind(artifact, ['html', 'svg', 'react', 'markdown', 'diagram'])
  return kind ? faces[kind] : { label: artifact.language.toUpperCase() || 'CODE', icon: FileCode2, hue: 'accent' }
}

type ArtifactCardProps = { artifact: Artifact; isActive: boolean; onClick(): void }

/** Stands in a reply for the work that it holds. */
export function ArtifactCard({ artifact, isActive, onClick }: ArtifactCardProps) {
  const { t } = useTranslation()
  const { label, icon, hue } = faceOf(artifact)
  // Splitting an empty text still gives one piece, so it is counted as 0 separately. A line break
  // at the end counts as one more line: "a\nb\n" has 3.
  const lines = artifact.content ? artifact.content.split('\n').length : 0
  return (
    <button
      type="button"
      aria-pressed={isActive}
      className={mergeClassNames(
        'group my-0.5 flex w-full cursor-pointer items-center gap-2.5 rounded-lg border p-2 pr-2.5 text-left transition-colors first:mt-0 last:mb-0',
        isActive ? 'border-primary/60 bg-tint' : 'border-line bg-background hover:border-primary/60',
      )}
      onClick={onClick}
    >
      <TintedIcon icon={icon} hue={hue} />
      <span className="min-w-0 flex-1">
        <span className="flex items-center gap-1.5">
          <b className="truncate text-sm/4.5 font-semibold text-foreground">{artifact.title || 'Untitled Artifact'}</b>
          <span className="shrink-0 rounded-sm border border-line px-1.25 text-2xs text-quiet">{label}</span>
        </span>
        <span className={mergeClassNames('block truncate text-xs', isActive ? 'text-soft' : 'text-quiet')}>
          {lines === 1 ? t('1 baris • Klik untuk membuka') : t('{{count}} baris • Klik untuk membuka', { count: lines })}
        </span>
      </span>
      <span className="hidden h-6 shrink-0 items-center rounded-md border border-border bg-background px-2 text-xs font-medium group-hover:bg-accent sm:flex">
        {t('Buka')}
      </span>
    </button>
  )
}
