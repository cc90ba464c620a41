const aliases = new Map([
  ['velbrook-whiteboard', 'whiteboard'],
  ['quorvane-chess', 'chess'],
  ['share-screen', 'screenshare'],
  ['charting', 'tradingview'],
  ['platform', 'quorvane-flow'],
  ['quorvane-platform', 'quorvane-flow'],
  ['flow', 'quorvane-flow'],
  ['youtube', 'watch-together'],
])

/** The assistant and old links know some apps by other names. */
export const normalizeAppId = (appId: string): string => aliases.get(appId) ?? appId
