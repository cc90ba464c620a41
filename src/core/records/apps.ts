/** Only `id` is needed: the page fills the gaps from its built-in entries. */
export type AppCatalogEntry = {
  id: string
  title?: string
  bannerTitle?: string
  developer?: string
  category?: 'productivity' | 'entertainment' | 'game'
  tagline?: string
  description?: string
  overviewLong?: string
  howToPlay?: string
  badge?: string
  serverCount?: string
  iconName?: string
  iconBg?: string
  iconColor?: string
  bannerGradient?: string
  bannerImage?: string | null
  accentColor?: string
  buttonClass?: string
  supportedLanguages?: string[]
  screenshots?: string[]
  isPromoted?: boolean
}

export type Quest = {
  id: string
  title: string
  subtitle: string
  category: 'game' | 'activity' | 'social' | 'profile'
  promoter: string
  coverUrl: string
  badge: string
  rewardDew: number
  rewardIcon: string
  /** How much of `unit` completes it. */
  target: number
  unit: string
  actionLabel: string
  appId: string
  endsAt: string
  /** Of the caller. */
  status: 'available' | 'in_progress' | 'completed' | 'claimed'
  /** Of the caller. */
  progress: number
  /** Of the caller. */
  claimedAt?: string
}

export type Video = { id: string; title: string; channel: string; thumbnail: string; duration: string; views: string; uploadedAt: string }

export type Gif = { id: string; title: string; url: string; previewUrl: string; category: string }
