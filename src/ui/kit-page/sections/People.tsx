/*
 * Shows avatars in three rows: pictures at rising sizes, people without a picture, and then
 * shapes, the active look and the plain `Avatar` with fallback letters. The first two rows are
 * drawn from the tables below, the last is written out. There is no state, and the names are not
 * translated.
 */
import { Avatar, AvatarFallback } from '../../people/Avatar'
import { type PresenceStatus, UserAvatar } from '../../people/UserAvatar'
import { Panel } from '../Panel'

/**
 * The size is also the React key and the number printed under the face, so no size may appear
 * twice. Files may: `reza` stands at 16 and again at 64. The status is optional, and the first two
 * rows leave it out although `showStatus` is set for all, which shows an avatar whose presence is
 * not known.
 */
const faces: [size: number, file: string, name: string, status?: PresenceStatus][] = [
  [16, 'reza', 'Reza Firmansyah'],
  [24, 'ayu', 'Ayu Lestari'],
  [28, 'bagas', 'Bagas Wicaksono', 'online'],
  [32, 'sari', 'Sari Melati', 'idle'],
  [36, 'dimas', 'Dimas Prayoga', 'dnd'],
  [38, 'nadia', 'Nadia Prameswari', 'online'],
  [40, 'yoga', 'Yoga Saputra', 'offline'],
  [48, 'kucing', 'Mochi', 'online'],
  [64, 'reza', 'Reza Firmansyah', 'idle'],
  [80, 'ayu', 'Ayu Lestari', 'online'],
]

/**
 * These have no `imageUrl`, so the avatar has only the name to go on. One is a single word and one
 * starts with an emoji, the awkward cases for anything derived from a name. Names serve as keys
 * and must differ.
 */
const names: [name: string, status: PresenceStatus][] = [
  ['Lintang Wulan', 'online'],
  ['Hana Salsabila', 'offline'],
  ['Made Putra', 'idle'],
  ['Citra Gunawan', 'idle'],
  ['Tono', 'dnd'],
  ['Wira Kusuma', 'online'],
  ['🌙 Bulan Purnama', 'idle'],
  ['Galih Aditya', 'offline'],
]

export function People() {
  return (
    <Panel title="Avatars and presence" className="space-y-4">
      <div className="flex flex-wrap items-end gap-3">
        {faces.map(([size, file, name, status]) => (
          <div key={size} className="grid justify-items-center gap-1.5 text-xs text-quiet">
            <UserAvatar name={name} imageUrl={`/art/${file}.svg`} size={size} status={status} showStatus />
            {size}
          </div>
        ))}
      </div>
      <div className="flex flex-wrap items-center gap-3">
        {names.map(([name, status]) => (
          <UserAvatar key={name} name={name} status={status} showStatus tooltipText={name} />
        ))}
      </div>
      <div className="flex flex-wrap items-center gap-3">
        <UserAvatar name="Pendaki Nusantara" variant="squircle" status="online" showStatus />
        <UserAvatar name="Nadia Prameswari" imageUrl="/art/nadia.svg" variant="squircle" status="dnd" showStatus />
        <UserAvatar name="Lintang Wulan" isActive />
        <UserAvatar name="Lintang Wulan" variant="squircle" isActive />
        <Avatar size="sm">
          <AvatarFallback>PR</AvatarFallback>
        </Avatar>
        <Avatar>
          <AvatarFallback>PR</AvatarFallback>
        </Avatar>
        <Avatar size="lg">
          <AvatarFallback>PR</AvatarFallback>
        </Avatar>
      </div>
    </Panel>
  )
}
