import { Pencil } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import type { ConnectedAccount } from '@/core/records'
import { DialogPane } from '@/ui/DialogPane'
import { IconButton } from '@/ui/IconButton'
import { NameplateBackground } from '@/ui/people/NameplateBackground'
import { nameOfNameplate } from '../decorations/finery'
import type { ProfileFields } from '../editor/profileFields'
import { useTranslation } from '../editor/texts'
import { ShareProfileDialog } from '../share/ShareProfileDialog'
import { themeGradient } from '../theme/profileTheme'
import { EditableBio } from './EditableBio'
import { EditableLine } from './EditableLine'
import { PreviewActions } from './PreviewActions'
import { PreviewHeader } from './PreviewHeader'
import { ShownConnections } from './ShownConnections'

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
  const [editing, setEditing] = useState<'pronouns' | 'thought' | 'bio' | null>(null)
  const edit = (what: NonNullable<typeof editing>) => (isEditing: boolean) =>
    setEditing((latest) => (isEditing ? what : latest === what ? null : latest))
  const gradient = themeGradient(fields.theme)
  const hasNameplate = fields.nameplate !== '' && fields.nameplate !== 'none'

  return (
    <article
      aria-label={t('Pratinjau')}
      className="mx-auto w-full max-w-85 overflow-hidden rounded-2xl border border-line bg-card sm:max-w-90 2xl:max-w-95"
      style={gradient ? { backgroundImage: `linear-gradient(${veil}, ${veil}), ${gradient}` } : undefined}
    >
      <PreviewHeader name={name} avatar={avatar} fields={fields} />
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
              <span className="relative block truncate">{hasNameplate ? nameOfNameplate(fields.nameplate) : t('Tag Colony ⌵')}</span>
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
        <PreviewActions userId={userId} onShare={() => setIsSharing(true)} />
        <Fact
          title={t('Tentang Saya')}
          action={<IconButton size="icon-xs" icon={Pencil} label={t('Klik untuk mengubah bio')} onClick={() => setEditing('bio')} />}
        >
          <EditableBio value={fields.bio} onChange={(bio) => onChange({ bio })} isEditing={editing === 'bio'} setIsEditing={edit('bio')} />
        </Fact>
        <Fact title={t('Anggota Sejak')}>
          <p className="text-sm">{memberSince}</p>
        </Fact>
        <Fact title={t('Koneksi')}>
          <ShownConnections connections={connections} />
        </Fact>
      </div>
      <DialogPane isOpen={isSharing} onClose={() => setIsSharing(false)}>
        {isSharing && <ShareProfileDialog profileUser={{ id: userId, name, username }} onClose={() => setIsSharing(false)} />}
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
