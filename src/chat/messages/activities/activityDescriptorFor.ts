export type ActivityType = 'youtube' | 'tradingview' | 'whiteboard' | 'chess' | 'screenshare' | 'platform' | 'lettergrid' | 'default'

/** The look in which chat draws an activity. The colours are the activity's own, on every theme. */
export type ActivityDescriptor = {
  name: string
  type: ActivityType
  /** Behind its icon. */
  bg: string
  /** Of its invitation card. */
  gradient: string
}

type Entry = ActivityDescriptor & { pieces: string[] }

// The first entry that finds one of its pieces wins: `quorvane-chess` is chess, everything with a screen shares one.
const entries: Entry[] = [
  {
    pieces: ['watch-together', 'youtube', '▶'],
    name: 'Watch Together',
    type: 'youtube',
    bg: 'bg-white',
    gradient: 'border-red-500/30 from-[#4d1014] via-[#330c0f] to-[#1f0709]',
  },
  {
    pieces: ['tradingview', 'trading', 'chart', '📈'],
    name: 'TradingView Charts',
    type: 'tradingview',
    bg: 'bg-[#131722]',
    gradient: 'border-blue-500/30 from-[#131722] via-[#0d1017] to-[#080a0f]',
  },
  {
    pieces: ['whiteboard', 'velbrook', '🎨'],
    name: 'Velbrook Whiteboard',
    type: 'whiteboard',
    bg: 'bg-[#2563eb]',
    gradient: 'border-blue-500/30 from-[#1e3a8a] via-[#172554] to-[#0f172a]',
  },
  {
    pieces: ['chess', 'catur', '👑', '♟'],
    name: 'Quorvane Chess',
    type: 'chess',
    bg: 'bg-[#b45309]',
    gradient: 'border-amber-500/30 from-[#451a03] via-[#291002] to-[#120701]',
  },
  {
    pieces: ['screenshare', 'screen', 'layar', '🖥'],
    name: 'Share Screen',
    type: 'screenshare',
    bg: 'bg-[#7c3aed]',
    gradient: 'border-purple-500/30 from-[#4c1d95] via-[#2e1065] to-[#170733]',
  },
  {
    pieces: ['flow', 'platform', 'quorvane', '✨'],
    name: 'Quorvane Flow',
    type: 'platform',
    bg: 'bg-blue-600',
    gradient: 'border-blue-500/30 from-blue-700 via-indigo-950 to-[#07070f]',
  },
  {
    pieces: ['lettergrid'],
    name: 'Letter Grid',
    type: 'lettergrid',
    bg: 'bg-[#123824]',
    gradient: 'border-emerald-500/30 from-[#123824] via-[#0c2417] to-[#08180e]',
  },
]

const anyOther: ActivityDescriptor = {
  name: 'App Activity',
  type: 'default',
  bg: 'bg-primary',
  gradient: 'border-border from-[#2b2d31] via-[#1e1f22] to-[#111214]',
}

/** `iconOrName` is the activity's icon, or its name when it has none. */
export function activityDescriptorFor(appId?: string, iconOrName?: string): ActivityDescriptor {
  const key = `${appId ?? ''} ${iconOrName ?? ''}`.toLowerCase()
  return entries.find(({ pieces }) => pieces.some((piece) => key.includes(piece))) ?? anyOther
}
