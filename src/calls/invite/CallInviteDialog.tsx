/*
 * Shows a dialog that hands out the link of a call: a sentence about whom the link lets in, the
 * link itself with a copy button, and buttons that pass it on through outside services. The link
 * arrives ready made, and the dialog adds the current video to it for display and for those
 * services. The copy button gets the link without that addition. Channel and colony decide the
 * wording, and a running activity adds its title to the description and the messages.
 */
import { Send, UserPlus } from 'lucide-react'
import { useApp } from '@/activities/catalogue/useApps'
import { isColonyChannel } from '@/core/channelLists'
import type { Channel, Colony } from '@/core/records'
import { settings } from '@/core/settings'
import { Button } from '@/ui/Button'
import { CopyButton } from '@/ui/CopyButton'
import { DialogShell } from '@/ui/DialogShell'
import { Input } from '@/ui/Input'
import { translateIfKnown } from '@/ui/translation/translate'
import { useTranslation } from '../texts'
import { isInvitation, withVideo } from './callLink'
import { shareAddresses } from './shareAddresses'
import { videoIn } from './videoIn'

type CallInviteDialogProps = {
  isOpen: boolean
  onClose(): void
  channel: Channel
  /**
   * Without it a colony channel does not count as an invitation, because that takes an invite code
   * or a public colony.
   */
  activeColony?: Colony
  activeAppId: string | null
  /**
   * Has to be an absolute address, since withVideo parses it with new URL, which throws on
   * anything else.
   */
  link: string
}

export default function CallInviteDialog({ isOpen, onClose, channel, activeColony, activeAppId, link }: CallInviteDialogProps) {
  const { t } = useTranslation()
  const app = useApp(activeAppId)
  const title = app && translateIfKnown(app.title, t)
  // The video is added only when the link has activity=watch-together and no v yet. A link ending
  // in activity=watch-together then ends in activity=watch-together&v=one for the video "one";
  // other links get no video.
  const shown = withVideo(link, videoIn(channel.id))
  const isForEverybody = isColonyChannel(channel)
  // The order of the cases matters: a direct conversation is settled first, then a colony channel
  // whose colony has no invite code and is not public, and what remains brings in people from
  // outside. Only there does a title change the sentence, so a public colony without an activity
  // gets the last text.
  const text = !isForEverybody
    ? 'Link ini membawa orang-orang dalam percakapan ini langsung ke panggilan. Orang lain tidak dapat masuk.'
    : !isInvitation(channel, activeColony)
      ? 'Link ini membawa anggota colony yang boleh masuk ke channel ini langsung ke panggilan.'
      : title
        ? 'Siapa pun yang membuka link ini bergabung ke colony (atau melamar dulu), lalu masuk ke panggilan dan {{title}} jika boleh.'
        : 'Siapa pun yang membuka link ini bergabung ke colony (atau melamar dulu), lalu masuk ke panggilan jika boleh.'
  return (
    <DialogShell
      open={isOpen}
      onOpenChange={onClose}
      title={t('Undang Teman ke Panggilan')}
      icon={<UserPlus aria-hidden className="size-5 shrink-0 text-link" />}
      description={
        <>
          {isForEverybody ? (activeColony?.name ?? 'Colony') : t('Pesan Langsung')} • {isForEverybody && '#'}
          {channel.name}
          {title && <span className="ml-2 rounded-sm bg-tint px-1.5 py-0.5 text-xs text-link">🎮 {title}</span>}
        </>
      }
      footer={null}
    >
      <p className="text-soft">{t(text, { title: title ?? '' })}</p>
      <CopyRow label={t('Link Panggilan Langsung')} shown={shown} link={link} />
      <QuickShare link={shown} activity={title} />
    </DialogShell>
  )
}

/** A copy outlives the video: whoever comes with it gets the one that runs then. */
function CopyRow({ label, shown, link }: { label: string; shown: string; link: string }) {
  const { t } = useTranslation()
  return (
    <div className="mt-4">
      <p className="mb-1.5 text-sm font-semibold">{label}</p>
      <div className="flex gap-2">
        <Input
          readOnly
          aria-label={label}
          value={shown}
          className="min-w-0 flex-1 font-mono text-xs"
          onClick={(event) => event.currentTarget.select()}
        />
        <CopyButton text={link} label={t('Salin')} variant="default" />
      </div>
    </div>
  )
}

/** Missing where a deployment names no service to share with. */
function QuickShare({ link, activity }: { link: string; activity?: string }) {
  const { t } = useTranslation()
  // The activity phrase brings its own leading space, so the sentence closes up without a gap when
  // nothing runs. The link goes in twice, inside both texts and as a separate value, because
  // Telegram's address carries it in a parameter of its own.
  const shares = shareAddresses(settings.shareOrigins, {
    link,
    whatsapp: t('Halo! Ayo bergabung ke panggilan suara/video saya{{activity}} di Quorvane: {{link}}', {
      activity: activity ? ` ${t('untuk {{name}}', { name: activity })}` : '',
      link,
    }),
    telegram: t('Ayo gabung ke panggilan suara & video Quorvane{{activity}}! {{link}}', {
      activity: activity ? ` ${t('& main {{name}}', { name: activity })}` : '',
      link,
    }),
  })
  // Services with an empty origin have already been dropped from the list, so with none left the
  // heading would stand above nothing.
  if (shares.length === 0) return null
  return (
    <section className="mt-4">
      <h3 className="mb-2 text-sm font-semibold">{t('Atau Bagikan Cepat Melalui')}</h3>
      <div className="grid grid-cols-2 gap-2">
        {shares.map(({ name, address }) => (
          <Button key={name} asChild variant="outline">
            <a href={address} target="_blank" rel="noopener noreferrer">
              <Send aria-hidden />
              {name}
            </a>
          </Button>
        ))}
      </div>
    </section>
  )
}
