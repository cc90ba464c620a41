import { ExternalLink, Palette, Pencil } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import type { ConnectedAccount } from '@/core/records'
import { Button } from '@/ui/Button'
import { DialogPane } from '@/ui/DialogPane'
import { IconButton } from '@/ui/IconButton'
import { NameplateBackground } from '@/ui/people/NameplateBackground'
import { Textarea } from '@/ui/Textarea'
import { nameOfNameplate } from '../decorations/finery'
import type { ProfileFields } from '../editor/profileFields'
import { useTranslation } from '../editor/texts'
import { StyledName } from '../name-style/StyledName'
import { ShareProfileDialog } from '../share/ShareProfileDialog'
import { themeGradient } from '../theme/profileTheme'
import { BannerGround } from './BannerGround'
import { CardAvatar } from './CardAvatar'
import { CardMenu } from './CardMenu'
import { EditableLine } from './EditableLine'

type ProfileCardPreviewProps = {
  userId: string
  currentUserName: string
  /** By which others find the person. */
  username: string
  /** The face in use. */
  avatar?: string | null
  fields: ProfileFields
  onChange(change: Partial<ProfileFields>): void
  connections: ConnectedAccount[]
  memberSince: string
}

const badges = [
  { emoji: '⛰️', title: 'Penjelajah' },
  { emoji: '📷', title: 'Pemotret' },
  { emoji: '🌱', title: 'Perintis' },
  { emoji: '☕', title: 'Teman Ngopi' },
] as const

const veil = 'color-mix(in srgb, var(--card) 66%, transparent)'

/** The card as others see it. It keeps no text: every key goes to the editor. */
export function ProfileCardPreview(props: ProfileCardPreviewProps) {
  const { userId, currentUserName: name, username, avatar, fields, onChange, connections, memberSince } = props
  const { t } = useTranslation()
  const [isSharing, setIsSharing] = useState(false)
  const [isPressed, setIsPressed] = useState(false)
  const [editing, setEditing] = useState<'pronouns' | 'thought' | 'bio' | null>(null)
  const edit = (what: NonNullable<typeof editing>) => (isEditing: boolean) =>
    setEditing((latest) => (isEditing ? what : latest === what ? null : latest))
  const gradient = themeGradient(fields.theme)
  const hasNameplate = fields.nameplate !== '' && fields.nameplate !== 'none'
  const shownConnections = connections.filter(({ displayOnProfile }) => displayOnProfile !== false)

  return (
    <article
      aria-label={t('Pratinjau')}
      className="mx-auto w-full max-w-85 overflow-hidden rounded-2xl border border-line bg-card sm:max-w-90 2xl:max-w-95"
      style={gradient ? { backgroundImage: `linear-gradient(${veil}, ${veil}), ${gradient}` } : undefined}
    >
      <header className="relative flex h-44 flex-col justify-end px-4.5 pb-1 sm:h-48">
        <BannerGround color={fields.bannerColor || '#1e1f22'} url={fields.bannerUrl} />
        {fields.profileEffect.startsWith('http') && (
          <img src={fields.profileEffect} alt="" className="absolute inset-0 size-full object-cover opacity-80 mix-blend-screen" />
        )}
        <span className="absolute top-3 right-3 flex items-center gap-1.5 rounded-md bg-black/60 px-2 py-1 text-xs font-medium text-white">
          <Palette aria-hidden className="size-3.5" />
          {t('Tema Profil')}
        </span>
        <div className="relative flex items-center gap-3">
          <div className="min-w-0 flex-1">
            <h3 className="flex text-lg/7 font-bold">
              <StyledName styleText={fields.displayNameStyle} className="truncate">
                {name}
              </StyledName>
            </h3>
            <p className="truncate text-sm text-soft">@{name.toLowerCase().replace(/\s+/g, '')}</p>
          </div>
          <CardAvatar
            name={name}
            picture={avatar}
            decoration={fields.avatarDecoration}
            frame={fields.profileFrame}
            effect={fields.profileEffect}
          />
        </div>
      </header>
      <div className="space-y-4 p-4.5 pt-3">
        <div className="flex flex-wrap items-center justify-between gap-2">
          <div className="flex max-w-full items-center gap-2">
            <EditableLine
              label={t('Kata ganti')}
              value={fields.pronouns}
              onChange={(pronouns) => onChange({ pronouns })}
              isEditing={editing === 'pronouns'}
              setIsEditing={edit('pronouns')}
              invitation={t('Tambah kata ganti')}
              placeholder={t('e.g. they/them')}
              maxLength={60}
              className="shrink-0"
            />
            <span aria-hidden className="text-quiet">
              •
            </span>
            <span className="relative min-w-0 rounded-md bg-press px-2 py-0.5 text-xs font-medium">
              {hasNameplate && <NameplateBackground nameplateId={fields.nameplate} className="rounded-md opacity-40" />}
              <span className="relative block truncate">{hasNameplate ? nameOfNameplate(fields.nameplate) : t('Server Tag ⌵')}</span>
            </span>
          </div>
          <EditableLine
            label={t('Klik untuk mengubah status')}
            mark="💭"
            value={fields.statusThought}
            onChange={(statusThought) => onChange({ statusThought })}
            isEditing={editing === 'thought'}
            setIsEditing={edit('thought')}
            invitation={t('Tambah status...')}
            maxLength={100}
            className="shrink-0 rounded-full bg-press px-2.5 py-1"
          />
        </div>
        <ul className="flex gap-1.5">
          {badges.map(({ emoji, title }) => (
            <li key={title} title={t(title)} className="grid size-6.5 place-items-center rounded-full bg-press text-xs">
              {emoji}
            </li>
          ))}
        </ul>
        <div className="space-y-1.5">
          <div className="flex gap-2">
            <Button
              type="button"
              variant="secondary"
              size="sm"
              className="flex-1 bg-press hover:bg-hover"
              onClick={() => setIsPressed(true)}
            >
              {t('Pesan ke orang ini')}
            </Button>
            <CardMenu userId={userId} onShare={() => setIsSharing(true)} />
          </div>
          {isPressed && (
            <p role="status" className="text-xs text-soft">
              {t('Pratinjau profil: Tombol ini memungkinkan pengguna lain mengirim pesan langsung ke akun Anda.')}
            </p>
          )}
        </div>
        <Fact
          title={t('Tentang Saya')}
          action={<IconButton size="icon-xs" icon={Pencil} label={t('Klik untuk mengubah bio')} onClick={() => setEditing('bio')} />}
        >
          {editing === 'bio' ? (
            <Textarea
              autoFocus
              rows={2}
              aria-label={t('Tentang Saya')}
              placeholder={t('Tulis sesuatu tentang diri Anda...')}
              maxLength={2000}
              value={fields.bio}
              onChange={({ target }) => onChange({ bio: target.value })}
              onFocus={({ target }) => target.setSelectionRange(target.value.length, target.value.length)}
              onBlur={() => edit('bio')(false)}
            />
          ) : (
            <button
              type="button"
              title={t('Klik untuk mengubah bio')}
              onClick={() => setEditing('bio')}
              className="block w-full text-left text-sm wrap-anywhere whitespace-pre-line"
            >
              {fields.bio || <span className="text-soft italic">{t('(Belum ada bio - klik untuk menambahkan)')}</span>}
            </button>
          )}
        </Fact>
        <Fact title={t('Anggota Sejak')}>
          <p className="text-sm">{memberSince}</p>
        </Fact>
        <Fact title={t('Koneksi')}>
          {shownConnections.length === 0 && <p className="text-sm text-soft">{t('Belum ada akun eksternal yang dihubungkan.')}</p>}
          <ul className="space-y-1">
            {shownConnections.map(({ id, icon, accountName, platformName }) => (
              <li key={id} className="flex items-center gap-3 rounded-lg bg-hover px-2.5 py-1.5">
                <span aria-hidden>{icon || '🔗'}</span>
                <span className="min-w-0 flex-1">
                  <span className="block truncate text-sm font-medium">{accountName}</span>
                  <span className="block truncate text-xs text-soft">{platformName}</span>
                </span>
                <ExternalLink aria-hidden className="size-3.5 shrink-0 text-soft" />
              </li>
            ))}
          </ul>
        </Fact>
      </div>
      <DialogPane isOpen={isSharing} onClose={() => setIsSharing(false)}>
        {isSharing && <ShareProfileDialog profileUser={{ id: userId, name, username, avatar }} onClose={() => setIsSharing(false)} />}
      </DialogPane>
    </article>
  )
}

const Fact = ({ title, action, children }: { title: string; action?: ReactNode; children: ReactNode }) => (
  <section>
    <div className="flex min-h-6 items-center justify-between">
      <h4 className="text-xs font-medium text-soft">{title}</h4>
      {action}
    </div>
    {children}
  </section>
)
