/*
 * Draws the top of the sidebar: the colony's picture and name as the button of a dropdown menu,
 * and beside it a button that folds the sidebar if a handler for it is given. The entries come in
 * groups from colonyMenuEntries, which gets the rights, the picture chooser and the state of the
 * invite copy from here. Without a colony the name falls back to 'Colony' and the picture is left
 * out.
 */
import { ChevronDown } from 'lucide-react'
import { Fragment } from 'react'
import { inviteLinkOf } from '@/colonies/inviteLinkOf'
import { useOwnRights } from '@/core/ownRights'
import { toast } from '@/core/toast'
import { DropdownMenu, DropdownMenuContent, DropdownMenuItem, DropdownMenuSeparator, DropdownMenuTrigger } from '@/ui/DropdownMenu'
import { CollapseSidebarButton } from '@/ui/page/CollapseSidebarButton'
import { HubIcon } from '@/ui/people/HubIcon'
import { useCopied } from '@/ui/useCopied'
import { useTranslation } from '../../texts'
import { type ColonyMenuProps, colonyMenuEntries, type Entry } from './colonyMenuEntries'

type ColonyHeaderMenuProps = ColonyMenuProps & { onUpdateColonyIcon?(file: File): void; onToggleCollapseSidebar?(): void }

/**
 * Makes a new input for each call and never puts it on the page, so choosing the same file twice
 * still fires a change. Browsers open the picker only in answer to a user's action, so this has to
 * run directly from the click, with no waiting before it. Closing the picker without a file calls
 * nothing.
 */
function openFilePicker(onChoose: (picture: File) => void): void {
  const field = document.createElement('input')
  field.type = 'file'
  field.accept = 'image/*'
  field.onchange = () => {
    const picture = field.files?.[0]
    if (picture) onChoose(picture)
  }
  field.click()
}

export function ColonyHeaderMenu({ onUpdateColonyIcon, onToggleCollapseSidebar, ...props }: ColonyHeaderMenuProps) {
  const { activeColony: colony } = props
  const { t } = useTranslation()
  const may = useOwnRights()
  const { isCopied: isInviteCopied, isRefused: isInviteRefused, copy } = useCopied()

  // Needs both a handler and the right to manage the colony; otherwise the entries get undefined
  // in place of a chooser.
  const choosePicture = onUpdateColonyIcon && may('manageColony') ? () => openFilePicker(onUpdateColonyIcon) : undefined
  const copyInvite = async () => {
    // The toast comes only once copying has worked. A refusal shows through isInviteRefused, which
    // is handed to the entries below.
    if (await copy(inviteLinkOf(colony))) toast.success(t('Link undangan berhasil disalin! 📋'))
  }

  // A group is keyed by the label of its last entry, so no two groups may end alike. An entry is
  // keyed by its id where it has one, and so keeps its element when its label changes.
  return (
    <header className="flex h-12 shrink-0 items-center gap-1 pr-2 pl-1">
      <DropdownMenu>
        <DropdownMenuTrigger className="flex h-9 min-w-0 flex-1 items-center gap-2 rounded-lg px-2 text-left text-sm font-bold -outline-offset-2 transition-colors hover:bg-hover data-[state=open]:bg-press pointer-coarse:h-11">
          {colony && (
            <span className="grid size-6 shrink-0 place-items-center overflow-hidden rounded-lg bg-sidebar-accent">
              <HubIcon hub={colony} className="rounded-lg text-3xs" />
            </span>
          )}
          <span className="truncate" title={colony?.name}>
            {colony?.name ?? 'Colony'}
          </span>
          <ChevronDown aria-hidden className="size-3.75 shrink-0 text-quiet" />
        </DropdownMenuTrigger>
        <DropdownMenuContent align="start" className="w-60">
          {colonyMenuEntries(props, { may, choosePicture, isInviteCopied, isInviteRefused, copyInvite }, t).map((entries, index) => (
            <Fragment key={entries.at(-1)?.label}>
              {index > 0 && <DropdownMenuSeparator />}
              {entries.map(({ id, ...entry }) => (
                <MenuEntry key={id ?? entry.label} {...entry} />
              ))}
            </Fragment>
          ))}
        </DropdownMenuContent>
      </DropdownMenu>
      {onToggleCollapseSidebar && <CollapseSidebarButton onClick={onToggleCollapseSidebar} />}
    </header>
  )
}

function MenuEntry({ icon: Icon, label, isDangerous, staysOpen, onSelect }: Omit<Entry, 'id'>) {
  const select = (event: Event) => {
    // The menu closes after a choice unless the event is prevented. An entry that stays open can
    // thus show its changed label right where it was clicked.
    if (staysOpen) event.preventDefault()
    onSelect()
  }
  return (
    <DropdownMenuItem variant={isDangerous ? 'destructive' : 'default'} onSelect={select}>
      <Icon aria-hidden />
      <span>{label}</span>
    </DropdownMenuItem>
  )
}
