/*
 * Shows a piece of code under a bar with its language, a copy button and, where it pays, a button
 * that opens it as an artifact. The code is rendered as text, so markup inside it stays visible
 * and is not run here.
 */
import { PanelRight } from 'lucide-react'
import { Button } from '@/ui/Button'
import { CopyButton } from '@/ui/CopyButton'
import type { Artifact } from '../artifacts/artifact'
import { useTranslation } from '../texts'
import { artifactFromCode, isWorthOpening } from './artifactFromCode'

/**
 * Leaving out onOpenAsArtifact removes the button; copying still works.
 */
type CodeBlockProps = { language: string; code: string; onOpenAsArtifact?(artifact: Artifact): void }

/**
 * The artifact is built at the click and not while rendering, so ids and times are made just for
 * code that is really opened. An empty language is labelled code, the same word artifactFromCode
 * falls back to.
 */
export function CodeBlock({ language, code, onOpenAsArtifact }: CodeBlockProps) {
  const { t } = useTranslation()
  return (
    <figure className="my-2.5 overflow-hidden rounded-lg border border-line bg-background first:mt-0 last:mb-0">
      <figcaption className="flex h-9 items-center gap-1 border-b border-line bg-muted pr-1.5 pl-3 text-quiet">
        <span className="min-w-0 flex-1 truncate font-mono text-2xs font-semibold uppercase">{language || 'code'}</span>
        {onOpenAsArtifact && isWorthOpening(language, code) && (
          <Button
            size="xs"
            variant="ghost"
            title={t('Buka dan Pratinjau sebagai Artifact')}
            onClick={() => onOpenAsArtifact(artifactFromCode(language, code))}
          >
            <PanelRight aria-hidden />
            Artifact
          </Button>
        )}
        <CopyButton text={code} label={t('Salin')} size="xs" variant="ghost" />
      </figcaption>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: a box that scrolls sideways must be reachable by keyboard. */}
      <pre tabIndex={0} className="overflow-x-auto px-3 py-2.5 font-mono text-[0.8125rem]/5 text-soft focus-visible:outline-offset-[-2px]">
        {code}
      </pre>
    </figure>
  )
}
