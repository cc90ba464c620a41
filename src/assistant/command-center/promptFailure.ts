import type { KnownText } from '@/core/KnownText'
import { createLiveValue } from '@/core/liveValue'

/** Why the latest question has no answer. It stands above the prompt until the next one, also for who comes back to this screen. */
export const promptFailure = createLiveValue<KnownText | null>(null)
