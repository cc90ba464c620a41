/** On a wide page every column has its place; on a narrow one dates and ways of joining go. */
export const memberColumns =
  'grid grid-cols-[18px_minmax(0,1fr)_auto_32px] items-center gap-3 @2xl:grid-cols-[18px_minmax(0,1fr)_96px_104px_96px_minmax(0,10rem)_32px]'
export const wideCell = 'hidden @2xl:block'
