import { Crown, Gamepad2, Palette, ScreenShare, Sparkles, Tv } from 'lucide-react'
import { AppLogo } from '@/ui/brand/AppLogo'
import { TradingViewIcon } from '@/ui/brand/TradingViewIcon'
import { YouTubeIcon } from '@/ui/brand/YouTubeIcon'
import type { AppIcon } from './ActivityApp'

/** By the name that the catalogue gives an icon, and by the id of the app that has it. */
export const appIconRegistry = {
  YouTubeIcon,
  youtube: YouTubeIcon,
  'watch-together': YouTubeIcon,
  TradingViewIcon,
  tradingview: TradingViewIcon,
  Crown,
  chess: Crown,
  Palette,
  whiteboard: Palette,
  ScreenShare,
  screenshare: ScreenShare,
  QuorvaneLogo: AppLogo,
  flow: AppLogo,
  'quorvane-flow': AppLogo,
  Sparkles,
  Gamepad2,
  Tv,
} satisfies Record<string, AppIcon>

const icons = new Map<string, AppIcon>(Object.entries(appIconRegistry))

export const resolveAppIcon = (appId: string, iconName = ''): AppIcon => icons.get(iconName) ?? icons.get(appId) ?? Sparkles
