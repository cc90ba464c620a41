/** On a wide page every column has its place; on a narrow one the dates go. */
export const memberColumns =
  'grid grid-cols-[18px_minmax(0,1fr)_auto_32px] items-center gap-3 @2xl:grid-cols-[18px_minmax(0,1fr)_96px_112px_minmax(0,10rem)_32px]'
export const wideCell = 'hidden @2xl:block'
