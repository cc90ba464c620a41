import { keptHint } from './keptHint'
import { useTranslation } from './texts'

/** Beside choices that promise protection, as long as nothing acts on them: somebody may rely on them. `rules` names them where only some are meant. */
export function KeptOnly({ rules }: { rules?: string[] }) {
  const { t } = useTranslation()
  return (
    <span className="mt-1 block text-warn-text">
      {rules ? (
        <>
          {t('Hanya disimpan, belum dijalankan layanan:')}{' '}
          <span className="text-quiet">{rules.map((rule) => `“${rule.replace(/\.$/, '')}”`).join(', ')}.</span>
        </>
      ) : (
        t(keptHint)
      )}
    </span>
  )
}
