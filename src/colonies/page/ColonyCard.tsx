/*
 * Shows one colony as a card with its cover, name, description, tags, counts and a single button
 * that either opens or joins it. The card keeps no state and sends no request: its parent says
 * whether the colony is joined, being joined or was refused, and gets the press back through a
 * callback.
 */
import { ArrowRight, BadgeCheck, UsersRound } from 'lucide-react'
import type { Colony } from '@/core/records'
import { Button } from '@/ui/Button'
import { Card } from '@/ui/Card'
import { FormProblem } from '@/ui/FormProblem'
import { useTranslation } from '../texts'
import { unsentStanding } from '../unsentStanding'
import { ColonyCover } from './ColonyCover'

/**
 * `isJoined` picks the callback: `onOpen` with the id for a joined colony, `onJoin` with the whole
 * record for another. Without `onJoin` the button of a colony that isn't joined is disabled, while
 * a joined one can still be opened.
 */
type ColonyCardProps = {
  colony: Colony
  isJoined?: boolean
  isJoining?: boolean
  /** Why the last attempt to join was refused. */
  problem?: string
  /** Missing while another colony is being joined. */
  onJoin?(colony: Colony): void
  onOpen(colonyId: string): void
}

/** The button answers to a press anywhere on the card. */
export function ColonyCard({ colony, isJoined = false, isJoining = false, problem, onJoin, onOpen }: ColonyCardProps) {
  const { t } = useTranslation()
  // The empty default lets a colony without tags skip the tag list. Of the tags, the first three
  // are drawn, in a row of fixed height that hides whatever wraps onto a second line.
  const { name, description, tags = [], verified, membersCount } = colony
  // A missing count is shown as 1, while a stored 0 stays 0, because `??` replaces only null and
  // undefined.
  const people = membersCount ?? 1
  // `relative` on the card and `static` on the button belong together: the button's `after` layer
  // stretches to the nearest positioned ancestor. If the button were positioned itself, the layer
  // would shrink to its size and the rest of the card would stop reacting. A colony with
  // `delivery` set shows the text of `unsentStanding` in place of its description. The button's
  // label includes the name, since many cards side by side would otherwise sound alike to a screen
  // reader.
  return (
    <Card className="relative flex min-w-0 flex-col overflow-hidden bg-card transition-colors hover:border-edge">
      <ColonyCover colony={colony} />
      <div className="flex min-h-0 flex-1 flex-col gap-1.5 px-3 pb-3">
        <h3 className="flex items-center gap-1 text-sm font-semibold">
          <span className="truncate" title={name}>
            {name}
          </span>
          {verified && (
            <span title={t('Terverifikasi')} className="shrink-0 text-ok-text">
              <BadgeCheck aria-label={t('Terverifikasi')} className="size-4" />
            </span>
          )}
        </h3>
        <p className="line-clamp-2 text-xs/4.5 wrap-anywhere text-quiet">
          {colony.delivery ? unsentStanding(colony, t) : description || t('Belum ada deskripsi.')}
        </p>
        {tags.length > 0 && (
          <ul className="flex h-4.5 flex-wrap gap-x-2 overflow-hidden text-2xs font-medium text-link">
            {tags.slice(0, 3).map((tag) => (
              <li key={tag} className="max-w-full truncate">
                #{tag}
              </li>
            ))}
          </ul>
        )}
        <FormProblem isPlain text={problem} />
        <footer className="mt-auto flex flex-col gap-2 pt-1.5 sm:flex-row sm:flex-wrap sm:items-center sm:justify-between">
          <p className="flex items-center gap-1.5 text-2xs font-medium text-quiet tabular-nums">
            <span className="size-2 rounded-full bg-ok" />
            <span title={t('Online')}>
              <span>{colony.onlineCount ?? Math.max(1, people)}</span> <span className="sr-only">{t('Online')}</span>
            </span>
            <span aria-hidden>•</span>
            <UsersRound aria-hidden className="size-3.25" />
            <span title={t('Anggota')}>
              <span>{people}</span> <span className="sr-only">{t('Anggota')}</span>
            </span>
          </p>
          <Button
            type="button"
            size="sm"
            variant={isJoined ? 'secondary' : 'default'}
            loading={isJoining}
            disabled={!isJoined && !onJoin}
            aria-label={`${t(isJoined ? 'Buka Colony' : 'Gabung')} ${name}`}
            onClick={() => (isJoined ? onOpen(colony.id) : onJoin?.(colony))}
            className="static h-7 px-2.5 text-xs after:absolute after:inset-0 active:not-disabled:scale-100"
          >
            {t(isJoined ? 'Buka Colony' : 'Gabung')}
            {isJoined && <ArrowRight aria-hidden className="size-3.5" />}
          </Button>
        </footer>
      </div>
    </Card>
  )
}
