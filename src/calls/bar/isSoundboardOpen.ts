import { createLiveValue } from '@/core/liveValue'

/** The bar's button opens it, and a keybind. */
export const isSoundboardOpen = createLiveValue<boolean>(false)
