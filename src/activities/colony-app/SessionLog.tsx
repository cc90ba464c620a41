import { useEffect, useRef } from 'react'
import { useTranslation } from '../texts'

/** What happened here, the newest line in view. */
export function SessionLog({ lines }: { lines: string[] }) {
  const { t } = useTranslation()
  const list = useRef<HTMLOListElement>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new line moves the list
  useEffect(() => {
    if (list.current) list.current.scrollTop = list.current.scrollHeight
  }, [lines])
  return (
    <section className="rounded-xl border border-line bg-card p-4">
      <h4 className="text-sm/5 font-semibold">{t('Aktivitas Sesi')}</h4>
      <ol ref={list} className="mt-2 h-80 overflow-y-auto font-mono text-xs/5 wrap-anywhere text-quiet">
        {lines.map((line, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: lines repeat, and only ever come at the end
          <li key={at}>{line}</li>
        ))}
      </ol>
    </section>
  )
}
