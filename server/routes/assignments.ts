/*
 * Keeps task cards, on the board of a channel or as somebody's own outside any colony. Reading,
 * changing and deleting a single card start with one lookup that decides whether this person may
 * reach it, and writing to a board needs the right to write in its channel as well. Texts are
 * moderated before they are stored, and room is measured afterwards, when the new size is known.
 * Cards leave through one function that adds names and takes out who gave the card.
 */
import type { Assignment } from '@/core/records'
import type { UnknownRecord } from '@/core/shapes'
import { homeColony } from '../channelRecord'
import { changes, complete, name, oneOf, orNull, text, texts, time, within } from '../fields'
import { isPlainId, newId } from '../ids'
import { madeOnce } from '../madeOnce'
import { forbidden, Refusal } from '../refusal'
import { grows, requireRoomForPlans } from '../requireRoom'
import { ok } from '../routing'
import type { Service } from '../Service'
import type { Account, StoredAssignment } from '../store/rows'

const cardShape = {
  title: name(200),
  description: text(10_000),
  columnId: oneOf(['todo', 'in_progress', 'review', 'done'], 'todo'),
  priority: oneOf(['low', 'medium', 'high', 'urgent'], 'medium'),
  dueDate: orNull(time),
  tags: within(5000, texts(50)),
  assigneeId: text(100),
}
/**
 * Where a card belongs is read only when it is made. Changes are read with cardShape, so no edit
 * moves a card to another channel or colony.
 */
const newCardShape = { ...cardShape, clientId: text(100), channelId: text(200), colonyId: text(100) }

/** What others read on a card. */
const textsOf = ({ title = '', description = '', tags = [] }: Partial<Assignment>): string[] => [title, description, ...tags]

export function assignmentRoutes({ routes, store, people, rights, rules, friends }: Service): void {
  /** Cards as this person gets them. A board may hold thousands: what they say of their place is looked up once. */
  function answersTo(me: Account): (card: StoredAssignment) => Assignment {
    const places = new Map<string, Pick<Assignment, 'channelName' | 'hubName' | 'isReadOnly'>>()
    // Taking givenBy out here keeps it from the answer; the rest of the card goes out as stored.
    return ({ givenBy, ...card }) => {
      const { name: assigneeName, avatar: assigneeAvatar } = people.face(card.assigneeId)
      // Cards of one channel share one entry, so a board of 1000 cards needs its names and the
      // right to write looked up once. isReadOnly is there only when it is true.
      const place = places.get(card.channelId) ?? {
        channelName: store.channels.get(card.channelId)?.name ?? '',
        hubName: store.colonies.get(card.colonyId)?.name ?? 'Quorvane',
        ...(!mayWriteAt(me, card) && { isReadOnly: true }),
      }
      places.set(card.channelId, place)
      return { ...card, assigneeName, assigneeAvatar, ...place }
    }
  }

  /** Cards follow their channel, and whoever has them; one outside any colony is its creator's alone. */
  function found(me: Account, id: string): StoredAssignment {
    // A card that doesn't exist and one that this person can't see get the same refusal. Having
    // the card is enough without seeing its channel, but only while they still belong to its
    // colony.
    const card = store.assignments.get(id)
    const channel = card && rights.channelAt(card.channelId)
    const isOwn = card?.assigneeId === me.id && mayHave(me.id, card.colonyId)
    if (!card || !(isOwn || (channel && rights.may(me.id, 'see', channel)))) throw forbidden('Tugas ini sudah tidak ada.')
    return card
  }

  function mayWriteAt(me: Account, { channelId }: Pick<StoredAssignment, 'channelId'>): boolean {
    const board = rights.channelAt(channelId)
    // Without a channel there is no right to ask for. That relies on found having run before a
    // write: with no channel, it lets only the assignee through.
    return !board || rights.may(me.id, 'write', board)
  }

  /** Only members can have a colony's cards: whoever leaves the colony has them no longer. */
  const mayHave = (userId: string, colonyId: string): boolean =>
    colonyId === homeColony || rights.membership(userId, colonyId) !== undefined

  /** A card stands among the tasks of whoever gets it: nobody puts one there from outside. */
  function assigned(me: Account, assigneeId: string, channelId: string): string {
    // A card without a channel goes to its maker, whatever assignee was sent.
    if (assigneeId === 'current-user' || channelId === '') return me.id
    const isMember = rights.membership(assigneeId, store.channels.get(channelId)?.colonyId ?? homeColony) !== undefined
    // Nobody at all is a valid choice too: an empty assignee leaves the card on the board without
    // an owner.
    if (assigneeId !== '' && assigneeId !== me.id && !isMember) throw forbidden('Orang ini bukan anggota colony ini.')
    return assigneeId
  }
  // Spread into a card only when it is made or changes its column. Editing the title of a done
  // card keeps its time; moving it back to review sets the time to null.
  const completion = (columnId: Assignment['columnId']) => ({ completedAt: columnId === 'done' ? new Date().toISOString() : null })

  routes.get('/v1/community/assignments', ({ me, query }) => {
    const channelId = query('channelId')
    if (channelId) return store.assignments.find({ channelId: rights.visibleChannel(me, channelId).id }).map(answersTo(me))
    // The person's own list leaves out cards of colonies they have left and cards given by
    // somebody they have blocked. The board of a channel, answered above, isn't filtered like
    // this.
    const isTask = ({ colonyId, givenBy = '' }: StoredAssignment) => mayHave(me.id, colonyId) && !friends.hasBlocked(me.id, givenBy)
    const cards = store.assignments.find({ assigneeId: me.id }).filter(isTask)
    return cards.filter((card) => !query('hubId') || card.colonyId === query('hubId')).map(answersTo(me))
  })

  const make = (me: Account, body: UnknownRecord): StoredAssignment | Refusal => {
    const { channelId, colonyId, clientId, ...given } = complete(body, newCardShape)
    // Only a card with neither channel nor colony does without a right; every other one needs the
    // right to write in its channel.
    const channel = channelId === '' && colonyId === homeColony ? undefined : rights.channel(me, channelId, 'write')
    const assigneeId = assigned(me, given.assigneeId, channelId)
    const refused = channel && rules.moderate(me, channel, textsOf(given).join('\0'))
    // Returned, not thrown: what moderation may have written for this request stays.
    if (refused) return refused
    const card = store.assignments.add({
      id: isPlainId(clientId) && !store.assignments.get(clientId) ? clientId : newId('card'), // their other tabs know the card by that id
      ...(clientId && { clientId }),
      ...given,
      channelId,
      colonyId: channel?.colonyId ?? colonyId,
      assigneeId,
      givenBy: me.id,
      createdAt: new Date().toISOString(),
      ...completion(given.columnId),
    })
    // Comes after the card is added, so that it counts too; the refusal thrown here takes it back.
    requireRoomForPlans(store, card.colonyId, me.id)
    return card
  }

  routes.post('/v1/community/assignments', ({ me, body }) => {
    const made = madeOnce(store, me, body, store.assignments, () => make(me, body))
    return made instanceof Refusal ? made : answersTo(me)(found(me, made.id)) // whoever repeats it may have left since
  })

  routes.put('/v1/community/assignments/:id', ({ me, params, body }) => {
    const card = found(me, params.id)
    const given = changes(body, cardShape)
    // Whoever has the card may send {columnId: 'done'} without the right to write on the board.
    // With a title beside it, the same request needs that right.
    const isProgress = card.assigneeId === me.id && Object.keys(given).every((key) => key === 'columnId')
    if (!isProgress && !mayWriteAt(me, card)) throw forbidden() // whoever has a card says how far it is
    const { columnId = card.columnId, assigneeId = card.assigneeId } = given
    // Whoever passes a card on becomes its giver. An unchanged assignee isn't checked again, so a
    // card can still be edited after the person who has it left the colony.
    const passedOn = assigneeId === card.assigneeId ? {} : { assigneeId: assigned(me, assigneeId, card.channelId), givenBy: me.id }
    const moved = columnId === card.columnId ? {} : completion(columnId)
    const channel = rights.channelAt(card.channelId)
    // Only texts that the card didn't have are moderated: when the tags a and b become a, b and c,
    // only c is judged of them.
    const written = textsOf(given).filter((text) => !textsOf(card).includes(text))
    const refused = channel && rules.moderate(me, channel, written.join('\0'))
    if (refused) return refused
    // passedOn comes last because its assignee is the resolved one: 'current-user' in the request
    // has become a real id there.
    const changed = store.assignments.change(card, { ...given, ...moved, ...passedOn })
    if (written.length > 0 && grows(card, changed)) requireRoomForPlans(store, card.colonyId, card.givenBy ?? me.id)
    return answersTo(me)(changed)
  })

  routes.delete('/v1/community/assignments/:id', ({ me, params }) => {
    // Has to stand before found, which refuses a missing card: deleting twice is answered with ok
    // both times.
    if (!store.assignments.get(params.id)) return ok
    const card = found(me, params.id)
    if (!mayWriteAt(me, card)) throw forbidden()
    store.assignments.remove({ id: card.id })
    return ok
  })
}
