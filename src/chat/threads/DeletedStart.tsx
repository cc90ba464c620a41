import { useTranslation } from '../texts'

/** In place of what a thread or a post began with. */
export function DeletedStart() {
  const { t } = useTranslation()
  return <p className="mt-1 text-sm text-quiet italic">{t('Awal thread ini sudah dihapus.')}</p>
}
