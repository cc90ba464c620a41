import { type Translate, translateIfKnown } from '@/ui/translation/translate'

const known = /^\[(Aktivitas|Gambar|Pesan Suara|Polling|Lampiran|Pesan)(?=(: .+)?\]$)/

/** What stands for a message without text is stored in one language; every reader sees it in their own. */
export const tagIn = (text: string, t: Translate): string => text.replace(known, (_, kind: string) => `[${translateIfKnown(kind, t)}`)
