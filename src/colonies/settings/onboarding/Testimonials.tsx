/*
 * Shows one quote at a time with its author, and two buttons that step through the list in a ring.
 * The position is the only state; quote and author are both looked up from it on each render and
 * translated there, so the list itself holds untranslated texts.
 */
import { ChevronLeft, ChevronRight } from 'lucide-react'
import { useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import { IconButton } from '@/ui/IconButton'
import { useTranslation } from '../texts'

const onboardingTestimonials: { quote: KnownText; author: KnownText }[] = [
  {
    quote: 'People used to join, look around and leave. Now they say hello in the right channel within a minute.',
    author: 'Ratna, founder of a book club',
  },
  {
    quote: 'Two questions at the door spared us a hundred repeated answers in the lounge.',
    author: 'Galih, moderator of a cycling community',
  },
  {
    quote: 'Everybody has read the rules before the first message. Our evenings have become much calmer.',
    author: 'Wulan, manager of a game night colony',
  },
]

/**
 * Serves as the modulus for both buttons, so a quote added to or taken from the list needs no
 * other change.
 */
const count = onboardingTestimonials.length

export function Testimonials() {
  const { t } = useTranslation()
  const [index, setIndex] = useState(0)
  // The buttons keep the index between 0 and count - 1. The checks on testimonial below cover a
  // lookup that finds nothing.
  const testimonial = onboardingTestimonials[index]
  // Going back adds count before the remainder is taken, because in JavaScript -1 % 3 is -1 and
  // not 2. With three quotes, back from 0 gives (0 + 3 - 1) % 3 = 2, and forward from 2 gives 3 %
  // 3 = 0.
  return (
    <figure className="flex items-center gap-3 rounded-xl border border-line px-3 py-4">
      <IconButton icon={ChevronLeft} label={t('Sebelumnya')} onClick={() => setIndex((index + count - 1) % count)} />
      <div aria-live="polite" className="flex min-h-16 min-w-0 flex-1 flex-col justify-center text-center">
        <blockquote className="text-sm text-balance text-soft">{testimonial && `“${t(testimonial.quote)}”`}</blockquote>
        <figcaption className="mt-1 text-xs text-quiet">{testimonial && t(testimonial.author)}</figcaption>
      </div>
      <IconButton icon={ChevronRight} label={t('Berikutnya')} onClick={() => setIndex((index + 1) % count)} />
    </figure>
  )
}
