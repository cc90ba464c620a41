/*
 * Places edit and delete buttons over a quest's picture, each shown only when its action is
 * supplied.
 */
import { Pencil, Trash2 } from 'lucide-react'
import type { Quest } from '@/core/records'
import { IconButton } from '@/ui/IconButton'
import { useTranslation } from '../texts'
import type { QuestActions } from './questActions'

const onPicture = 'bg-black/60 text-white hover:bg-black/80 hover:text-white'

/** For administrators, on the quest's picture. */
export function QuestTools({ quest, actions: { edit, remove } }: { quest: Quest; actions: QuestActions }) {
  // The span is positioned absolutely, so the element around it has to be positioned, as the
  // picture wrapper in QuestCard is with "relative". Otherwise the buttons would land in the
  // corner of some outer element.
  const { t } = useTranslation()
  return (
    <span className="absolute top-2 right-2 flex gap-1">
      {edit && <IconButton icon={Pencil} size="icon-xs" label={t('Edit Misi')} className={onPicture} onClick={() => edit(quest)} />}
      {remove && <IconButton icon={Trash2} size="icon-xs" label={t('Hapus Misi')} className={onPicture} onClick={() => remove(quest)} />}
    </span>
  )
}
