/*
 * A search box that leads to an existing conversation or starts a new one. The query belongs to
 * the caller; its trimmed form goes to `Results`, which pairs each conversation with its person,
 * filters both groups and lists them under two headings. People who already have a conversation
 * are kept out of the second group. Choosing a row first tells the caller and then closes the
 * dialog.
 */
import { Search, Users } from 'lucide-react'
import type { ReactNode } from 'react'
import { isFoundBy, withoutAt } from '@/core/people'
import type { Channel, CurrentUser, Person } from '@/core/records'
import { Button } from '@/ui/Button'
import { Dialog, DialogContent, DialogDescription, DialogTitle } from '@/ui/Dialog'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { conversationKind } from '../messages/conversationKind'
import { isConversationWith } from './isConversationWith'
import { useTranslation } from './texts'

type DmSearchDialogProps = {
  open: boolean
  onOpenChange(isOpen: boolean): void
  dmSearchQuery: string
  setDmSearchQuery(query: string): void
  dmChannels: Channel[]
  people: Person[]
  currentUser: CurrentUser | null
  onSelectDmChannel(channelId: string): void
  onStartDM(person: Person): void
  /**
   * Without it the row that offers a group isn't drawn.
   */
  onOpenCreateGroupDm?(): void
}

export function DmSearchDialog({
  open,
  onOpenChange,
  dmSearchQuery,
  setDmSearchQuery,
  onOpenCreateGroupDm,
  ...props
}: DmSearchDialogProps) {
  const { t } = useTranslation()
  const close = () => onOpenChange(false)
  // Closes this dialog before the next one is asked for, so that the two aren't requested open
  // together.
  const startGroup = () => {
    close()
    onOpenCreateGroupDm?.()
  }
  return (
    <Dialog open={open} onOpenChange={onOpenChange}>
      <DialogContent showCloseButton={false} className="p-0 sm:p-0">
        <DialogTitle className="sr-only">{t('Cari atau mulai percakapan')}</DialogTitle>
        <DialogDescription className="sr-only">{t('Cari orang atau percakapan.')}</DialogDescription>
        <label className="flex h-14 shrink-0 items-center gap-3 border-b border-line px-4">
          <Search aria-hidden className="size-5 shrink-0 text-quiet" strokeWidth={1.75} />
          <input
            type="text"
            value={dmSearchQuery}
            placeholder={t('Mau pergi ke mana?')}
            aria-label={t('Mau pergi ke mana?')}
            className="h-full min-w-0 flex-1 bg-transparent text-[1rem] outline-none placeholder:text-quiet pointer-coarse:text-[16px]"
            onChange={(event) => setDmSearchQuery(event.target.value)}
          />
        </label>
        {onOpenCreateGroupDm && (
          <div className="flex shrink-0 items-center gap-3 border-b border-line px-4 py-2">
            <span className="min-w-0 flex-1 text-xs text-quiet">{t('Ingin mengobrol bersama beberapa teman?')}</span>
            <Button type="button" variant="secondary" size="sm" onClick={startGroup}>
              <Users aria-hidden />
              {t('Buat Grup')}
            </Button>
          </div>
        )}
        <Results {...props} needle={dmSearchQuery.trim()} onDone={close} />
        <p className="shrink-0 border-t border-line px-4 py-2.5 text-xs text-quiet">
          <span className="font-semibold text-link">Tip:</span> {t('Ketik nama anggota untuk mencari dan memulai percakapan langsung.')}
        </p>
      </DialogContent>
    </Dialog>
  )
}

type ResultsProps = Pick<DmSearchDialogProps, 'dmChannels' | 'people' | 'currentUser' | 'onSelectDmChannel' | 'onStartDM'> & {
  /**
   * The query without spaces at its ends. The input keeps them, or nobody could type a space
   * between two words.
   */
  needle: string
  onDone(): void
}

function Results({ dmChannels, people, currentUser, onSelectDmChannel, onStartDM, needle, onDone }: ResultsProps) {
  const { t } = useTranslation()
  // `person` stays undefined if nobody in `people` belongs to the conversation; the row then makes
  // do with what the channel holds.
  const known = dmChannels.map((channel) => ({
    channel,
    person: people.find(({ id }) => isConversationWith(channel, id, currentUser?.id)),
  }))
  // Either match is enough: a conversation is found by its own name, or by its person when there
  // is one.
  const conversations = known.filter(
    ({ channel, person }) => isFoundBy(needle, { name: channel.name }) || (person && isFoundBy(needle, person)),
  )
  // Built from `known`, not from the filtered `conversations`: somebody whose conversation doesn't
  // match the needle must not turn up as a new contact. The user's own id is in it too, so nobody
  // is offered a new conversation with themselves. An undefined entry matches no person.
  const met = new Set([currentUser?.id, ...known.map(({ person }) => person?.id)])
  const newPeople = people.filter((person) => !met.has(person.id) && isFoundBy(needle, person))
  // Wraps a row's action into a click handler: the choice is reported first, then the dialog
  // closes.
  const open = (act: () => void) => () => {
    act()
    onDone()
  }
  return (
    <div className="h-80 min-h-0 overflow-y-auto p-2">
      <Section title={t('Percakapan Sebelumnya')}>
        {conversations.map(({ channel, person }) => (
          <Row
            key={channel.id}
            face={<ConversationFace channel={channel} person={person} currentUser={currentUser} />}
            name={channel.name}
            person={person}
            onClick={open(() => onSelectDmChannel(channel.id))}
          />
        ))}
      </Section>
      <Section title={t('Mulai Percakapan Baru')}>
        {newPeople.map((person) => (
          <Row
            key={person.id}
            face={<UserAvatar name={person.name} imageUrl={person.avatar} size={28} status={person.status} showStatus />}
            name={person.name}
            person={person}
            onClick={open(() => onStartDM(person))}
          />
        ))}
      </Section>
      {conversations.length + newPeople.length === 0 && (
        <p className="py-8 text-center text-sm text-quiet">{t('Tidak ada hasil ditemukan.')}</p>
      )}
    </div>
  )
}

/**
 * `children` is typed as an array because its length decides whether the heading appears. An empty
 * group leaves no trace, and if both are empty, `Results` says so.
 */
function Section({ title, children }: { title: string; children: ReactNode[] }) {
  if (children.length === 0) return null
  return (
    <section>
      <h3 className="flex h-7 items-center px-2 text-xs font-semibold text-quiet">{title}</h3>
      {children}
    </section>
  )
}

type RowProps = { face: ReactNode; name: string; person?: Person; onClick(): void }

/** The username tells namesakes apart. */
function Row({ face, name, person, onClick }: RowProps) {
  const detail = [person?.username && `@${withoutAt(person.username)}`, person?.customStatus].filter(Boolean).join(' · ')
  return (
    <button
      type="button"
      onClick={onClick}
      className="flex h-10.5 w-full items-center gap-2.5 rounded-lg px-2 text-left -outline-offset-2 [--face-ring:var(--card)] hover:bg-hover pointer-coarse:h-11"
    >
      {face}
      <span className="min-w-0 flex-1">
        <span className="block truncate text-sm/4.5 font-medium">{name}</span>
        {detail && <span className="block truncate text-xs/4 text-quiet">{detail}</span>}
      </span>
    </button>
  )
}

type ConversationFaceProps = { channel: Channel; person?: Person; currentUser: CurrentUser | null }

/**
 * A group gets an icon. Otherwise the picture is looked for at the person, then at the channel,
 * and last at the user.
 */
function ConversationFace({ channel, person, currentUser }: ConversationFaceProps) {
  if (conversationKind(channel) === 'group') {
    return (
      <span className="grid size-7 shrink-0 place-items-center rounded-full bg-accent text-accent-foreground">
        <Users aria-hidden className="size-4" strokeWidth={1.75} />
      </span>
    )
  }
  // A conversation with oneself is recognized by the id or, failing that, by a channel that
  // carries the user's own name. While no user is known it is never assumed.
  const isWithMyself = currentUser !== null && (channel.dmUserId === currentUser.id || channel.name === currentUser.name)
  // Stays null for conversations with others, so that a missing picture there isn't filled with
  // the user's own. `avatar` is used only if `imageUrl` is null or undefined.
  const ownPicture = isWithMyself ? (currentUser.imageUrl ?? currentUser.avatar) : null
  return (
    <UserAvatar
      name={person?.name || person?.username || channel.name || 'Pengguna'}
      imageUrl={person?.avatar || person?.imageUrl || channel.avatar || ownPicture}
      size={28}
      status={person?.status}
      showStatus
    />
  )
}
