/*
 * Lists colonies to choose from in a frame that can be closed. A click passes the whole colony to
 * onChoose and does nothing else: storing it and closing the frame are left to the parent.
 */
import type { Colony } from '@/core/records'
import { useTranslation } from '../editor/texts'
import { ColonyPicture } from './ColonyPicture'
import { FormFrame } from './WidgetCard'

type ColonyChooserProps = { colonies: Colony[]; onChoose(colony: Colony): void; onClose(): void }

/**
 * Rows are keyed by id, so two colonies may share a name. With no colonies a sentence says so
 * above the empty list, and the frame can still be closed.
 */
export function ColonyChooser({ colonies, onChoose, onClose }: ColonyChooserProps) {
  const { t } = useTranslation()
  return (
    <FormFrame title={t('Pilih Komunitas Unggulan')} onClose={onClose}>
      {colonies.length === 0 && <p className="text-sm text-quiet">{t('Anda belum bergabung dengan komunitas apapun.')}</p>}
      <ul className="-mx-1.5 max-h-52 overflow-y-auto">
        {colonies.map((colony) => (
          <li key={colony.id}>
            <button
              type="button"
              onClick={() => onChoose(colony)}
              className="flex h-11 w-full items-center gap-3 rounded-lg px-1.5 text-left -outline-offset-2 hover:bg-hover"
            >
              <ColonyPicture name={colony.name} url={colony.iconUrl} className="size-8" />
              <span className="min-w-0 flex-1 truncate text-sm font-medium">{colony.name}</span>
              <span className="rounded-md bg-press px-2 py-1 text-xs font-medium">{t('Pilih')}</span>
            </button>
          </li>
        ))}
      </ul>
    </FormFrame>
  )
}
