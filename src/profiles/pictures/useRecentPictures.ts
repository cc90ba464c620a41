import { useState } from 'react'
import { isRefused } from '@/core/services/answers'
import { profileApi } from '@/core/services/profileApi'
import { useLoad } from '@/core/useLoad'

export type PictureMode = 'avatar' | 'banner'

const keptAtMost = 6
const fields = {
  avatar: { recent: 'recentAvatars', current: 'avatarUrl' },
  banner: { recent: 'recentBanners', current: 'bannerUrl' },
} as const

const withFirst = (first: string, list: string[]) => [first, ...list.filter((url) => url !== first)].slice(0, keptAtMost)

/** The last pictures of a kind, kept in the profile. */
export function useRecentPictures(mode: PictureMode, currentUrl?: string | null) {
  const { recent, current } = fields[mode]
  const [shown, setShown] = useState<string[]>([])

  useLoad(mode, async (isCurrent) => {
    const profile = await profileApi.loadProfile()
    const list = profile?.[recent] ?? []
    const inUse = currentUrl || profile?.[current]
    if (isCurrent()) setShown((now) => (now.length > 0 ? now : inUse && !list.includes(inUse) ? withFirst(inUse, list) : list))
  })

  /** Stores it as the picture in use, before those that the profile has by now; the empty address takes the picture away. */
  const store = async (url: string) => {
    const saved = await profileApi.updateProfile((latest) => ({
      [current]: url,
      ...(url && { [recent]: withFirst(url, latest[recent] ?? []) }),
    }))
    if (!isRefused(saved)) setShown(saved[recent] ?? [])
    return saved
  }

  return { shown: shown.slice(0, keptAtMost), slots: keptAtMost, store }
}
