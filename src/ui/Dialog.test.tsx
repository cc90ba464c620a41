/*
 * Renders dialogs, sheets, menus and drawers as a user meets them and checks their names, focus,
 * closing and buttons. Small components such as `Leaving`, `Founding` and `Deleting` hold the
 * state that an owner would. Much here is about timing, since focus returns a moment after a panel
 * closes: some tests wait for it, and one waits to see that it doesn't come.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { type ComponentProps, type ReactNode, useState } from 'react'
import { flushSync } from 'react-dom'
import { afterEach, expect, test, vi } from 'vitest'
import { ConfirmDialog } from './ConfirmDialog'
import { Dialog, DialogContent, DialogDescription, DialogTitle } from './Dialog'
import { DialogShell } from './DialogShell'
import { DropdownMenu, DropdownMenuContent, DropdownMenuItem, DropdownMenuTrigger } from './DropdownMenu'
import { Input } from './Input'
import { MobileNavDrawers } from './MobileNavDrawers'
import { Sheet, SheetContent, SheetTitle } from './Sheet'
import { Tabs, TabsList, TabsTrigger } from './Tabs'
import { I18nProvider } from './translation/I18nProvider'

// Unmounts first, then takes the stubs away, so that the faked `CloseWatcher` and `matchMedia`
// don't reach the next test.
afterEach(() => {
  cleanup()
  vi.unstubAllGlobals()
})

const draw = (element: ReactNode) => render(element, { wrapper: I18nProvider })
/**
 * The `query` form gives an empty list where nothing matches; `getAllByRole` would throw, and some
 * cases below expect no buttons.
 */
const buttons = () => screen.queryAllByRole('button').map((button) => button.textContent)

/**
 * Returns the title, the description and the number of `h2` elements. The count shows a fallback
 * title that stays beside the dialog's own, which would make it 2.
 */
function nameOf(dialog: HTMLElement) {
  const textOf = (attribute: string) => document.getElementById(dialog.getAttribute(attribute) ?? '')?.textContent
  return [textOf('aria-labelledby'), textOf('aria-describedby'), dialog.querySelectorAll('h2').length]
}

test('a dialog has one name: its own, or "Dialog"', () => {
  // Radix warns on the console about dialog content without a description, so the spy shows that
  // the fallback satisfies it.
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const { rerender } = draw(
    <Dialog open>
      <DialogContent>
        <DialogTitle>Buat Channel</DialogTitle>
        <DialogDescription>Satu topik</DialogDescription>
      </DialogContent>
    </Dialog>,
  )
  expect(nameOf(screen.getByRole('dialog'))).toEqual(['Buat Channel', 'Satu topik', 1])
  rerender(
    <Dialog open>
      <DialogContent />
    </Dialog>,
  )
  expect(nameOf(screen.getByRole('dialog'))).toEqual(['Dialog', 'Isi dialog', 1])
  expect(warn).not.toHaveBeenCalled()
})

test('a sheet has one name: its own, or "Panel"', () => {
  const sheet = (title?: ReactNode) => (
    <Sheet open>
      <SheetContent>{title}</SheetContent>
    </Sheet>
  )
  const { rerender } = draw(sheet(<SheetTitle>Anggota</SheetTitle>))
  expect(nameOf(screen.getByRole('dialog'))).toEqual(['Anggota', 'Isi panel', 1])
  // The same sheet loses its title while open, so the fallback has to step in on a rerender too.
  rerender(sheet())
  expect(nameOf(screen.getByRole('dialog'))).toEqual(['Panel', 'Isi panel', 1])
})

/**
 * A button and the question it opens. The children go into the question, so one `Leaving` can be
 * nested in another.
 */
function Leaving({ children }: { children?: ReactNode }) {
  const [open, setOpen] = useState(false)
  return (
    <>
      <button type="button" onClick={() => setOpen(true)}>
        Buka
      </button>
      <ConfirmDialog open={open} onOpenChange={setOpen} title="Keluar?" onConfirm={() => {}}>
        {children}
      </ConfirmDialog>
    </>
  )
}

test.each([
  ['closed dialog', null],
  ['closed dialog whose field took the focus at once', <Input key="field" autoFocus />],
  [
    'closed dialog that begins with a row of tabs',
    <Tabs key="tabs" defaultValue="new">
      <TabsList>
        <TabsTrigger value="new">Baru</TabsTrigger>
      </TabsList>
    </Tabs>,
  ],
])('a %s gives the focus back to what opened it', async (_, field) => {
  draw(<Leaving>{field}</Leaving>)
  const opener = screen.getByRole('button', { name: 'Buka' })
  await userEvent.click(opener)
  // The click itself leaves the focus on the opener, so without this check the last one would also
  // pass if the dialog never took the focus.
  expect(screen.getByRole('dialog').contains(document.activeElement)).toBe(true)
  await userEvent.keyboard('{Escape}')
  await vi.waitFor(() => expect(document.activeElement).toBe(opener))
})

test.each([
  ['dialog', <Leaving key="dialog" />],
  [
    'menu',
    <DropdownMenu key="menu">
      <DropdownMenuTrigger>Buka</DropdownMenuTrigger>
      <DropdownMenuContent>
        <DropdownMenuItem>Undang</DropdownMenuItem>
      </DropdownMenuContent>
    </DropdownMenu>,
  ],
])('whoever goes on into a text while a %s closes stays there', async (_, panel) => {
  draw(
    <>
      {panel}
      <Input />
    </>,
  )
  screen.getByRole('button', { name: 'Buka' }).focus()
  await userEvent.keyboard('{Enter}')
  // The open panel hides the rest of the page from the accessibility tree, so the field is found
  // only with `hidden`.
  const text = screen.getByRole('textbox', { hidden: true })
  // `fireEvent` returns at once, which lets the next line move the focus before the closing panel
  // gives it back. Awaiting `userEvent` could let that moment pass.
  fireEvent.keyDown(document.activeElement ?? document, { key: 'Escape' })
  text.focus()
  await new Promise((done) => setTimeout(done, 50)) // the panel gives the focus back a moment after it has gone
  // `waitFor` would not do here: it would pass on its first look, before the panel had a chance to
  // take the focus away.
  expect(document.activeElement).toBe(text)
})

/**
 * The microtask runs after the select handler has returned, and `flushSync` renders the question
 * at once, so it opens on the heels of the closing menu.
 */
function Founding() {
  const [open, setOpen] = useState(false)
  return (
    <>
      <DropdownMenu>
        <DropdownMenuTrigger>Colony</DropdownMenuTrigger>
        <DropdownMenuContent>
          <DropdownMenuItem onSelect={() => queueMicrotask(() => flushSync(() => setOpen(true)))}>Buat</DropdownMenuItem>
        </DropdownMenuContent>
      </DropdownMenu>
      <ConfirmDialog open={open} onOpenChange={setOpen} title="Buat?" onConfirm={() => {}} />
    </>
  )
}

test('a dialog that comes just when its menu has gone gives the focus back to the menu’s button', async () => {
  draw(<Founding />)
  const opener = screen.getByRole('button', { name: 'Colony' })
  opener.focus()
  // The first Enter opens the menu with the focus on its only item, the second picks it.
  await userEvent.keyboard('{Enter}{Enter}')
  expect(screen.getByRole('dialog').contains(document.activeElement)).toBe(true)
  await userEvent.keyboard('{Escape}')
  await vi.waitFor(() => expect(document.activeElement).toBe(opener))
})

/**
 * Confirming removes the row but leaves `isAsking` true, so the question outlives the button that
 * opened it.
 */
function Deleting() {
  const [isAsking, setAsking] = useState(false)
  const [isThere, setThere] = useState(true)
  return (
    <Dialog open>
      <DialogContent aria-label="Daftar">
        {isThere && (
          <button type="button" onClick={() => setAsking(true)}>
            Hapus baris
          </button>
        )}
        <ConfirmDialog open={isAsking} onOpenChange={setAsking} title="Hapus?" confirmLabel="Ya" onConfirm={() => setThere(false)} />
      </DialogContent>
    </Dialog>
  )
}

test('when what opened a dialog is gone by its end, the dialog under it has the focus', async () => {
  draw(<Deleting />)
  await userEvent.click(screen.getByRole('button', { name: 'Hapus baris' }))
  await userEvent.click(screen.getByRole('button', { name: 'Ya' }))
  // This closes the question alone: the dialog beneath has a fixed `open` and no handler.
  await userEvent.keyboard('{Escape}')
  // `getByRole` also fails on two matches, so this waits until a single dialog is left and holds
  // the focus itself.
  await vi.waitFor(() => expect(document.activeElement).toBe(screen.getByRole('dialog')))
})

test('a phone’s back gesture closes what lies on top, one thing at a time', async () => {
  // The list plays the browser's stack of watchers: a new one goes on the end, and `goBack` takes
  // the last one off and closes it.
  const watchers: Watcher[] = []
  class Watcher {
    onclose?: () => void
    constructor() {
      watchers.push(this)
    }
    destroy() {
      watchers.splice(watchers.indexOf(this), 1)
    }
  }
  vi.stubGlobal('CloseWatcher', Watcher)
  // `BackGesture` does nothing without a `CloseWatcher` or on a device whose main pointer isn't
  // coarse, so both have to be stubbed.
  vi.stubGlobal('matchMedia', () => ({ matches: true }))
  const goBack = () => watchers.pop()?.onclose?.()

  draw(
    <Leaving>
      <Leaving />
    </Leaving>,
  )
  await userEvent.click(screen.getByRole('button', { name: 'Buka' }))
  // The first dialog hides the page behind it, so the same name now finds only the button inside
  // that dialog.
  await userEvent.click(screen.getByRole('button', { name: 'Buka' }))
  // The lower dialog is hidden from the accessibility tree while the upper one is open, hence
  // `hidden`.
  expect(screen.getAllByRole('dialog', { hidden: true })).toHaveLength(2)
  goBack()
  await vi.waitFor(() => expect(screen.getAllByRole('dialog')).toHaveLength(1))
  goBack()
  await vi.waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  // `BackGesture` sets up a new watcher after each close, so an empty list shows that unmounting
  // destroyed those as well.
  expect(watchers).toEqual([])
})

const nothing = () => {}
test.each<[string, Partial<ComponentProps<typeof ConfirmDialog>>, string[]]>([
  ['without handlers', {}, []],
  ['that can only be closed', { onClose: nothing }, ['Batal']],
  ['that deletes', { onClose: nothing, onConfirm: nothing }, ['Batal', 'Hapus']],
  ['that confirms', { variant: 'default', onConfirm: nothing }, ['Batal', 'Konfirmasi']],
  ['without a way back', { hideCancel: true, onConfirm: nothing, confirmLabel: 'Oke' }, ['Oke']],
  ['with a footer of its own', { onConfirm: nothing, footer: <button type="button">Lain</button> }, ['Lain']],
])('a question %s', (_, props, labels) => {
  // Without the close button, the buttons found are those of the footer.
  draw(<ConfirmDialog open title="Yakin?" showCloseButton={false} {...props} />)
  expect(buttons()).toEqual(labels)
})

// `open` is fixed, so the question stays through each answer and one render can serve several of
// them.
test('a question tells its owner who closed it, and never closes by itself', async () => {
  const told: string[] = []
  const question = (isLoading: boolean) => (
    <ConfirmDialog
      open
      title="Yakin?"
      isLoading={isLoading}
      onClose={() => told.push('close')}
      onOpenChange={(open) => told.push(`open ${open}`)}
      onConfirm={() => told.push('confirm')}
    />
  )
  const { rerender } = draw(question(false))
  await userEvent.click(screen.getByRole('button', { name: 'Batal' }))
  await userEvent.click(screen.getByRole('button', { name: 'Hapus' }))
  await userEvent.keyboard('{Escape}')
  // Cancel gives 'close' alone, confirm gives 'confirm', and Escape gives 'close' and then 'open
  // false': four entries.
  expect(told).toEqual(['close', 'confirm', 'close', 'open false'])
  rerender(question(true))
  for (const name of ['Batal', 'Hapus']) screen.getByRole('button', { name }).click()
  // While loading, cancel is natively disabled and the confirm click is swallowed, so the count
  // stays at 4.
  expect(told).toHaveLength(4)
})

test.each<[string, Partial<ComponentProps<typeof DialogShell>>, string[]]>([
  ['nothing to do', {}, []],
  ['a cancel label alone', { cancelLabel: 'Kembali' }, ['Kembali']],
  ['a handler', { onConfirm: nothing }, ['Batal', 'Simpan']],
  ['an empty footer', { onConfirm: nothing, footer: null }, []],
])('a shell with %s', (_, props, labels) => {
  // The last case differs from `ConfirmDialog`: here a `footer` of null removes the buttons
  // instead of bringing back the default ones.
  draw(<DialogShell open title="Profil" showCloseButton={false} {...props} />)
  expect(buttons()).toEqual(labels)
})

test('a shell with a form is submitted by its button and by Enter', async () => {
  // `preventDefault` keeps the form from really being sent, which would go beyond this test.
  const [onSubmit, onConfirm] = [vi.fn((event) => event.preventDefault()), vi.fn()]
  draw(
    <DialogShell open title="Profil" onSubmit={onSubmit} onConfirm={onConfirm}>
      <input aria-label="Nama" />
    </DialogShell>,
  )
  await userEvent.click(screen.getByRole('button', { name: 'Simpan' }))
  await userEvent.type(screen.getByLabelText('Nama'), 'Ayu{Enter}')
  // One submit comes from the button and one from Enter. `onConfirm` stays at 0, so with a form
  // the button submits and doesn't also confirm.
  expect([onSubmit.mock.calls.length, onConfirm.mock.calls.length]).toEqual([2, 0])
})

// The drawers get their content from render functions, and the one for the channels is handed a
// `close` to call once something is chosen.
test('a chosen channel closes the channels drawer, not that of the members', async () => {
  const [setChannels, setMembers] = [vi.fn(), vi.fn()]
  draw(
    <MobileNavDrawers
      isMobileChannelsOpen
      setIsMobileChannelsOpen={setChannels}
      isMobileMembersOpen={false}
      setIsMobileMembersOpen={setMembers}
      renderHubRail={() => 'rail'}
      renderChannelsSidebarContent={(close) => (
        <button type="button" onClick={close}>
          #umum
        </button>
      )}
      renderMembersSidebarContent={() => 'members'}
      renderUserBottomDock={() => 'dock'}
    />,
  )
  // The joined text also shows the order within the drawer: rail, channels, dock.
  expect(screen.getByRole('dialog', { name: 'Navigasi Channel & Hub' }).textContent).toContain('rail#umumdock')
  await userEvent.click(screen.getByRole('button', { name: '#umum' }))
  // One call with false for the channels, and none for the members.
  expect([setChannels.mock.calls, setMembers.mock.calls]).toEqual([[[false]], []])
})
