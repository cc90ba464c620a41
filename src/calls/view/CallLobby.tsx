/*
 * Stands in for the call view while this person's session is not in the channel: an empty-handed
 * header above the way in, whose button starts the call here.
 */
import { useCall } from '../useCall'
import { CallHeader } from './CallHeader'
import type { CallViewProps } from './CallViewProps'
import { WayIn } from './WayIn'

/** A channel whose call this person is not in. */
export function CallLobby({ channel, title, ...props }: CallViewProps) {
  const { startCall } = useCall()
  return (
    <section className="flex min-h-0 flex-1 flex-col">
      <CallHeader title={title} people={[]} hasNews={Boolean(channel.unreadCount)} {...props} />
      <WayIn channel={channel} onJoin={() => startCall(channel.id)} />
    </section>
  )
}
