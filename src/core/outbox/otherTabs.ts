type Gone = { channelId: string; id: string }

const name = 'quorvane_outbox'

/** Tabs keep each other's unsent messages, so one that is taken back here has to go there too. */
export function tellOtherTabs(gone: Gone): void {
  const tabs = new BroadcastChannel(name)
  tabs.postMessage(gone)
  tabs.close()
}

export function hearOtherTabs(onGone: (gone: Gone) => void): () => void {
  try {
    const tabs = new BroadcastChannel(name)
    tabs.onmessage = ({ data }: MessageEvent<Gone>) => onGone(data)
    return () => tabs.close()
  } catch {
    return () => {} // A browser that forbids storage may forbid this too: then tabs hold nothing in common.
  }
}
