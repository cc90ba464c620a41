/*
 * Lists channels with a checkbox each. It holds no ticks of its own: a click only reports the id,
 * and the box changes once the caller passes new `tickedIds`. The rows come without a wrapper, so
 * the caller provides the container.
 */
import type { Channel } from '@/core/records'
import { Checkbox } from '@/ui/Checkbox'

type ChannelTicksProps = { channels: Channel[]; tickedIds: string[]; onToggle(channelId: string): void }

export function ChannelTicks({ channels, tickedIds, onToggle }: ChannelTicksProps) {
  return channels.map(({ id, name }) => (
    <label
      key={id}
      className="flex min-h-9 cursor-pointer items-center justify-between gap-3 rounded-md px-2 text-sm hover:bg-hover pointer-coarse:min-h-11"
    >
      <span className="min-w-0 truncate">
        <span className="text-quiet"># </span>
        {name}
      </span>
      <Checkbox checked={tickedIds.includes(id)} onCheckedChange={() => onToggle(id)} />
    </label>
  ))
}
