/*
 * Draws one listener as an entry of a list: face, speaking ring, name, and marks for a raised hand
 * and for switched-off headphones. The entry becomes a button when the hand is up and the caller
 * has passed onCallUp; otherwise it is a plain box with the same content.
 */
import { HeadphoneOff } from 'lucide-react'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { useTranslation } from '../texts'
import { faceRing, Speaking } from '../tiles/Speaking'
import type { CallPerson } from '../tiles/useCallPeople'

/**
 * Leaving out onCallUp is how a caller says that the viewer may not moderate; nothing here asks
 * about rights.
 */
type AudienceMemberProps = { person: CallPerson; isHandRaised: boolean /** For moderators. */; onCallUp?(): void }

/** Somebody who listens. A raised hand is the moderators' way to bring them to the speakers. */
export function AudienceMember({ person: { name, imageUrl, voice, isDeafened }, isHandRaised, onCallUp }: AudienceMemberProps) {
  const { t } = useTranslation()
  // Built once and put into either the button or the box, so both look alike when a hand goes up
  // or down.
  const face = (
    <>
      <span className="relative rounded-full">
        <UserAvatar name={name} imageUrl={imageUrl} size={48} />
        <Speaking voice={voice} className={faceRing} />
        {isHandRaised && (
          <span
            role="img"
            aria-label={t('Mengangkat tangan')}
            className="absolute -top-1 -right-2.5 grid size-6.5 place-items-center rounded-full bg-raised text-sm ring-2 ring-background"
          >
            ✋
          </span>
        )}
      </span>
      <span className="flex max-w-full items-center gap-1 px-1 text-xs">
        <span className="truncate">{name}</span>
        {isDeafened && <HeadphoneOff aria-label={t('Tidak mendengar')} className="size-3.5 shrink-0 text-danger-text" />}
      </span>
    </>
  )
  // Shared by both forms, so that the entry keeps its size and place in the grid when it turns
  // into a button.
  const look = 'flex w-full flex-col items-center gap-1.5 rounded-lg py-1.5'
  return (
    <li className="min-w-0">
      {isHandRaised && onCallUp ? (
        <button
          type="button"
          aria-label={t('Panggil {{name}} ke panggung', { name })}
          title={t('Panggil {{name}} ke panggung', { name })}
          onClick={onCallUp}
          className={`${look} hover:bg-press`}
        >
          {face}
        </button>
      ) : (
        <div className={look}>{face}</div>
      )}
    </li>
  )
}
