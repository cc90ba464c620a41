import { createLiveValue } from '@/core/liveValue'

/** An activity covers the window, and with it the chat beside it. */
export const isInCinema = createLiveValue<boolean>(false)
