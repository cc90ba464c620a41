/*
 * Draws two small sample cards, the second a little lower, with a bar for each role colour; it is
 * hidden from screen readers, as it says nothing the text beside it needs.
 */
import { UserAvatar } from '@/ui/people/UserAvatar'
import { roleColors } from './roleFields'

/**
 * The indexes reach up to 6, so roleColors needs at least seven entries. Colours within one card
 * must differ, since they are its React keys.
 */
const samples = [
  { name: 'Ratna', colors: [roleColors[1], roleColors[6]] },
  { name: 'Galih', colors: [roleColors[2], roleColors[4], roleColors[5]] },
]

/** Two people with their roles, as a picture. */
export const RoleCards = () => (
  <div aria-hidden className="flex shrink-0 gap-2">
    {samples.map(({ name, colors }, index) => (
      <div key={name} className={`w-24 rounded-xl border border-line bg-card p-3 ${index ? 'translate-y-2' : ''}`}>
        <UserAvatar name={name} size={32} />
        <div className="mt-2.5 flex gap-1">
          {colors.map((color) => (
            <span key={color} className="h-2 flex-1 rounded-full" style={{ backgroundColor: color }} />
          ))}
        </div>
        <div className="mt-1.5 h-1.5 w-3/4 rounded-full bg-press" />
      </div>
    ))}
  </div>
)
