/*
 * Lets a person tick conversations, add a note and post a profile's address to all of them at
 * once. The targets are worked out once, the search only narrows what is listed, and the ticked
 * ids are kept apart from both. `send` builds one message, passes it to `share` for each ticked id
 * and sorts the answers: without refusals the dialog closes, otherwise it stays open with the
 * refused targets still ticked and the reasons in the footer.
 */
import { Hash, Link2, Send, Smile } from 'lucide-react'
import { type KeyboardEvent, useState } from 'react'
import { senderOf } from '@/core/senderOf'
import { isRefused, refused } from '@/core/services/answers'
import { messagesApi, type NewMessage } from '@/core/services/messagesApi'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { Checkbox } from '@/ui/Checkbox'
import { DialogShell } from '@/ui/DialogShell'
import { FormProblem } from '@/ui/FormProblem'
import { refusalText } from '@/ui/forms/refusalText'
import { useOpening } from '@/ui/forms/useOpening'
import { IconButton } from '@/ui/IconButton'
import { Input } from '@/ui/Input'
import { isComposing } from '@/ui/isComposing'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { SearchInput } from '@/ui/SearchInput'
import { SavedNote } from '@/ui/settings-shell/SavedNote'
import { useTranslation } from '../editor/texts'
import { findTargets, type ShareTarget, shareTargets } from './shareTargets'
import { profileAddress, type SharedProfile, shareText } from './shareText'

/** What doesn't go out now stands nowhere: the dialog says why, and leaves it to the person to send it again. */
async function share(channelId: string, fields: NewMessage) {
  const answer = await messagesApi.sendMessage(channelId, fields)
  // A message can fail in two shapes: as a refused answer that carries the message, or as an
  // ordinary answer whose message has a `refusal` on it. Both are brought to one shape here.
  const unsent = isRefused(answer) ? answer.refused : answer
  // Covers success, and also a refused answer that carries no message with a `refusal`: there is
  // nothing to delete then, and the caller tells the two apart with `isRefused`.
  if (!unsent?.refusal) return answer
  // Deleted before the refusal is reported, so that sending again doesn't put a second copy beside
  // the failed one.
  await messagesApi.deleteMessage(unsent.id)
  return refused(unsent.refusal)
}

/** Posts a profile's address into any number of conversations. Drawn anew at every opening. */
export function ShareProfileDialog({ profileUser, onClose }: { profileUser: SharedProfile; onClose(): void }) {
  const { t } = useTranslation()
  const { channels, colonies, contacts, people, currentUser } = useWhereabouts()
  // The initializer runs only on mount, so the rows keep their place while the dialog is open,
  // even if channels or contacts change meanwhile.
  const [targets] = useState(() => shareTargets({ channels, colonies, contacts, people, ownId: currentUser?.id ?? '' }))
  const [search, setSearch] = useState('')
  const [note, setNote] = useState('')
  // Ids in the order of ticking. A target that the search hides stays in here and is still sent
  // to.
  const [chosen, setChosen] = useState<string[]>([])
  const [isSending, setIsSending] = useState(false)
  const [outcome, setOutcome] = useState({ sent: 0, problem: '' })
  const noteOpening = useOpening()
  const found = findTargets(targets, search)

  const toggle = (id: string) => setChosen((ids) => (ids.includes(id) ? ids.filter((one) => one !== id) : [...ids, id]))

  const send = async () => {
    // Enter in the note field gets here without passing the button, so its disabled and loading
    // states can't stand in for these checks.
    if (chosen.length === 0 || isSending || !currentUser) return
    // Has to be taken before the wait below, so that the later check is about the opening that
    // started this sending.
    const isStillOpen = noteOpening()
    setIsSending(true)
    // The same fields go to every target; only the channel id differs.
    const fields = { ...senderOf(currentUser), content: shareText(profileUser, note) }
    // All go out side by side. A refusal comes back as a value and not as an exception, so one
    // refused target doesn't keep the answers of the others from being read.
    const answers = await Promise.all(chosen.map(async (id) => ({ id, answer: await share(id, fields) })))
    // An accepted answer gives an empty array, which `flatMap` drops, so only refusals are left,
    // each headed by its target's name.
    const refusals = answers.flatMap(({ id, answer }) => {
      const name = targets.find((target) => target.id === id)?.name ?? id
      return isRefused(answer) ? [{ id, text: `${name}: ${refusalText(answer, t)}` }] : []
    })
    if (!isStillOpen()) return // it may have been opened anew
    setIsSending(false)
    if (refusals.length === 0) return onClose()
    // Only refused targets stay ticked, so pressing send again can't post twice where it already
    // arrived. With three ticked and one refused, one id is left here and `sent` becomes 2.
    setChosen(refusals.map(({ id }) => id))
    // One line for each refusal; the footer's `whitespace-pre-line` keeps the breaks. The success
    // note and the problems can stand there together.
    setOutcome({ sent: answers.length - refusals.length, problem: refusals.map(({ text }) => text).join('\n') })
  }
  const onKeyDown = (event: KeyboardEvent) => {
    // An Enter that belongs to an input method still composing text must not send the note
    // half-written.
    if (event.key !== 'Enter' || event.shiftKey || isComposing(event)) return
    event.preventDefault()
    void send()
  }

  // The emoji and link buttons only edit the note. Trimming after the address is added means that
  // an empty note becomes the bare address, without a leading space.
  return (
    <DialogShell
      open
      onOpenChange={onClose}
      title={t('Bagikan Profil')}
      description={t('Pilih ke mana Anda ingin membagikannya.')}
      headerContent={
        <div className="flex pt-2">
          <SearchInput value={search} onChange={setSearch} placeholder={t('Cari')} />
        </div>
      }
      footer={
        <div className="w-full space-y-2">
          {outcome.sent > 0 && <SavedNote>{t('Profil berhasil dibagikan ke {{count}} percakapan! 🎉', { count: outcome.sent })}</SavedNote>}
          <FormProblem isPlain text={outcome.problem} className="max-h-20 overflow-y-auto whitespace-pre-line" />
          <div className="flex gap-2">
            <div className="relative min-w-0 flex-1">
              <Input
                aria-label={t('Tambahkan pesan opsional...')}
                placeholder={t('Tambahkan pesan opsional...')}
                value={note}
                onChange={({ target }) => setNote(target.value)}
                onKeyDown={onKeyDown}
                className="pr-16"
              />
              <span className="absolute inset-y-0 right-1 flex items-center">
                <IconButton size="icon-xs" icon={Smile} label={t('Tambahkan emoji')} onClick={() => setNote(`${note} ✨`)} />
                <IconButton
                  size="icon-xs"
                  icon={Link2}
                  label={t('Sematkan tautan profil')}
                  onClick={() => setNote(`${note} ${profileAddress(profileUser)}`.trim())}
                />
              </span>
            </div>
            <Button type="button" loading={isSending} disabled={chosen.length === 0} onClick={send} className="pointer-coarse:h-11">
              <Send aria-hidden />
              {t('Kirim')}
            </Button>
          </div>
        </div>
      }
      bodyClassName="min-h-45 max-h-75 px-3 py-2"
    >
      {found.length === 0 && <p className="py-12 text-center text-sm text-quiet">{t('Tidak ada saluran atau obrolan ditemukan.')}</p>}
      <ul>
        {found.map((target) => (
          <li key={target.id}>
            <TargetRow target={target} isChosen={chosen.includes(target.id)} onToggle={() => toggle(target.id)} />
          </li>
        ))}
      </ul>
    </DialogShell>
  )
}

type TargetRowProps = { target: ShareTarget; isChosen: boolean; onToggle(): void }

/**
 * A row without state of its own: the tick comes from the dialog's list and goes back through
 * `onToggle`. The fixed height matters beside `content-visibility:auto`, which lets the browser
 * skip drawing rows out of sight: the list's length stays steady as they scroll in.
 */
const TargetRow = ({ target: { name, subtitle, type, avatar }, isChosen, onToggle }: TargetRowProps) => (
  <label
    className={mergeClassNames(
      'flex h-11 cursor-pointer [content-visibility:auto] items-center gap-3 rounded-lg px-2 [--face-ring:var(--card)]',
      isChosen ? 'bg-tint' : 'hover:bg-hover',
    )}
  >
    {type === 'channel' ? (
      <span className="grid size-8 shrink-0 place-items-center rounded-lg bg-press text-quiet">
        <Hash aria-hidden className="size-4" />
      </span>
    ) : (
      <UserAvatar name={name} imageUrl={avatar} size={32} />
    )}
    <span className="min-w-0 flex-1">
      <span className="block truncate text-sm/4.5 font-medium">{name}</span>
      <span className="block truncate text-xs/4 text-quiet">{subtitle}</span>
    </span>
    <Checkbox checked={isChosen} onCheckedChange={onToggle} />
  </label>
)
