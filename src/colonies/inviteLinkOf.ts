import { homeColonyId } from '@/core/localCache'
import type { Colony } from '@/core/records'

/** Opens the colony for whoever gets it. */
export const inviteLinkOf = (colony?: Colony): string =>
  `${window.location.origin}/messages?invite=${encodeURIComponent(colony?.inviteCode || colony?.id || homeColonyId)}`
