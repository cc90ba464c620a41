/*
 * Shows the profile of one person beside a direct conversation, from the picture and name down to
 * what they wrote about themselves. It keeps no state and loads nothing: all it shows comes from
 * the given person.
 */
import { MessageCircleHeart, X } from 'lucide-react'
import type { Person } from '@/core/records'
import { IconButton } from '@/ui/IconButton'
import { UserAvatar } from '@/ui/people/UserAvatar'
import type { Translate } from '@/ui/translation/translate'

/**
 * The translation comes in as a prop, unlike in the panels that call useTranslation themselves, so
 * the caller must pass it.
 */
type PeerPanelProps = { person: Person; onClose(): void; t: Translate }

/** Who the other person of a direct conversation is. */
export function PeerPanel({ person: { name, username, avatar, status, customStatus, bio }, onClose, t }: PeerPanelProps) {
  // Only the picture, which also shows the status, and the name are always drawn; username, custom
  // status and bio each vanish with their spacing when empty. The bio keeps its line breaks, but
  // runs of spaces shrink to one.
  return (
    <aside className="flex h-full min-h-0 flex-col" aria-label={t('Profil')}>
      <header className="flex h-12 shrink-0 items-center border-b border-line pr-2 pl-4">
        <h2 className="flex-1 text-sm font-semibold">{t('Profil')}</h2>
        <IconButton icon={X} label={t('Tutup')} onClick={onClose} />
      </header>
      <div className="min-h-0 flex-1 overflow-y-auto p-5">
        <UserAvatar name={name} imageUrl={avatar} size={80} status={status} showStatus />
        <p className="mt-3 text-lg font-bold wrap-anywhere">{name}</p>
        {username && <p className="text-sm wrap-anywhere text-quiet">@{username}</p>}
        {customStatus && (
          <p className="mt-3 flex gap-2 text-sm wrap-anywhere text-soft">
            <MessageCircleHeart aria-hidden className="mt-0.5 size-4 shrink-0 text-quiet" strokeWidth={1.75} />
            {customStatus}
          </p>
        )}
        {bio && <p className="mt-3 border-t border-line pt-3 text-sm wrap-anywhere whitespace-pre-line text-soft">{bio}</p>}
      </div>
    </aside>
  )
}
