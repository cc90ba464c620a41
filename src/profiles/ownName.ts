/*
 * Takes the first non-empty name: full name, mail name, then the placeholder.
 */
import type { CurrentUser } from '@/core/records'
import { fullName, nameInMail, unnamedPerson } from '@/core/services/personFields'

export const ownName = (user: CurrentUser): string => fullName(user) || nameInMail(user.email) || unnamedPerson
