/*
 * Draws the colony's card from the unsaved profile fields and tags, with the stored colony
 * standing in where a text is blank. Everything is worked out anew on each render, so the card
 * follows the typing. The member list supplies the founding month and both counts, and a click on
 * the picture is passed up through onChangePicture.
 */
import { Camera, Check } from 'lucide-react'
import type { Colony, Person } from '@/core/records'
import { HubIcon } from '@/ui/people/HubIcon'
import { Tooltip } from '@/ui/Tooltip'
import { bannerStyle } from '../../colonyBanner'
import { useTranslation } from '../texts'
import { bannerOf } from './colonyBannerPresets'
import { foundedIn, type ProfileFields, traitCount, withoutBlanks } from './profileFields'

/**
 * The colony is the stored record, while profile and tags already contain the unsaved edits. The
 * tags are the whole list, not just the ones shown as traits.
 */
type ColonyPreviewProps = { colony: Colony; profile: ProfileFields; tags: string[]; members: Person[]; onChangePicture(): void }

/** The colony's card as it will look once the changes are saved. */
export function ColonyPreview({ colony, profile, tags, members, onChangePicture }: ColonyPreviewProps) {
  const { t } = useTranslation()
  // A name of nothing but spaces counts as empty, so the stored name stays on the card while the
  // field is being cleared and retyped. The icon below gets the same name.
  const name = profile.name.trim() || colony.name
  const description = profile.description || colony.description
  // withTrait leaves an empty string in a slot that was skipped, and without the filter it would
  // show as a chip with a bare #. From ['chess', '', 'tea'] come two chips.
  const traits = withoutBlanks(tags.slice(0, traitCount))
  // Members without a joinedAt are passed over. The line below appears only if a non-empty text
  // comes back.
  const founded = foundedIn(members, t)
  // A member without a status counts as offline. With one member online, one offline and one
  // without a status the result is 1, and with nobody online it is 1 as well, because of the
  // fallback.
  const online = members.filter(({ status }) => status && status !== 'offline').length || 1 // whoever looks at it is here
  // The member count has the same floor of 1, so an empty list reads as one member, in the
  // singular. Traits are trimmed only for display here; the draft keeps the spaces, so somebody
  // can go on typing a second word.
  return (
    <aside className="w-full max-w-80 shrink-0 overflow-hidden rounded-xl border border-line bg-card lg:sticky lg:top-0 lg:w-72">
      <div className="h-24" style={bannerStyle(bannerOf(profile.color).color)} />
      <div className="px-4 pb-4">
        <Tooltip label={t('Klik untuk mengganti foto colony')}>
          <button
            type="button"
            aria-label={t('Klik untuk mengganti foto colony')}
            onClick={onChangePicture}
            className="group relative -mt-8 grid size-16 place-items-center disabled:pointer-events-none overflow-hidden rounded-2xl bg-sidebar-accent ring-4 ring-card"
          >
            <HubIcon hub={{ id: colony.id, name, iconUrl: profile.iconUrl }} className="rounded-2xl text-lg" />
            <span className="absolute inset-0 grid place-items-center content-center gap-0.5 bg-black/60 text-2xs font-semibold text-white opacity-0 transition-opacity group-hover:opacity-100 group-focus-visible:opacity-100">
              <Camera aria-hidden className="size-4" />
              {t('Ganti')}
            </span>
          </button>
        </Tooltip>
        <p className="mt-2.5 flex items-center gap-1.5 text-base/5 font-bold">
          <span className="line-clamp-2 wrap-anywhere">{name}</span>
          {colony.verified && (
            <span
              role="img"
              title={t('Colony terverifikasi')}
              aria-label={t('Colony terverifikasi')}
              className="grid size-4 shrink-0 place-items-center rounded-full bg-fill text-primary-foreground"
            >
              <Check aria-hidden className="size-2.5" strokeWidth={4} />
            </span>
          )}
        </p>
        <p className="mt-1 flex flex-wrap items-center gap-x-1.5 text-xs text-quiet tabular-nums">
          <span className="size-2 rounded-full bg-ok" />
          <span>{`${online} ${t('Online')}`}</span>
          <span aria-hidden>•</span>
          <span>{`${members.length || 1} ${t(members.length > 1 ? 'Members' : 'Member')}`}</span>
        </p>
        {founded && <p className="text-xs text-quiet">{t('Est. {{month}}', { month: founded })}</p>}
        {traits.length > 0 && (
          <ul className="mt-3 flex flex-wrap gap-1.5">
            {traits.map((trait, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: two traits may read the same while they are typed
              <li key={index} className="max-w-full truncate rounded-full bg-press px-2 text-xs/5.5 font-medium">
                {`#${trait.trim()}`}
              </li>
            ))}
          </ul>
        )}
        {description && <p className="mt-3 line-clamp-3 text-sm wrap-anywhere text-soft">{description}</p>}
      </div>
    </aside>
  )
}
