import { useRef, useState } from 'react'
import { profileApi } from '@/core/services/profileApi'
import { useLoad } from '@/core/useLoad'

export type PictureMode = 'avatar' | 'banner'

const keptAtMost = 6
const fields = {
  avatar: { recent: 'recentAvatars', current: 'avatarUrl' },
  banner: { recent: 'recentBanners', current: 'bannerUrl' },
} as const

const withFirst = (first: string, list: string[]) => [first, ...list.filter((url) => url !== first)].slice(0, keptAtMost)

/** The last pictures of a kind, kept in the profile. A choice made before they have come waits for them. */
export function useRecentPictures(mode: PictureMode, currentUrl?: string | null) {
  const { recent, current } = fields[mode]
  const [shown, setShown] = useState<string[]>([])
  const stored = useRef<Promise<string[] | null>>(Promise.resolve(null))

  useLoad(mode, async (isCurrent) => {
    const loading = profileApi.loadProfile()
    stored.current = loading.then((profile) => profile && (profile[recent] ?? []))
    const profile = await loading
    const list = profile?.[recent] ?? []
    const inUse = currentUrl || profile?.[current]
    if (isCurrent()) setShown((now) => (now.length > 0 ? now : inUse && !list.includes(inUse) ? withFirst(inUse, list) : list))
  })

  /** Stores it as the picture in use. Without knowing the earlier ones, those stay as they are. */
  const store = async (url: string) => {
    const next = stored.current.then((list) => list && withFirst(url, list))
    stored.current = next
    const list = await next
    if (list) setShown(list)
    return profileApi.updateProfile({ [current]: url, ...(list && { [recent]: list }) })
  }

  return { shown: shown.slice(0, keptAtMost), slots: keptAtMost, store }
}
