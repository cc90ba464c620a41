/*
 * Lists the text styles in use, each with its measures on the left and a sample line on the right.
 */
import { Panel } from '../Panel'
import { useSay } from '../useSay'

export function Type() {
  const say = useSay()
  // Weight, then size over line height, then the classes that should produce them: `600 15/20`
  // goes with `font-semibold` and `leading-5`. The first text is only a label, so it must be
  // changed by hand along with the classes.
  const specimens = [
    ['700 28/34', 'text-3xl font-bold', say('Selamat datang', 'Welcome')],
    ['700 17/24', 'text-lg font-bold', say('Judul halaman', 'Page title')],
    ['600 15/20', 'text-base leading-5 font-semibold', say('Nama pengirim', 'Sender')],
    ['400 15/22', 'text-base', say('Pesan dibaca sepanjang hari.', 'Messages are read all day.')],
    ['500 14/20', 'text-sm font-medium', say('Baris daftar dan tombol', 'Rows and buttons')],
    ['400 12/16', 'text-xs', say('Keterangan, waktu, hitungan', 'Hints, times, counts')],
  ] as const
  return (
    <Panel title="Type" className="grid grid-cols-[auto_1fr] items-baseline gap-x-6 gap-y-0.5">
      {specimens.map(([name, className, text]) => [
        <code key={name} className="text-xs text-quiet">
          {name}
        </code>,
        <p key={text} className={className}>
          {text}
        </p>,
      ])}
    </Panel>
  )
}
