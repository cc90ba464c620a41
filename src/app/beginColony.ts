import type { RequireAuth } from '@/core/session/RequireAuth'
import { announce } from '@/core/windowEvents'
import type { Translate } from '@/ui/translation/translate'

/** Opens the dialog that founds or joins a colony, after a sign-in where one is missing. */
export const beginColony = (requireAuth: RequireAuth, t: Translate) =>
  requireAuth(
    () => announce('quorvane_open_create_colony'),
    t('Buat Colony Komunitas'),
    t('Masuk ke Quorvane untuk membuat colony komunitas Anda sendiri.'),
  )
