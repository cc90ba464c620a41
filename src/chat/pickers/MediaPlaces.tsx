/*
 * Draws the narrow column beside the tab body: a mark for the open colony if there is one, the
 * mark of the standard collection, and at the foot a button to add an emoji or a sticker. The
 * button needs both the matching tab and a handler from the caller, so the gif tab has none.
 */
import { Plus } from 'lucide-react'
import type { ReactNode } from 'react'
import { AppLogo } from '@/ui/brand/AppLogo'
import { IconButton } from '@/ui/IconButton'
import { HubIcon } from '@/ui/people/HubIcon'
import { useTranslation } from '../texts'
import type { MediaPanelProps } from './MediaPanelProps'
import type { MediaTab } from './useMediaModals'

/**
 * `tab` comes separately because the panel may show emojis while `media` holds another tab.
 */
type MediaPlacesProps = Pick<MediaPanelProps, 'activeColony' | 'onOpenQuickAddEmoji' | 'onOpenQuickAddSticker'> & { tab: MediaTab }

/**
 * A mark is not a button: it does nothing when pressed, and its title tells on hover what the icon
 * stands for.
 */
const Mark = ({ title, children }: { title: string; children: ReactNode }) => (
  <span title={title} className="grid size-8 place-items-center overflow-hidden rounded-lg text-quiet">
    {children}
  </span>
)

/** Where the expressions come from, and the way to add one. */
export function MediaPlaces({ activeColony, tab, onOpenQuickAddEmoji, onOpenQuickAddSticker }: MediaPlacesProps) {
  // The two add buttons test different tabs, so at most one is drawn, and `mt-auto` pushes it to
  // the bottom.
  const { t } = useTranslation()
  return (
    <aside className="flex w-11 shrink-0 flex-col items-center gap-1.5 border-r border-line py-2">
      {activeColony && (
        <Mark title={t('Colony: {{name}}', { name: activeColony.name })}>
          <HubIcon hub={activeColony} className="rounded-lg text-2xs" />
        </Mark>
      )}
      <Mark title={t('Koleksi Standar Quorvane')}>
        <AppLogo size={18} />
      </Mark>
      {tab === 'emojis' && onOpenQuickAddEmoji && (
        <IconButton icon={Plus} label={t('Tambah emoji kustom baru ke colony ini')} className="mt-auto" onClick={onOpenQuickAddEmoji} />
      )}
      {tab === 'stickers' && onOpenQuickAddSticker && (
        <IconButton icon={Plus} label={t('Tambah stiker kustom baru ke colony ini')} className="mt-auto" onClick={onOpenQuickAddSticker} />
      )}
    </aside>
  )
}
