/*
 * Shows two tiles side by side, one for the avatar and one for its decoration, that ask for their
 * pickers through callbacks. It holds no state: the face comes ready drawn from the parent, and
 * the decoration's id decides how the second tile looks.
 */
import { Pencil, Plus } from 'lucide-react'
import type { ReactNode } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { DecoratedAvatar } from '../decorations/DecoratedAvatar'
import { useTranslation } from './texts'
import { tileGround } from './tileClasses'

type AvatarTilesProps = { face: ReactNode; decorationId: string; onPickAvatar(): void; onPickDecoration(): void }

export function AvatarTiles({ face, decorationId, onPickAvatar, onPickDecoration }: AvatarTilesProps) {
  const { t } = useTranslation()
  // The decoration is shown on the logo, as no avatarUrl is passed. For 'none', a dashed ring that
  // turns once in 20 seconds and a plus mark are drawn over it.
  return (
    <div className="grid grid-cols-2 gap-2">
      <Tile title={t('Pilih Avatar')} onClick={onPickAvatar}>
        {face}
      </Tile>
      <Tile title={t('Pilih Dekorasi Avatar')} onClick={onPickDecoration}>
        <span className="relative">
          <DecoratedAvatar alt="" decorationId={decorationId} className="size-14 sm:size-14" />
          {decorationId === 'none' && (
            <>
              <span className="absolute -inset-1.5 animate-[spin_20s_linear_infinite] rounded-full border-2 border-dashed border-edge" />
              <span className="absolute -right-1 -bottom-1 grid size-5 place-items-center rounded-full bg-fill text-primary-foreground">
                <Plus aria-hidden className="size-3" strokeWidth={2.5} />
              </span>
            </>
          )}
        </span>
      </Tile>
    </div>
  )
}

/**
 * The shell of both tiles. The pencil is placed absolutely, so it needs the button's relative and
 * takes no room from the children.
 */
const Tile = ({ title, onClick, children }: { title: string; onClick(): void; children: ReactNode }) => (
  <button
    type="button"
    title={title}
    onClick={onClick}
    className={mergeClassNames(tileGround, 'relative grid h-22 place-items-center rounded-lg')}
  >
    {children}
    <span className="absolute right-2 bottom-2 grid size-6 place-items-center rounded-md bg-press">
      <Pencil aria-hidden className="size-3.5" />
    </span>
  </button>
)
