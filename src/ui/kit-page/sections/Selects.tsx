/*
 * Shows `FormSelect` in three sizes of use: a required one with icons and descriptions, a small
 * one with a long list, and an extra small one with an error. Only the first is controlled,
 * through `kind`; the other two are given no `value` and keep their choice to themselves.
 */
import { Columns3, Hash, MessagesSquare, Volume2 } from 'lucide-react'
import { useState } from 'react'
import { Badge } from '../../Badge'
import { FormSelect, type SelectOption } from '../../FormSelect'
import { Panel } from '../Panel'
import { useSay } from '../useSay'

export function Selects() {
  const say = useSay()
  // Must be the `value` of one of the `kinds`. Values are not translated, so the choice holds when
  // the language changes.
  const [kind, setKind] = useState('text')
  // Built on each render because the labels come from `say`. The same list serves the channel type
  // and the role select, so a change here shows in both.
  const kinds: SelectOption[] = [
    {
      value: 'text',
      label: say('Teks', 'Text'),
      icon: Hash,
      description: say('Pesan, gambar, dan jajak pendapat', 'Messages, pictures and polls'),
    },
    {
      value: 'voice',
      label: say('Suara', 'Voice'),
      icon: Volume2,
      description: say('Ngobrol langsung, bisa berbagi layar', 'Talk live, share your screen'),
    },
    {
      value: 'forum',
      label: 'Forum',
      icon: MessagesSquare,
      description: say('Satu topik, satu utas', 'One topic, one thread'),
      badge: <Badge variant="info">{say('Baru', 'New')}</Badge>,
    },
    {
      value: 'board',
      label: say('Papan', 'Board'),
      icon: Columns3,
      description: say('Tugas dalam kolom', 'Tasks in columns'),
      disabled: true,
    },
  ]
  // One option for no category, then 24 numbered ones, 25 in all. The values are strings: `at` 0
  // gives value `1` with the label ending in 1, and `at` 23 gives `24`.
  const levels: SelectOption[] = [
    { value: '', label: say('Tanpa kategori', 'No category') },
    ...Array.from({ length: 24 }, (_, at) => ({ value: `${at + 1}`, label: `${say('Kategori', 'Category')} ${at + 1}` })),
  ]
  return (
    <Panel title="Select" className="space-y-3.5">
      <FormSelect label={say('Jenis channel', 'Channel type')} required options={kinds} value={kind} onChange={setKind} />
      <div className="grid gap-4 sm:grid-cols-2">
        <FormSelect
          label={say('Kategori', 'Category')}
          description={say('Boleh kosong.', 'Optional.')}
          options={levels}
          defaultValue=""
          size="sm"
        />
        <FormSelect
          label={say('Peran', 'Role')}
          description={say('Boleh kosong.', 'Optional.')}
          error={say('Pilih satu peran.', 'Choose a role.')}
          options={kinds}
          placeholder={say('Pilih peran', 'Choose a role')}
          size="xs"
        />
      </div>
    </Panel>
  )
}
