import type { LiveValue } from '@/core/liveValue'
import { KeptWords } from '@/ui/KeptWords'
import type { PollForm } from './pollForm'
import { useTranslation } from './texts'
import { wordsOfPoll } from './wordsOfPoll'

/** The words of a begun poll where none can be posted any more. */
export function KeptPoll({ poll: { read, write, watch } }: { poll: LiveValue<PollForm | null> }) {
  const { t } = useTranslation()
  const words = { read: () => wordsOfPoll(read()), write: () => write(null), watch }
  return <KeptWords title={`${t('Belum terkirim')}: ${t('Polling')}`} words={words} />
}
