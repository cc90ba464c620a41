import { X } from 'lucide-react'
import { type LiveValue, useLiveValue } from '@/core/liveValue'
import { CopyButton } from '@/ui/CopyButton'
import { IconButton } from '@/ui/IconButton'
import { useTranslation } from './texts'

/** What was being written in a channel that is gone. */
export function LostWords({ lostWords }: { lostWords: LiveValue<string> }) {
  const { t } = useTranslation()
  const words = useLiveValue(lostWords)
  if (!words) return null
  return (
    <section aria-label={t('Teks dari channel yang sudah tidak ada')} className="flex animate-fade-in items-center gap-1 pr-1 pb-1 pl-3.5">
      <div className="min-w-0 flex-1 text-xs">
        <p className="text-quiet">{t('Teks dari channel yang sudah tidak ada')}</p>
        <p className="truncate text-soft">{words}</p>
      </div>
      <CopyButton text={words} label={t('Salin')} variant="ghost" size="xs" />
      <IconButton icon={X} size="icon-xs" label={t('Tutup')} onClick={() => lostWords.write('')} />
    </section>
  )
}
