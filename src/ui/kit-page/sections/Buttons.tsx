/*
 * Shows the button variants against their states in a table, and the sizes in a panel of their
 * own. The table is the product of two lists, `samples` for the rows and `states` for the columns,
 * so a new entry in either fills a whole row or column.
 */
import { Bell } from 'lucide-react'
import { Button, type ButtonVariant } from '../../Button'
import { IconButton } from '../../IconButton'
import { Panel } from '../Panel'
import { useSay } from '../useSay'

/**
 * Variant, Indonesian label, English label. The variant also serves as row key and row heading, so
 * it must not occur twice.
 */
const samples: [ButtonVariant, string, string][] = [
  ['default', 'Simpan', 'Save'],
  ['secondary', 'Batal', 'Cancel'],
  ['outline', 'Undang', 'Invite'],
  ['accent', 'Ikuti', 'Follow'],
  ['ghost', 'Lewati', 'Skip'],
  ['basic', 'Detail', 'Details'],
  ['link', 'Bantuan', 'Help'],
  ['transparent', 'Ubah', 'Edit'],
  ['destructive', 'Hapus', 'Delete'],
  ['teal', 'Gabung', 'Join'],
  ['tealSecondary', 'Telusuri', 'Browse'],
  ['tealOutline', 'Pasang', 'Install'],
  ['tealGhost', 'Saring', 'Filter'],
]

/**
 * Apart from `name`, each entry is spread onto the button as props. Hover and focus can't be set
 * by a prop, so they use the classes for which `drawPinnedStates` copies the real rules; without
 * that copy these two columns would lack their look.
 */
const states = [
  { name: 'rest' },
  { name: 'hover', className: 'is-hover' },
  { name: 'focus', className: 'is-focus' },
  { name: 'disabled', disabled: true },
  { name: 'loading', loading: true },
]

export function Buttons() {
  const say = useSay()
  // Thirteen variants in five states make 65 buttons. The table keeps at least 500px and scrolls
  // sideways in a narrow panel; the small padding leaves room for what a focus style may draw
  // around a button, since a scrolling box cuts off what reaches beyond it.
  return (
    <Panel title="Buttons" className="overflow-x-auto p-1">
      <table className="w-full min-w-[500px] text-left text-xs text-quiet">
        <thead>
          <tr>
            <td />
            {states.map(({ name }) => (
              <th key={name} className="pb-2 font-normal">
                {name}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {samples.map(([variant, indonesian, english]) => (
            <tr key={variant}>
              <th className="pr-3 font-normal">{variant}</th>
              {states.map(({ name, ...state }) => (
                <td key={name} className="py-1 pr-2">
                  <Button type="button" variant={variant} {...state}>
                    {say(indonesian, english)}
                  </Button>
                </td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
    </Panel>
  )
}

export function ButtonSizes() {
  const say = useSay()
  // `as const` keeps the sizes as literal types, so that a size the button doesn't know fails to
  // compile. The last sample puts a long label in a box of 176px, to show what a button does when
  // its text needs more room.
  return (
    <Panel title="Sizes" className="flex flex-wrap items-center gap-2.5">
      {(['xs', 'sm', 'default', 'lg', 'xl'] as const).map((size) => (
        <Button key={size} type="button" size={size}>
          {say('Buat', 'Create')}
        </Button>
      ))}
      <span className="w-2" />
      {(['icon-xs', 'icon-sm', 'icon', 'icon-lg'] as const).map((size) => (
        <IconButton key={size} variant="secondary" size={size} icon={Bell} label={say('Notifikasi', 'Notifications')} />
      ))}
      <IconButton icon={Bell} label={say('Bisukan', 'Mute')} />
      <IconButton icon={Bell} label={say('Memuat', 'Loading')} loading />
      <span className="w-44">
        <Button type="button" variant="secondary">
          <Bell aria-hidden />
          {say('Beri tahu semua anggota colony', 'Notify everybody in this colony')}
        </Button>
      </span>
    </Panel>
  )
}
