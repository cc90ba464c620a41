/*
 * Puts a dropdown menu, a popover, a tooltip and a right-click menu side by side in one panel.
 * `Menus` only arranges them; the two larger menus are components of their own, each holding the
 * one piece of state it needs. In the dropdown, choosing the delete item opens a confirm dialog,
 * and either answer merely closes it again. In the right-click menu, a checkbox item flips a pin.
 * Nothing outlives the page, and the other items have no handler.
 */
import { BellOff, ChevronDown, CirclePlus, FolderPlus, Image, Info, Settings, Trash2, UserPlus } from 'lucide-react'
import { useState } from 'react'
import { Button } from '../../Button'
import { ConfirmDialog } from '../../ConfirmDialog'
import { ContextMenu, ContextMenuTrigger } from '../../ContextMenu'
import {
  ContextMenuCheckboxItem,
  ContextMenuContent,
  ContextMenuItem,
  ContextMenuSeparator,
  ContextMenuSub,
  ContextMenuSubContent,
  ContextMenuSubTrigger,
} from '../../ContextMenuContent'
import {
  DropdownMenu,
  DropdownMenuContent,
  DropdownMenuItem,
  DropdownMenuLabel,
  DropdownMenuSeparator,
  DropdownMenuTrigger,
} from '../../DropdownMenu'
import { DropdownMenuSub, DropdownMenuSubContent, DropdownMenuSubTrigger } from '../../DropdownMenuSub'
import { IconButton } from '../../IconButton'
import { Popover, PopoverContent, PopoverTrigger } from '../../Popover'
import { Tooltip } from '../../Tooltip'
import { Panel } from '../Panel'
import { useSay } from '../useSay'

export function Menus() {
  const say = useSay()
  // The tooltip and the icon button inside it are given the same words, so the two `say` calls
  // must be changed together: the button's label names it for those who never see the tooltip.
  return (
    <Panel title="Menu, popover, tooltip" className="flex flex-wrap items-center gap-3">
      <ColonyMenu />
      <Popover>
        <PopoverTrigger asChild>
          <Button type="button" variant="secondary" size="sm">
            Popover
          </Button>
        </PopoverTrigger>
        <PopoverContent>{say('Pesan yang disematkan tampil di sini.', 'Pinned messages stand here.')}</PopoverContent>
      </Popover>
      <Tooltip label={say('Info channel', 'About this channel')} side="bottom">
        <IconButton icon={Info} label={say('Info channel', 'About this channel')} title={undefined} />
      </Tooltip>
      <MessageMenu />
    </Panel>
  )
}

/**
 * Covers the kinds of row a dropdown can hold: a heading, a disabled item, separators, a submenu
 * and a destructive item. Only the destructive one does something when selected.
 */
function ColonyMenu() {
  const say = useSay()
  // Whether the confirm dialog is open. It lives here, above both the menu and the dialog, because
  // the menu sets it and the dialog reads it.
  const [isDeleting, setIsDeleting] = useState(false)
  // The dialog is a sibling of the menu, not part of its content, so it does not depend on that
  // content staying mounted once an item is chosen. `onClose` and `onConfirm` do the same thing,
  // set `isDeleting` back to false; without that the dialog would stay open, as `open` follows
  // this state alone.
  return (
    <>
      <DropdownMenu>
        <DropdownMenuTrigger asChild>
          <Button type="button" variant="outline" size="sm">
            Pendaki Nusantara
            <ChevronDown aria-hidden />
          </Button>
        </DropdownMenuTrigger>
        <DropdownMenuContent align="start" className="w-58">
          <DropdownMenuLabel>Colony</DropdownMenuLabel>
          <DropdownMenuItem disabled>
            <Image aria-hidden />
            {say('Ubah Foto Colony', 'Change colony picture')}
          </DropdownMenuItem>
          <DropdownMenuSeparator />
          <DropdownMenuItem>
            <UserPlus aria-hidden />
            {say('Undang ke Colony', 'Invite people')}
          </DropdownMenuItem>
          <DropdownMenuItem>
            <Settings aria-hidden />
            {say('Pengaturan Colony', 'Colony settings')}
          </DropdownMenuItem>
          <DropdownMenuSeparator />
          <DropdownMenuItem>
            <CirclePlus aria-hidden />
            {say('Buat Channel', 'Create channel')}
          </DropdownMenuItem>
          <DropdownMenuItem>
            <FolderPlus aria-hidden />
            {say('Buat Kategori', 'Create category')}
          </DropdownMenuItem>
          <DropdownMenuSub>
            <DropdownMenuSubTrigger>
              <BellOff aria-hidden />
              {say('Bisukan', 'Mute')}
            </DropdownMenuSubTrigger>
            <DropdownMenuSubContent>
              <DropdownMenuItem>{say('Selama 1 jam', 'For an hour')}</DropdownMenuItem>
              <DropdownMenuItem>{say('Sampai dinyalakan lagi', 'Until I turn it on')}</DropdownMenuItem>
            </DropdownMenuSubContent>
          </DropdownMenuSub>
          <DropdownMenuSeparator />
          <DropdownMenuItem variant="destructive" onSelect={() => setIsDeleting(true)}>
            <Trash2 aria-hidden />
            {say('Hapus Colony', 'Delete colony')}
          </DropdownMenuItem>
        </DropdownMenuContent>
      </DropdownMenu>
      <ConfirmDialog
        open={isDeleting}
        onClose={() => setIsDeleting(false)}
        onConfirm={() => setIsDeleting(false)}
        title={say('Hapus Colony', 'Delete colony')}
      />
    </>
  )
}

/**
 * The dashed box is the trigger area, and its text tells people where to right-click. The submenu
 * and the checkbox item sit among plain items so that their alignment can be compared; `inset` is
 * set on the rows that carry neither a tick nor an emoji.
 */
function MessageMenu() {
  const say = useSay()
  // Starts as true so that the ticked look is there when the menu is first opened. The setter goes
  // straight to `onCheckedChange`, so it receives the new value itself: unticking calls it with
  // false.
  const [isPinned, setIsPinned] = useState(true)
  return (
    <ContextMenu>
      <ContextMenuTrigger className="grid h-14 w-full place-items-center rounded-lg border border-dashed border-border text-xs text-quiet">
        {say('Klik kanan di sini', 'Right-click here')}
      </ContextMenuTrigger>
      <ContextMenuContent>
        <ContextMenuItem inset>{say('Balas', 'Reply')}</ContextMenuItem>
        <ContextMenuCheckboxItem checked={isPinned} onCheckedChange={setIsPinned}>
          {say('Sematkan', 'Pin')}
        </ContextMenuCheckboxItem>
        <ContextMenuSub>
          <ContextMenuSubTrigger inset>{say('Reaksi', 'React')}</ContextMenuSubTrigger>
          <ContextMenuSubContent>
            <ContextMenuItem>👍 {say('Setuju', 'Agreed')}</ContextMenuItem>
            <ContextMenuItem>🎉 {say('Hore', 'Hooray')}</ContextMenuItem>
          </ContextMenuSubContent>
        </ContextMenuSub>
        <ContextMenuSeparator />
        <ContextMenuItem inset variant="destructive">
          {say('Hapus', 'Delete')}
        </ContextMenuItem>
      </ContextMenuContent>
    </ContextMenu>
  )
}
