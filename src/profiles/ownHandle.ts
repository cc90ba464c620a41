import type { CurrentUser } from '@/core/records'
import { usernameInMail } from '@/core/services/personFields'

/** Without an "@"; the empty text when the record tells none. */
export const ownHandle = ({ username, email }: CurrentUser): string => username || usernameInMail(email)
