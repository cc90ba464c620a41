import { query } from '@/core/address'
import { homeColonyId, loadStoredColonies } from '@/core/localCache'
import { type HomeView, homeViewOfPath, pathOfHomeView } from './homeViews'

/** Where a person is: a colony and its channel, a conversation of the home colony, or one of the home views. */
export type Place = { colonyId: string; channelId: string; homeView: HomeView | null }

function decodePiece(piece: string): string {
  try {
    return decodeURIComponent(piece)
  } catch {
    return piece
  }
}

/** Ids are lower case, but for a colony made on this device, which is found whatever the case. */
function colonyIdNamed(piece: string): string {
  const id = piece.toLowerCase()
  return loadStoredColonies().find((colony) => colony.id.toLowerCase() === id)?.id ?? id
}

function placeOfPath(path: string): Partial<Place> {
  const homeView = homeViewOfPath(path)
  if (homeView) return { homeView, colonyId: homeColonyId, channelId: '' }
  const [area, colony, channel = ''] = path.split('/').filter(Boolean).map(decodePiece)
  if (area?.toLowerCase() !== 'channels' || !colony) return {}
  return { colonyId: colony === '@me' ? homeColonyId : colonyIdNamed(colony), channelId: channel.toLowerCase() }
}

/**
 * What the address names; a parameter wins over the path. Much lies in plain objects under these ids, and every object has a
 * `constructor`: that is no place.
 */
export function readPlace(): Partial<Place> {
  const place = placeOfPath(window.location.pathname)
  const params = query()
  const colonyId = params.get('hub') || params.get('colony') || place.colonyId
  const channelId = params.get('channel') || place.channelId
  if ([colonyId, channelId].some((id = '') => id in {})) return {}
  return { ...place, ...(colonyId && { colonyId }), ...(channelId !== undefined && { channelId }) }
}

export function pathOfPlace({ colonyId, channelId, homeView }: Place): string {
  const isHome = !colonyId || colonyId === homeColonyId
  if (isHome && !channelId) return pathOfHomeView(homeView ?? 'ai')
  const pieces = [isHome ? '@me' : encodeURIComponent(colonyId), encodeURIComponent(channelId)]
  return `/channels/${pieces.filter(Boolean).join('/')}`
}
