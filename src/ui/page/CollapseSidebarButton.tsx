/*
 * Draws an icon button with a tooltip, seen from the `lg` width upwards, and passes its click on
 * to the owner. Ctrl+B is only named here, in the tooltip and in the label; the keys themselves
 * aren't listened for.
 */
import { PanelLeftClose } from 'lucide-react'
import { IconButton } from '../IconButton'
import { Tooltip } from '../Tooltip'
import { useTranslation } from '../texts'

/** Folds the sidebar away where it stands beside the page. */
export function CollapseSidebarButton({ onClick }: { onClick(): void }) {
  const { t } = useTranslation()
  const hint = (
    <span className="flex items-center gap-2">
      {t('Tutup Sidebar')}
      <kbd className="rounded-sm border border-line px-1 font-mono text-3xs text-quiet">Ctrl+B</kbd>
    </span>
  )
  return (
    <Tooltip label={hint} side="right" delay={200}>
      <IconButton
        icon={PanelLeftClose}
        label={t('Tutup Sidebar (Ctrl+B)')}
        title={undefined}
        className="max-lg:hidden"
        iconClassName="size-4.5"
        onClick={onClick}
      />
    </Tooltip>
  )
}
