/*
 * Renders the menu behind the composer's plus button. Opening has to be granted through onOpen,
 * while closing takes effect at once. Items built with Item don't act when they are selected: they
 * leave their action in a ref, and goOn runs it after the menu has closed and the text has been
 * given the focus. Uploading and the schedule presets act on the spot instead.
 */
import { AtSign, CalendarClock, ChartNoAxesColumn, type LucideIcon, MessageSquarePlus, Mic, Plus, Shapes, Upload } from 'lucide-react'
import { useRef, useState } from 'react'
import {
  DropdownMenu,
  DropdownMenuContent,
  DropdownMenuItem,
  DropdownMenuLabel,
  DropdownMenuSeparator,
  DropdownMenuTrigger,
} from '@/ui/DropdownMenu'
import { DropdownMenuSub, DropdownMenuSubContent, DropdownMenuSubTrigger } from '@/ui/DropdownMenuSub'
import { momentOf, schedulePresets } from './schedule/schedulePresets'
import { useTranslation } from './texts'

type ActionMenuProps = {
  /** Decides whether the menu opens. */
  onOpen(open: () => void): void
  /** This and the next one are missing for those who may not attach anything. */
  onChooseFiles?(files: Iterable<File>): void
  onRecord?(): void
  /**
   * Without this one or onUseApps the item is left out, whereas a missing onRecord or
   * onChooseFiles leaves its item in the menu, disabled.
   */
  onCreateThread?(): void
  onCreatePoll(): void
  onUseApps?(): void
  onMention(): void
  onSchedule(moment: Date): void
  onScheduleFreely(): void
  /** Takes the focus into the text. */
  onClosed(): void
}

/**
 * A hint to the browser's file dialog and no check: people can still pick other kinds there, so
 * onChooseFiles may receive them.
 */
const acceptedFiles = 'image/*,video/*,audio/*,.pdf,.doc,.docx,.txt,.csv,.json,.xlsx,.pptx,.md,.rtf,.zip,.rar,.7z'
const title = 'Aksi Pesan (berkas, thread, jajak pendapat, aplikasi, kalender)'

/** Everything that can be written besides text. */
export function ActionMenu({ onOpen, onChooseFiles, onRecord, onCreateThread, onUseApps, onSchedule, ...props }: ActionMenuProps) {
  const { t } = useTranslation()
  const [isOpen, setOpen] = useState(false)
  const chooser = useRef<HTMLInputElement>(null)
  // A ref and no state, since the choice is read once, in the close handler, and nothing on screen
  // depends on it.
  const next = useRef<() => void>(null)
  const change = (opens: boolean) => {
    // The menu stays shut until the receiver calls the function it is given. If it never does,
    // isOpen remains false.
    if (opens) onOpen(() => setOpen(true))
    else setOpen(false)
  }
  const choose = (action?: () => void) => {
    next.current = action ?? null
  }
  /** What an item leads to takes the focus, and gives it back to where it was: so the text has it first. */
  const goOn = () => {
    props.onClosed()
    // The function itself is handed over here, so clearing the ref on the next line doesn't lose
    // it. The microtask runs once the current handler is through, when onClosed has already dealt
    // with the focus.
    if (next.current) queueMicrotask(next.current)
    // Otherwise closing the menu next time without a choice would run the previous action again.
    next.current = null
  }

  return (
    <DropdownMenu open={isOpen} onOpenChange={change}>
      <DropdownMenuTrigger
        title={t(title)}
        aria-label={t(title)}
        className="relative grid size-9 shrink-0 touch-target place-items-center rounded-full bg-press transition-colors hover:bg-secondary-hover lg:size-8"
      >
        <Plus aria-hidden className="size-4.5" strokeWidth={2} />
      </DropdownMenuTrigger>
      <DropdownMenuContent side="top" align="start" sideOffset={12} className="w-52 sm:w-60" noAnimationOnOut onCloseAutoFocus={goOn}>
        <DropdownMenuItem disabled={!onChooseFiles} onSelect={() => chooser.current?.click()}>
          <Upload aria-hidden />
          {t('Upload a File')}
        </DropdownMenuItem>
        <Item icon={Mic} label={t('Voice Message')} action={onRecord} onChoose={choose} />
        {onCreateThread && <Item icon={MessageSquarePlus} label={t('Create Thread')} action={onCreateThread} onChoose={choose} />}
        <Item icon={ChartNoAxesColumn} label={t('Create Poll')} action={props.onCreatePoll} onChoose={choose} />
        {onUseApps && <Item icon={Shapes} label={t('Use Apps')} action={onUseApps} onChoose={choose} />}
        <Item icon={AtSign} label={t('Mention (@)')} action={props.onMention} onChoose={choose} />
        <DropdownMenuSub>
          <DropdownMenuSubTrigger>
            <CalendarClock aria-hidden />
            {t('Catat di kalender')}
          </DropdownMenuSubTrigger>
          <DropdownMenuSubContent className="whitespace-nowrap">
            <DropdownMenuLabel className="text-xs text-quiet">{t('Anda yang mengirimnya')}</DropdownMenuLabel>
            {schedulePresets.map((preset) => (
              <DropdownMenuItem key={preset.id} onSelect={() => onSchedule(momentOf(preset))}>
                {t(preset.label)}
              </DropdownMenuItem>
            ))}
            <DropdownMenuSeparator />
            <Item label={t('Custom...')} action={props.onScheduleFreely} onChoose={choose} />
          </DropdownMenuSubContent>
        </DropdownMenuSub>
      </DropdownMenuContent>
      <input
        ref={chooser}
        type="file"
        multiple
        hidden
        accept={acceptedFiles}
        aria-label={t('Upload a File')}
        onChange={({ target }) => {
          // The files are handed over before the value is cleared, because clearing it empties the
          // input's selection.
          onChooseFiles?.(target.files ?? [])
          target.value = '' // the same file can be chosen again
        }}
      />
    </DropdownMenu>
  )
}

/**
 * A missing action disables the item, so the menu can keep it visible. The icon is optional: the
 * free choice of a time in the submenu has none.
 */
type ItemProps = { icon?: LucideIcon; label: string; action?(): void; onChoose(action?: () => void): void }

/** Something to go on to once the menu has closed; off where it isn't possible. */
const Item = ({ icon: Icon, label, action, onChoose }: ItemProps) => (
  <DropdownMenuItem disabled={!action} onSelect={() => onChoose(action)}>
    {Icon && <Icon aria-hidden />}
    {label}
  </DropdownMenuItem>
)
