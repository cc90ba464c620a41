/*
 * Shows the profile card inside the editor and lets pronouns, status and bio be written in place.
 * The values come from fields and each change goes back through onChange, so the card redraws when
 * the parent passes new fields. Its own state is only which text is being edited and whether the
 * share dialog is open. Header, tags, menu and editable texts are separate components that it
 * wires to this state.
 */
import { Pencil } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import { useOwnPresence } from '@/core/services/ownProfile'
import { DialogPane } from '@/ui/DialogPane'
import { IconButton } from '@/ui/IconButton'
import type { ProfileFields } from '../editor/profileFields'
import { useTranslation } from '../editor/texts'
import { ShareProfileDialog } from '../share/ShareProfileDialog'
import { themeGround } from '../theme/profileTheme'
import { CardMenu } from './CardMenu'
import { EditableBio } from './EditableBio'
import { EditableLine } from './EditableLine'
import { ProfileHeader, standingOf } from './ProfileHeader'
import { ProfileTags } from './ProfileTags'

type ProfileCardPreviewProps = {
  /**
   * Used for copying and sharing the ID, not shown on the card.
   */
  userId: string
  /**
   * The display name; the handle beneath it comes from username.
   */
  currentUserName: string
  /** By which others find the person. */
  username: string
  /** The face in use. */
  avatar?: string | null
  fields: ProfileFields
  /**
   * Carries only the changed field, such as { bio }, so the receiver has to merge it into the
   * rest.
   */
  onChange(change: Partial<ProfileFields>): void
  /** On the whole service. */
  role?: string
  /**
   * Shown as it comes, so it must already be formatted.
   */
  memberSince: string
}

/** The card as others see it. It keeps no text: every key goes to the editor. */
export function ProfileCardPreview(props: ProfileCardPreviewProps) {
  const { userId, currentUserName: name, username, avatar, fields, onChange, role, memberSince } = props
  const { t } = useTranslation()
  const presence = useOwnPresence()
  const [isSharing, setIsSharing] = useState(false)
  // One value for three texts, so no two can be open at once.
  const [editing, setEditing] = useState<'pronouns' | 'thought' | 'bio' | null>(null)
  // An end counts only for the text that is still open. If 'bio' has been opened and the end of
  // 'pronouns' arrives afterwards, latest is 'bio' and stays; a plain null would close the field
  // just opened. The updater form matters, as blur and click can follow each other before a
  // render.
  const edit = (what: NonNullable<typeof editing>) => (isEditing: boolean) =>
    setEditing((latest) => (isEditing ? what : latest === what ? null : latest))

  // backgroundImage lies over the bg-card colour, which shows wherever the theme leaves it free.
  // The share dialog is mounted only while isSharing holds, so it starts with fresh state each
  // time.
  return (
    <article
      aria-label={t('Pratinjau')}
      className="mx-auto w-full max-w-85 overflow-hidden rounded-2xl border border-line bg-card [--face-ring:var(--card)] sm:max-w-90 2xl:max-w-95"
      style={{ backgroundImage: themeGround(fields.theme) }}
    >
      <ProfileHeader
        name={name}
        handle={<p className="truncate text-xs">{`@${username}`}</p>}
        picture={avatar}
        status={presence}
        standing={standingOf(role)}
        look={fields}
      />
      <div className="space-y-4 px-4 py-3">
        <div className="flex items-center justify-between gap-2">
          <ProfileTags
            pronouns={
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
            }
            nameplate={fields.nameplate}
          />
          <CardMenu userId={userId} onShare={() => setIsSharing(true)} />
        </div>
        <EditableLine
          label={t('Klik untuk mengubah status')}
          mark="💬"
          value={fields.statusThought}
          onChange={(statusThought) => onChange({ statusThought })}
          isEditing={editing === 'thought'}
          setIsEditing={edit('thought')}
          invitation={t('Tambah status...')}
          maxLength={100}
          className="max-w-full text-sm italic"
        />
        <Fact
          title={t('Tentang Saya')}
          action={<IconButton size="icon-xs" icon={Pencil} label={t('Klik untuk mengubah bio')} onClick={() => setEditing('bio')} />}
        >
          <EditableBio value={fields.bio} onChange={(bio) => onChange({ bio })} isEditing={editing === 'bio'} setIsEditing={edit('bio')} />
        </Fact>
        <Fact title={t('Anggota Sejak')}>
          <p className="text-sm">{memberSince}</p>
        </Fact>
      </div>
      <DialogPane isOpen={isSharing} onClose={() => setIsSharing(false)}>
        {isSharing && <ShareProfileDialog profileUser={{ id: userId, name, username }} onClose={() => setIsSharing(false)} />}
      </DialogPane>
    </article>
  )
}

/**
 * min-h-6 keeps the heading row at least that high with or without an action, so the sections line
 * up alike.
 */
const Fact = ({ title, action, children }: { title: string; action?: ReactNode; children: ReactNode }) => (
  <section>
    <div className="flex min-h-6 items-center justify-between">
      <h4 className="text-xs font-medium text-soft">{title}</h4>
      {action}
    </div>
    {children}
  </section>
)
