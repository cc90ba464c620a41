/*
 * Shows who hosts and lets people hand that role on or open editing to everybody. What may be
 * pressed is worked out from the shared state and the participants on each render; only whether
 * the popover is open is kept here. A press goes to the given actions, and the new host appears
 * once the state comes back changed. Choosing a host closes the popover, while the switch leaves
 * it open.
 */
import { ChevronDown, Crown } from 'lucide-react'
import { useState } from 'react'
import type { CallParticipant } from '@/core/socketEvents'
import { Button } from '@/ui/Button'
import { Popover, PopoverContent, PopoverTrigger } from '@/ui/Popover'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { Switch } from '@/ui/Switch'
import { Tag } from '@/ui/Tag'
import { useTranslation } from '../texts'
import { isHost, mayEdit, type Watcher, type WatchTogetherState } from './WatchTogetherState'
import type { WatchActions } from './watchActions'

type WatchTogetherHostMenuProps = { state: WatchTogetherState; me: Watcher; participants: CallParticipant[]; actions: WatchActions }

/** Who leads, and whether the others may change the video. Until somebody leads, everybody may do what the host does. */
export function WatchTogetherHostMenu({ state, me, participants, actions }: WatchTogetherHostMenuProps) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  const hasHost = state.hostUserId !== ''
  // Also true for everybody as long as the host id is empty, so this alone doesn't mean that a
  // host exists.
  const mayLead = isHost(state, me.id)
  // Needs both: without hasHost, each person would read that they are hosting before anybody is.
  const isMeHost = hasHost && mayLead
  const host = isMeHost ? me : { name: state.hostUserName, avatar: state.hostUserAvatar }
  // The host may be known by user id or by socket id, so both are compared, here and in the list
  // below.
  const isHostHere = participants.some(({ userId, socketId }) => [userId, socketId].includes(state.hostUserId))
  // While editing is locked and the host is present, others can't claim the role. Once the host is
  // no longer among the participants, anybody can, so a lock doesn't outlive the one who could
  // lift it.
  const mayTakeOver = mayEdit(state, me.id) || !isHostHere
  // This person has a row of their own at the top. Entries under the same name, whatever the case,
  // are left out too, even with another id.
  const others = participants.filter(({ userId, userName }) => userId !== me.id && userName.toLowerCase() !== me.name.toLowerCase())
  // Builds the press handler for a row: the change goes out first, then the popover closes.
  const appoint = (change: () => void) => () => {
    change()
    setIsOpen(false)
  }
  return (
    <Popover open={isOpen} onOpenChange={setIsOpen}>
      <PopoverTrigger asChild>
        <Button type="button" variant="outline" size="sm" className="max-w-60 rounded-full bg-transparent pr-2.5 pl-1">
          {hasHost ? (
            <UserAvatar name={host.name} imageUrl={host.avatar} size={22} />
          ) : (
            <Crown aria-hidden className="ml-1.5 size-3.5 text-quiet" />
          )}
          <span className="truncate text-xs font-normal text-quiet">
            {isMeHost ? (
              <span>
                {t('You are')} <b className="font-semibold text-foreground">{t('hosting')}</b>
              </span>
            ) : (
              t(hasHost ? '{{name}} is hosting' : 'Nobody is hosting yet', { name: host.name })
            )}
          </span>
          <ChevronDown aria-hidden className="size-3.5 text-quiet" />
        </Button>
      </PopoverTrigger>
      <PopoverContent aria-label={t('Select new host:')} align="end" className="z-400 p-3">
        <div className="flex items-start gap-3 text-sm/5">
          <span id="watch-allow-everyone" className="flex-1">
            {t('Allow everyone to edit the playlist and video state')}
          </span>
          <Switch
            aria-labelledby="watch-allow-everyone"
            checked={state.allowEveryoneEdit}
            disabled={!mayLead}
            onCheckedChange={actions.handleToggleAllowEveryone}
          />
        </div>
        <h4 className="mt-3 mb-1 text-xs font-semibold text-quiet">{t('Select new host:')}</h4>
        <ul className="max-h-64 overflow-y-auto">
          <Candidate
            name={`${me.name} (${t('You')})`}
            avatar={me.avatar}
            isHost={isMeHost}
            onAppoint={mayTakeOver ? appoint(actions.handleClaimHost) : undefined}
          />
          {others.map((person) => (
            <Candidate
              key={person.socketId}
              name={person.userName}
              avatar={person.userAvatar}
              isHost={[person.userId, person.socketId].includes(state.hostUserId)}
              onAppoint={mayLead ? appoint(() => actions.handleTransferHost(person)) : undefined}
            />
          ))}
        </ul>
      </PopoverContent>
    </Popover>
  )
}

/**
 * Without onAppoint the row only shows the person: that is how a missing right to appoint arrives
 * here.
 */
type CandidateProps = { name: string; avatar: string | null; isHost: boolean; onAppoint?(): void }

/**
 * The host's row has the tag and no button. Before anybody hosts, no row has the tag, and each one
 * offers the button.
 */
function Candidate({ name, avatar, isHost, onAppoint }: CandidateProps) {
  const { t } = useTranslation()
  return (
    <li className="flex min-h-9 items-center gap-2 pointer-coarse:min-h-11">
      <UserAvatar name={name} imageUrl={avatar} size={24} />
      <span className="min-w-0 flex-1 truncate text-sm">{name}</span>
      {isHost && <Tag className="bg-tint text-link">Host</Tag>}
      {!isHost && onAppoint && (
        <Button type="button" variant="secondary" size="xs" className="pointer-coarse:h-9" onClick={onAppoint}>
          {t('Jadikan Host')}
        </Button>
      )}
    </li>
  )
}
