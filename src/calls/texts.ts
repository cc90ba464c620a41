import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '@/ui/texts'

const texts = defineTexts({
  'Buka Aktivitas': ['', 'Open activities'],
  'Masuk ke Quorvane untuk menggunakan aktivitas dan aplikasi ini.': ['', 'Sign in to use activities and apps.'],
  'Aktivitas {{name}} diluncurkan! 🚀': ['', '{{name}} is open! 🚀'],
})

declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
