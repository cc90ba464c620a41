/*
 * Draws the row of small buttons that act on one artifact. On each render it builds a list of tool
 * descriptions, drops the hidden ones and turns the rest into icon buttons with a tooltip.
 * Copying, downloading and opening a tab work here on the artifact itself; reloading, full screen
 * and closing go back to the parent through callbacks, so the parent owns that state and passes it
 * in as `isPreview` and `isFullScreen`.
 */
import { Check, Copy, Download, ExternalLink, type LucideIcon, Maximize, Minimize, RotateCw, X } from 'lucide-react'
import { downloadText } from '@/ui/downloadText'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Tooltip } from '@/ui/Tooltip'
import { useCopied } from '@/ui/useCopied'
import { useTranslation } from '../texts'
import { type Artifact, artifactFileName, isPreviewableArtifact } from './artifact'
import { openArtifactTab } from './openArtifactTab'

/**
 * `isHidden` keeps a tool out of the row altogether, while `className` can hide it by screen
 * width, as it does for full screen on narrow screens.
 */
type Tool = { id: string; icon: LucideIcon; label: string; onClick(): void; isHidden?: boolean; className?: string }

type ArtifactToolsProps = {
  artifact: Artifact
  isPreview: boolean
  isFullScreen: boolean
  onReload(): void
  onToggleFullScreen(): void
  onClose(): void
}

export function ArtifactTools({ artifact, isPreview, isFullScreen, onReload, onToggleFullScreen, onClose }: ArtifactToolsProps) {
  const { t } = useTranslation()
  const { isCopied, copy } = useCopied()
  // The order of this list is the order on screen.
  const tools: Tool[] = [
    { id: 'reload', icon: RotateCw, label: t('Muat Ulang Preview'), onClick: onReload, isHidden: !isPreview },
    {
      id: 'copy',
      icon: isCopied ? Check : Copy,
      label: isCopied ? t('Tersalin!') : t('Salin Kode'),
      // Takes the source as it was written, also while the preview is showing.
      onClick: () => copy(artifact.content),
    },
    { id: 'download', icon: Download, label: t('Unduh Berkas'), onClick: () => downloadText(artifact.content, artifactFileName(artifact)) },
    {
      id: 'tab',
      icon: ExternalLink,
      label: t('Buka di Tab Baru'),
      // Depends on the artifact's kind and not on `isPreview`: an HTML artifact can go to a tab
      // while its preview is off, a Python one can't at all.
      onClick: () => openArtifactTab(artifact),
      isHidden: !isPreviewableArtifact(artifact),
    },
    {
      id: 'full-screen',
      icon: isFullScreen ? Minimize : Maximize,
      label: isFullScreen ? t('Keluar Layar Penuh') : t('Layar Penuh'),
      onClick: onToggleFullScreen,
      className: 'max-md:hidden',
    },
    { id: 'close', icon: X, label: t('Tutup Artifact'), onClick: onClose },
  ]
  // The ids serve as keys, so the copy button stays the same element when its icon and label
  // change to "copied".
  return tools
    .filter(({ isHidden }) => !isHidden)
    .map(({ id, icon, label, onClick, className }) => (
      <Tooltip key={id} label={label} side="bottom" delay={150}>
        <IconButton
          icon={icon}
          label={label}
          title={isFullScreen ? label : undefined} // the panel then lies above our own hints
          className={mergeClassNames('size-7 rounded-md pointer-coarse:size-11', className)}
          onClick={onClick}
        />
      </Tooltip>
    ))
}
