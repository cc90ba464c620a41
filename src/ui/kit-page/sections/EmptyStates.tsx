/*
 * Shows the empty-state block in a compact form with an icon and a button, then in a form with a
 * picture, and below them a grid of the bare pictures, with the block texts picked by language
 * through `say`.
 */
import { MessagesSquare, Plus } from 'lucide-react'
import { Button } from '../../Button'
import { EmptyState } from '../../page/EmptyState'
import { Panel } from '../Panel'
import { useSay } from '../useSay'

/**
 * Each name fills the file path, the alt text and the React key at once, so names must be distinct
 * and match a picture file: `colony` asks for the file ending in `-colony-empty.png`.
 */
const pictures = ['friends', 'friends-pending', 'message-requests', 'colony', 'calendar', 'tasks']

export function EmptyStates() {
  const say = useSay()
  return (
    <Panel title="Empty states">
      <EmptyState
        compact
        icon={<MessagesSquare aria-hidden />}
        title={say('Belum Ada Channel', 'No channels yet')}
        description={say(
          'Buat channel pertama untuk mulai berkolaborasi dan berkomunikasi dengan tim.',
          'Create the first channel to start working and talking with your team.',
        )}
        action={
          <Button type="button">
            <Plus aria-hidden />
            {say('Buat Channel Baru', 'Create a channel')}
          </Button>
        }
      />
      <EmptyState
        media={<img src="/tovik-friends-empty.png" alt="" className="h-36" />}
        title={say('Belum ada teman', 'No friends yet')}
        description={say('Tambahkan teman untuk mulai mengobrol dan berkolaborasi!', 'Add friends to start talking and working together!')}
      />
      <div className="grid grid-cols-3 items-end gap-4">
        {pictures.map((name) => (
          <img key={name} src={`/tovik-${name}-empty.png`} alt={name} />
        ))}
      </div>
    </Panel>
  )
}
