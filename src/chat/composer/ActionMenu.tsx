import { AtSign, CalendarClock, ChartNoAxesColumn, type LucideIcon, MessageSquarePlus, Mic, Plus, Shapes, Upload } from 'lucide-react'
import { useRef, useState } from 'react'
import {
  DropdownMenu,
  DropdownMenuContent,
  DropdownMenuItem,
  DropdownMenuSeparator,
  DropdownMenuSub,
  DropdownMenuSubContent,
  DropdownMenuSubTrigger,
  DropdownMenuTrigger,
} from '@/ui/DropdownMenu'
import { useTranslation } from '@/ui/translation/useTranslation'
import { momentOf, schedulePresets } from './schedule/schedulePresets'

type ActionMenuProps = {
  /** Decides whether the menu opens. */
  onOpen(open: () => void): void
  onChooseFiles(files: Iterable<File>): void
  /** Missing where there is no channel to speak in. */
  onRecord?(): void
  onCreateThread?(): void
  onCreatePoll(): void
  onUseApps?(): void
  onMention(): void
  onSchedule(moment: Date): void
  onScheduleFreely(): void
}

const acceptedFiles = 'image/*,video/*,audio/*,.pdf,.doc,.docx,.txt,.csv,.json,.xlsx,.pptx,.md,.rtf,.zip,.rar,.7z'
const title = 'Aksi Pesan (Upload, Thread, Poll, Apps, Schedule)'
const closingTime = 50 // the list of apps takes the focus when the menu has let go of it

/** Everything that can be written besides text. */
export function ActionMenu({ onOpen, onChooseFiles, onRecord, onCreateThread, onUseApps, onSchedule, ...props }: ActionMenuProps) {
  const { t } = useTranslation()
  const [isOpen, setOpen] = useState(false)
  const chooser = useRef<HTMLInputElement>(null)
  const isFocusTaken = useRef(false) // by what an item has opened
  const change = (opens: boolean) => {
    isFocusTaken.current = false
    if (opens) onOpen(() => setOpen(true))
    else setOpen(false)
  }
  const takeFocus = () => {
    isFocusTaken.current = true
  }

  return (
    <DropdownMenu open={isOpen} onOpenChange={change}>
      <DropdownMenuTrigger
        title={title}
        aria-label={title}
        className="relative grid size-9 shrink-0 touch-target place-items-center rounded-full bg-press transition-colors hover:bg-secondary-hover lg:size-8"
      >
        <Plus aria-hidden className="size-4.5" strokeWidth={2} />
      </DropdownMenuTrigger>
      <DropdownMenuContent
        side="top"
        align="start"
        sideOffset={12}
        className="w-60"
        onCloseAutoFocus={(event) => isFocusTaken.current && event.preventDefault()}
      >
        <Item icon={Upload} label={t('Upload a File')} onSelect={() => chooser.current?.click()} />
        <Item icon={Mic} label={t('Voice Message')} disabled={!onRecord} onTakeFocus={takeFocus} onSelect={onRecord} />
        {onCreateThread && <Item icon={MessageSquarePlus} label={t('Create Thread')} onTakeFocus={takeFocus} onSelect={onCreateThread} />}
        <Item icon={ChartNoAxesColumn} label={t('Create Poll')} onTakeFocus={takeFocus} onSelect={props.onCreatePoll} />
        {onUseApps && (
          <Item icon={Shapes} label={t('Use Apps')} onTakeFocus={takeFocus} onSelect={() => setTimeout(onUseApps, closingTime)} />
        )}
        <Item icon={AtSign} label={t('Mention (@)')} onTakeFocus={takeFocus} onSelect={props.onMention} />
        <DropdownMenuSub>
          <DropdownMenuSubTrigger>
            <CalendarClock aria-hidden />
            {t('Schedule Message')}
          </DropdownMenuSubTrigger>
          <DropdownMenuSubContent>
            {schedulePresets.map((preset) => (
              <DropdownMenuItem key={preset.id} onSelect={() => onSchedule(momentOf(preset))}>
                {t(preset.label)}
              </DropdownMenuItem>
            ))}
            <DropdownMenuSeparator />
            <Item label={t('Custom...')} onTakeFocus={takeFocus} onSelect={props.onScheduleFreely} />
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
          onChooseFiles(target.files ?? [])
          target.value = '' // the same file can be chosen again
        }}
      />
    </DropdownMenu>
  )
}

type ItemProps = { icon?: LucideIcon; label: string; disabled?: boolean; onSelect?(): void; onTakeFocus?(): void }

function Item({ icon: Icon, label, disabled, onSelect, onTakeFocus }: ItemProps) {
  const select = () => {
    onTakeFocus?.()
    onSelect?.()
  }
  return (
    <DropdownMenuItem disabled={disabled} onSelect={select}>
      {Icon && <Icon aria-hidden />}
      {label}
    </DropdownMenuItem>
  )
}
