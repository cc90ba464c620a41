/*
 * Shows three parts of the greeting, each as a text beside a small picture of the current
 * settings: the first question, the welcome message and the opening channels. Values come from the
 * onboarding passed in, and example texts stand in where a question or an answer is missing. The
 * question and the message are for looking at only, but the channel ticks work and report through
 * `onToggleChannel`.
 */
import { Check, Crown } from 'lucide-react'
import type { ReactNode } from 'react'
import type { Channel, Colony, Onboarding } from '@/core/records'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { useTranslation } from '../texts'
import { ChannelTicks } from './ChannelTicks'

type OnboardingSamplesProps = {
  colony: Colony
  /**
   * What is to be shown, passed apart from `colony`. Only the name is read from the colony, so its
   * own onboarding has no effect here.
   */
  onboarding: Onboarding
  channels: Channel[]
  /**
   * Gets the id of the clicked channel, whether it was ticked or not. The caller works out the new
   * list.
   */
  onToggleChannel(channelId: string): void
}

/** What each part of the greeting does, shown with what is set right now. */
export function OnboardingSamples({ colony, onboarding, channels, onToggleChannel }: OnboardingSamplesProps) {
  const { t } = useTranslation()
  // Undefined when there are no questions, hence the `?.` below. The fallbacks use `||` and not
  // `??`, so an empty title or label is replaced as well. A question with a single answer shows
  // that answer first and the example text second. The channel sample takes the first four
  // channels, so a tick on the fifth is kept in the list but not seen here.
  const question = onboarding.questions[0]
  return (
    <div className="divide-y divide-line">
      <Sample
        title={t('Tanyakan minat anggota baru')}
        text={t(
          'Buat pertanyaan kustom dan biarkan anggota memilih preferensinya saat pertama kali masuk. Praktis dan memberikan sambutan yang personal.',
        )}
      >
        <p className="font-medium wrap-anywhere">{question?.title || t('What do you want to do in this server?')}</p>
        <SampleOption isChosen label={question?.options[0]?.label || t('📚 Diskusi dan belajar bersama rekan')} />
        <SampleOption label={question?.options[1]?.label || t('🎮 Main bareng dan ngobrol santai')} />
      </Sample>
      <Sample
        title={t('Sapa setiap anggota baru dengan pesan hangat')}
        text={t('Tulis pesan sambutan langsung dari pemilik atau tim moderator colony Anda, lengkap dengan panduan orientasi.')}
      >
        <div className="flex gap-3">
          <UserAvatar name={colony.name} size={38} />
          <div className="min-w-0">
            <p className="flex items-center gap-1.5 font-semibold">
              <span className="truncate">{colony.name} Admin</span>
              <Crown aria-hidden className="size-3.5 shrink-0 text-warn-text" />
            </p>
            <p className="line-clamp-5 text-sm wrap-anywhere text-soft">{onboarding.welcomeMessage}</p>
          </div>
        </div>
      </Sample>
      <Sample
        title={t('Tentukan saluran pembuka bagi anggota baru')}
        text={t('Hindari anggota baru merasa kewalahan dengan puluhan saluran. Tampilkan saluran penting terlebih dahulu!')}
      >
        <ChannelTicks channels={channels.slice(0, 4)} tickedIds={onboarding.defaultChannelIds} onToggle={onToggleChannel} />
      </Sample>
    </div>
  )
}

/**
 * Lays the explanation and the example side by side from the `md` width up and stacks them below
 * it. `min-w-0` lets the example shrink inside the grid, without which long unbroken content could
 * widen its column.
 */
function Sample({ title, text, children }: { title: string; text: string; children: ReactNode }) {
  return (
    <section className="grid items-center gap-x-8 gap-y-3 py-6 md:grid-cols-2">
      <div>
        <h4 className="text-base font-semibold text-balance">{title}</h4>
        <p className="mt-1 text-sm text-pretty text-quiet">{text}</p>
      </div>
      <div className="min-w-0 rounded-xl border border-line bg-card p-4 text-sm">{children}</div>
    </section>
  )
}

/**
 * Looks like a choice but is a plain paragraph, so it takes no click or focus. `isChosen` is set
 * by the markup above, on the first option, and doesn't reflect any member's answer. Left out, it
 * is false and adds neither the highlight nor the check mark.
 */
function SampleOption({ label, isChosen = false }: { label: string; isChosen?: boolean }) {
  return (
    <p
      className={mergeClassNames(
        'mt-2 flex items-center justify-between gap-3 rounded-lg border border-line px-3 py-2 font-medium',
        isChosen && 'border-link bg-tint',
      )}
    >
      <span className="min-w-0 wrap-anywhere">{label}</span>
      {isChosen && <Check aria-hidden className="size-4 shrink-0 text-link" />}
    </p>
  )
}
