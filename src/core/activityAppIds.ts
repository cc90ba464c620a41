/**
 * The apps that come with the page, each with the older and spoken names by which links and the assistant call it. What an app
 * is stands in `activityApps.ts`: the first screen needs no more than this.
 */
export const activityAppIds = {
  'quorvane-flow': ['quorvane-platform', 'platform', 'flow'],
  'watch-together': ['youtube'],
  tradingview: ['charting'],
  chess: ['quorvane-chess'],
  whiteboard: ['velbrook-whiteboard'],
  screenshare: ['share-screen'],
} satisfies Record<string, string[]>

export type ActivityAppId = keyof typeof activityAppIds

/** A small game that every colony can play, though it stands in no catalogue. */
export const farmingDemo = { id: 'farm-merge', name: 'Farm Merge' }
