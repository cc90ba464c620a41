import type { HomeView } from '@/core/HomeView'

export type { HomeView }

/** Every home view with the addresses that lead to it; the first one is written. */
const homeViewPaths = {
  ai: ['/ai', '/ai-center', '/command-center', '/', ''],
  apps: ['/applications', '/applications&activities', '/apps', '/app-directory'],
  'message-requests': ['/message-requests'],
  notifications: ['/notifications'],
  calendar: ['/calendar'],
  assignments: ['/assignments'],
  calls: ['/calls'],
  colonies: ['/colonies'],
  quests: ['/quests', '/quest'],
  friends: ['/friends'],
} as const satisfies Record<HomeView, readonly string[]>

const views = Object.keys(homeViewPaths) as HomeView[]
const allPaths: Record<HomeView, readonly string[]> = homeViewPaths
const otherNames: Record<string, HomeView> = { servers: 'colonies' }

export const pathOfHomeView = (view: HomeView): string => homeViewPaths[view][0]

export const homeViewOfPath = (path: string): HomeView | undefined => views.find((view) => allPaths[view].includes(path.toLowerCase()))

export const homeViewNamed = (name: string): HomeView | undefined => views.find((view) => view === name) ?? otherNames[name]

/** Addresses of the main screen, and those that only lead to them. */
export const mainPaths = views.map(pathOfHomeView)
export const aliasPaths = views.flatMap((view) =>
  allPaths[view]
    .slice(1)
    .filter(Boolean)
    .map((path) => ({ path, target: pathOfHomeView(view) })),
)
