/*
 * Lays an artifact out as a resizable side pane. useArtifactWidth measures against the shared row
 * and hands back a width, a dragging flag and the props that are spread on the separator. The
 * width goes into the inline style, while the flag changes how the pane behaves during a drag.
 * Below the md breakpoint CSS overrides the inline width with full width and hides the separator.
 */
import type { RefObject } from 'react'
import { BackGesture } from '@/ui/BackGesture'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useDeviceMode } from '@/ui/useDeviceMode'
import { ArtifactPanel } from '../artifacts/ArtifactPanel'
import type { Artifact } from '../artifacts/artifact'
import { useTranslation } from '../texts'
import { useArtifactWidth } from './useArtifactWidth'

type ArtifactPaneProps = {
  artifact: Artifact
  /** What the pane shares with the conversation. */
  row: RefObject<HTMLElement | null>
  onClose(): void
}

/** The artifact beside the conversation, or in its place where there is no room for two. */
export function ArtifactPane({ artifact, row, onClose }: ArtifactPaneProps) {
  // Without a width the pane takes 50% and aria-valuenow is left out. During a drag the 150 ms
  // transition is off, or the edge would trail the pointer, and the panel ignores pointer events
  // so that its content can't take them from the drag.
  const { width, isDragging, handle } = useArtifactWidth(row)
  const { t } = useTranslation()
  // Decides only whether BackGesture is mounted; the layout itself goes by the CSS breakpoint.
  const isAlone = useDeviceMode().isMobile
  return (
    <aside
      className={mergeClassNames(
        'relative flex shrink-0 max-md:w-full! md:border-l md:border-line',
        !isDragging && 'transition-[width] duration-150',
      )}
      style={{ width: width ?? '50%' }}
    >
      {isAlone && <BackGesture onBack={onClose} />}
      {/* biome-ignore lint/a11y/useSemanticElements: a rule can't be dragged. */}
      <div
        role="separator"
        tabIndex={0}
        aria-orientation="vertical"
        aria-valuenow={width ?? undefined}
        title={t('Tarik untuk mengubah ukuran artifact (Double-klik untuk reset ke 50/50)')}
        aria-label={t('Tarik untuk mengubah ukuran artifact (Double-klik untuk reset ke 50/50)')}
        className={mergeClassNames(
          'absolute inset-y-0 -left-1.25 z-20 w-2.5 cursor-col-resize touch-none max-md:hidden',
          'after:absolute after:inset-y-0 after:left-1 after:w-0.5 after:transition-colors hover:after:bg-primary',
          isDragging && 'after:bg-primary',
        )}
        {...handle}
      />
      <ArtifactPanel artifact={artifact} onClose={onClose} className={mergeClassNames('flex-1', isDragging && 'pointer-events-none')} />
    </aside>
  )
}
