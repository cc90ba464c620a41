/*
 * Gives a sentence whose key is Indonesian its English wording in second place, and adds the key
 * to the shared Texts interface.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '@/ui/texts'

const texts = defineTexts({
  'Masuk ke Quorvane untuk mengakses dan mengelola pengaturan akun Anda.': [
    '',
    'Sign in to Quorvane to see and manage your account settings.',
  ],
})

declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
