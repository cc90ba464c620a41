/*
 * Lets each kind of dialog, sheet and drawer be opened from a button of its own. A single state
 * value names the open one; the buttons set it, and each overlay compares it with its own name and
 * clears it on closing. The actions inside only close: nothing is deleted, created or sent.
 */
import { Hash } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import { Button } from '../../Button'
import { ConfirmDialog } from '../../ConfirmDialog'
import { Dialog, DialogContent } from '../../Dialog'
import { DialogShell } from '../../DialogShell'
import { FormSelect } from '../../FormSelect'
import { Input } from '../../Input'
import { MobileNavDrawers } from '../../MobileNavDrawers'
import { Sheet, SheetContent, SheetHeader, SheetTitle } from '../../Sheet'
import { Panel } from '../Panel'
import { useSay } from '../useSay'

/**
 * The empty string means that none is open.
 */
type Opened = 'confirm' | 'shell' | 'large' | 'two-pane' | 'sheet' | 'bottom' | 'channels' | 'members' | ''

/** Each of them opens from its button, as it does in the product. */
export function Dialogs() {
  const say = useSay()
  // One value instead of a flag for each overlay: opening one replaces the last, so two can't be
  // open at once.
  const [opened, setOpened] = useState<Opened>('')
  const close = () => setOpened('')
  // Turns the shared value into the pair of props that an overlay expects. With `opened` at
  // "shell", `stateOf('shell')` gives `open: true` and `stateOf('sheet')` gives `open: false`;
  // when the shell calls `onOpenChange(false)`, the value goes back to the empty string.
  const stateOf = (name: Opened) => ({ open: opened === name, onOpenChange: (isOpen: boolean) => setOpened(isOpen ? name : '') })
  // Name and button label, in the order shown. A name must be the one its overlay uses below, or
  // the button would open nothing; the type catches misspelt names, but not an overlay left out.
  const openers: [Opened, string][] = [
    ['confirm', 'ConfirmDialog'],
    ['shell', 'DialogShell'],
    ['large', 'Dialog lg'],
    ['two-pane', 'Dialog two-pane'],
    ['sheet', 'Sheet right'],
    ['bottom', 'Sheet bottom'],
    ['channels', 'Channels drawer'],
    ['members', 'Members drawer'],
  ]

  function submit(event: FormEvent) {
    // Otherwise the browser would submit the form itself and load the page anew, and the open
    // dialog would be gone with all other state.
    event.preventDefault()
    close()
  }

  // All overlays stay mounted here and differ only in whether they are open. The large and the
  // two-pane dialog have no content, so they show just their frames. The two drawers share one
  // component that takes a flag and a setter for each; both pairs come from the same value, so
  // opening the members closes the channels. The channel button gets `closeDrawer` from that
  // component, and the hub rail is left out by rendering null.
  return (
    <Panel title="Dialogs and sheets" className="flex flex-wrap gap-2">
      {openers.map(([name, label]) => (
        <Button key={name} type="button" variant="secondary" size="sm" onClick={() => setOpened(name)}>
          {label}
        </Button>
      ))}
      <ConfirmDialog
        {...stateOf('confirm')}
        onClose={close}
        onConfirm={close}
        title={say('Hapus channel', 'Delete channel')}
        description={say(
          'Hapus channel #alat-dan-sewa? Semua isinya terhapus permanen, juga kartu tugas dan jadwalnya.',
          'Delete #alat-dan-sewa? All that is in it will be gone for good, also its tasks and events.',
        )}
      />
      <DialogShell
        {...stateOf('shell')}
        onSubmit={submit}
        icon={<Hash aria-hidden className="size-4 text-quiet" />}
        title={say('Buat Channel', 'Create channel')}
        description={say('Tempat untuk satu topik.', 'A place for one topic.')}
        bodyClassName="space-y-3.5"
      >
        <Input aria-label={say('Nama channel', 'Channel name')} placeholder={say('misal: foto-perjalanan', 'e.g. travel-photos')} />
        <FormSelect
          label={say('Jenis', 'Type')}
          defaultValue="text"
          options={[
            { value: 'text', label: say('Teks', 'Text') },
            { value: 'voice', label: say('Suara', 'Voice') },
          ]}
        />
      </DialogShell>
      <Dialog {...stateOf('large')}>
        <DialogContent size="lg" aria-label={say('Telusuri colony', 'Browse colonies')} />
      </Dialog>
      <Dialog {...stateOf('two-pane')}>
        <DialogContent size="two-pane" />
      </Dialog>
      <Sheet {...stateOf('sheet')}>
        <SheetContent>
          <SheetHeader>
            <SheetTitle>{say('Anggota', 'Members')}</SheetTitle>
          </SheetHeader>
        </SheetContent>
      </Sheet>
      <Sheet {...stateOf('bottom')}>
        <SheetContent side="bottom" className="min-h-40" />
      </Sheet>
      <MobileNavDrawers
        isMobileChannelsOpen={opened === 'channels'}
        setIsMobileChannelsOpen={stateOf('channels').onOpenChange}
        isMobileMembersOpen={opened === 'members'}
        setIsMobileMembersOpen={stateOf('members').onOpenChange}
        renderHubRail={() => null}
        renderChannelsSidebarContent={(closeDrawer) => (
          <Button type="button" variant="ghost" className="m-2" onClick={closeDrawer}>
            #umum
          </Button>
        )}
        renderMembersSidebarContent={() => <p className="p-4">Nadia Putri</p>}
        renderUserBottomDock={() => <p className="border-t border-line p-4 text-quiet">{say('Panel pengguna', 'User dock')}</p>}
      />
    </Panel>
  )
}
