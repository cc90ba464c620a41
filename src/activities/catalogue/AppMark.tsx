import { normalizeAppId } from '@/core/normalizeAppId'
import { YouTubeIcon } from '@/ui/brand/YouTubeIcon'
import type { ActivityApp } from './ActivityApp'
import { AppTile } from './AppTile'

/** Before an app's name in a bar. The video site has a mark of its own, which needs no tile. */
export const AppMark = ({ app }: { app: ActivityApp }) =>
  normalizeAppId(app.id) === 'watch-together' ? <YouTubeIcon className="h-5 w-5.5 shrink-0" /> : <AppTile app={app} />
