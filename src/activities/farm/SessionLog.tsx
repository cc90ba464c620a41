import { ScrollingText } from '@/ui/lists/ScrollingText'
import { useTranslation } from '../texts'

/** What happened here, the newest line in view. */
export function SessionLog({ lines }: { lines: string[] }) {
  const { t } = useTranslation()
  return (
    <section className="rounded-xl border border-line bg-card p-4">
      <h4 className="text-sm/5 font-semibold">{t('Aktivitas Sesi')}</h4>
      <ScrollingText label={t('Aktivitas Sesi')} followed={lines.length} className="mt-2 h-80 font-mono text-xs/5 wrap-anywhere text-quiet">
        <ol>
          {lines.map((line, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: lines repeat, and only ever come at the end
            <li key={at}>{line}</li>
          ))}
        </ol>
      </ScrollingText>
    </section>
  )
}
