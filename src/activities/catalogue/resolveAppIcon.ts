import { Crown, Gamepad2, Palette, ScreenShare, Sparkles, Tv } from 'lucide-react'
import { type AppIconName, activityApps } from '@/core/activityApps'
import { normalizeAppId } from '@/core/normalizeAppId'
import { AppLogo } from '@/ui/brand/AppLogo'
import { TradingViewIcon } from '@/ui/brand/TradingViewIcon'
import { YouTubeIcon } from '@/ui/brand/YouTubeIcon'
import type { AppIcon } from './ActivityApp'

export const appIconRegistry: Record<AppIconName, AppIcon> = {
  QuorvaneLogo: AppLogo,
  YouTubeIcon,
  TradingViewIcon,
  Crown,
  Palette,
  ScreenShare,
  Sparkles,
  Gamepad2,
  Tv,
}

const icons = new Map<string, AppIcon>([
  ...Object.entries(appIconRegistry),
  ...activityApps.map(({ id, iconName }): [string, AppIcon] => [id, appIconRegistry[iconName]]),
])

/** By the name that the catalogue gives an icon, which may be another app's, or by the app that has it. */
export const resolveAppIcon = (appId: string, iconName = ''): AppIcon =>
  icons.get(normalizeAppId(iconName)) ?? icons.get(normalizeAppId(appId)) ?? Sparkles
