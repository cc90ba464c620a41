/*
 * Shows colony icons side by side, each centred in a tile of the same size, so that pictures and
 * icons without one can be compared.
 */
import { HubIcon } from '../../people/HubIcon'
import { Panel } from '../Panel'

/**
 * Four have a picture and four leave `HubIcon` with just an id and a name, among them names of
 * one, two and three words and one that begins with an emoji.
 */
const colonies = [
  { id: 'quorvane', name: 'Quorvane' },
  { id: 'pendaki', name: 'Pendaki Nusantara', iconUrl: '/art/c-pendaki.svg' },
  { id: 'dapur', name: 'Dapur Bersama', iconUrl: '/art/c-dapur.svg' },
  { id: 'kebun', name: 'Kebun Kota', iconUrl: '/art/c-kebun.svg' },
  { id: 'gitar', name: 'Gitar Senja', iconUrl: '/art/c-gitar.svg' },
  { id: 'sl', name: 'Sepeda Lipat' },
  { id: 'gnc', name: 'Game Night Crew' },
  { id: 'emoji', name: '🌋 Bromo' },
]

export function ColonyIcons() {
  return (
    <Panel title="Colony icons" className="flex flex-wrap gap-4">
      {colonies.map((colony) => (
        <div key={colony.id} className="grid size-10 place-items-center rounded-tile bg-sidebar-accent">
          <HubIcon hub={colony} />
        </div>
      ))}
    </Panel>
  )
}
