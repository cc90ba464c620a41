import type { KnownText } from '@/core/KnownText'
import type { Channel, Colony, Onboarding } from '@/core/records'
import type { Translate } from '@/ui/translation/translate'

export type OnboardingQuestion = Onboarding['questions'][number]

const firstRules: KnownText[] = [
  'Bersikap sopan dan saling menghargai sesama anggota.',
  'Dilarang melakukan spam, phishing, atau promosi tanpa izin admin.',
  'Gunakan saluran teks dan suara sesuai dengan fungsinya.',
]

/** What both the managers and the newcomers see where nothing was ever saved. An empty list is something saved. */
function completed(stored: Partial<Onboarding>, channels: Channel[], t: Translate): Omit<Onboarding, 'questions' | 'welcomeMessage'> {
  return {
    enabled: stored.enabled ?? false,
    defaultChannelIds: stored.defaultChannelIds ?? channels.slice(0, 3).map(({ id }) => id),
    rules: stored.rules ?? firstRules.map((rule) => t(rule)),
    requireRulesAgreement: stored.requireRulesAgreement ?? true,
  }
}

const firstQuestion = (t: Translate, options: OnboardingQuestion['options']): OnboardingQuestion[] => [
  { id: 'q1', title: t('Apa yang ingin Anda lakukan di server ini?'), options },
]

/** As managers edit it: what stands here is what the first save stores. */
export function editedOnboarding(colony: Colony, channels: Channel[], t: Translate): Onboarding {
  const onboarding: Partial<Onboarding> = colony.onboarding ?? {}
  const [first, second] = channels.map(({ id }) => id)
  return {
    ...completed(onboarding, channels, t),
    welcomeMessage:
      onboarding.welcomeMessage ??
      t(
        'Hai @member! Colony ini saya buat supaya kita semua punya tempat yang aman untuk terhubung dan berkarya bersama. Senang Anda ada di sini!',
      ),
    questions:
      onboarding.questions ??
      firstQuestion(t, [
        { id: 'opt1', label: t('📚 Diskusi dan belajar bersama rekan'), channelId: first },
        { id: 'opt2', label: t('🎮 Main bareng dan obrolan santai'), channelId: second },
        { id: 'opt3', label: t('🔔 Mendapatkan pengumuman dan berita terbaru'), channelId: first },
      ]),
  }
}

/** As newcomers meet it: nothing stands there as the managers' own words that they haven't written. */
export function shownOnboarding(colony: Colony, channels: Channel[], t: Translate): Onboarding {
  const onboarding: Partial<Onboarding> = colony.onboarding ?? {}
  return {
    ...completed(onboarding, channels, t),
    welcomeMessage: onboarding.welcomeMessage ?? '',
    questions:
      (onboarding.questions && answerable(onboarding.questions)) ??
      firstQuestion(t, [
        { id: 'opt1', label: t('📚 Diskusi dan belajar bersama rekan') },
        { id: 'opt2', label: t('🎮 Main bareng dan ngobrol santai') },
        { id: 'opt3', label: t('🔔 Mendapatkan pengumuman dan berita terbaru') },
      ]),
  }
}

export const toggled = (ids: string[], id: string): string[] => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id])

export const newQuestion = (title: string): OnboardingQuestion => ({ id: `q_${Date.now()}`, title, options: [] })

/** An emptied answer keeps its place while somebody writes there: the next one would else come under their hands. */
export function withAnswer(options: OnboardingQuestion['options'], place: number, label: string): OnboardingQuestion['options'] {
  const next = options.toSpliced(place, 1, { ...(options[place] ?? { id: `opt_${Date.now()}` }), label })
  return next.slice(0, next.findLastIndex((option) => option.label !== '') + 1)
}

/** What newcomers can answer: nothing blank. */
const answerable = (questions: OnboardingQuestion[]): OnboardingQuestion[] =>
  questions
    .map((question) => ({ ...question, options: question.options.filter(({ label }) => label.trim() !== '') }))
    .filter(({ options }) => options.length > 0)
