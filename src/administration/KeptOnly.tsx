import { useTranslation } from './texts'

/** Beside choices that promise protection, as long as nothing acts on them: somebody may rely on them. `rules` names them where only some are meant. */
export function KeptOnly({ rules }: { rules?: string[] }) {
  const { t } = useTranslation()
  const names = rules?.map((rule) => `“${rule}”`).join(', ')
  return (
    <span className="mt-1 block text-warn-text">
      {names ? t('Baru disimpan, belum dijalankan layanan: {{names}}.', { names }) : t('Baru disimpan: layanan belum menjalankannya.')}
    </span>
  )
}
