import type { KnownText } from '@/core/KnownText'
import { useTranslation } from './texts'

type KeptOnlyProps = {
  isQuiet?: boolean
  /** Those that are meant, where others beside them do act. */
  rules?: KnownText[]
}

/** What a setting with `isKept` says. By itself it stands within other words, or speaks for several at once. */
export function KeptOnly({ isQuiet, rules }: KeptOnlyProps) {
  const { t } = useTranslation()
  return (
    <span className={isQuiet ? undefined : 'mt-1 block text-warn-text'}>
      {rules ? (
        <>
          {t('Hanya disimpan, belum dijalankan layanan:')}{' '}
          <span className="text-quiet">{rules.map((rule) => `“${t(rule).replace(/\.$/, '')}”`).join(', ')}.</span>
        </>
      ) : (
        t('Hanya disimpan; layanan belum menjalankannya.')
      )}
    </span>
  )
}
