// The measures and styles that all screens share, as one vocabulary: a new screen finds here what today's don't need.

/** Widths of the window at which the layout changes. */
export const BREAKPOINTS = { MOBILE: 768, TABLET: 1024, DESKTOP: 1280 } as const

/**
 * Most widths and heights stand here twice: as a class, and as the number that scripts can
 * calculate with. The two belong together and have to change together, at four pixels a step with
 * a root font of 16px: `w-60` is 60 × 4 = 240, `w-72` is 288, `h-12` is 48. The drawers and the
 * dock's overlay have only a class.
 */
export const LAYOUT_SIZES = {
  RAIL_WIDTH: 'w-14',
  RAIL_WIDTH_PX: 56,
  SIDEBAR_WIDTH_DESKTOP: 'w-60',
  SIDEBAR_WIDTH_DESKTOP_PX: 240,
  SIDEBAR_WIDTH_TABLET: 'w-72',
  SIDEBAR_WIDTH_TABLET_PX: 288,
  DRAWER_WIDTH: 'w-[310px] sm:w-[340px]',
  MEMBERS_DRAWER_WIDTH: 'w-72 max-w-full sm:w-80',
  HEADER_HEIGHT: 'h-12',
  HEADER_HEIGHT_PX: 48,
  APP_BAR_PADDING: 'px-3.5 sm:px-4 md:px-5 lg:px-6',
  USER_DOCK_HEIGHT_PX: 52,
  USER_DOCK_OVERLAY_WIDTH: 'w-[280px]',
  USER_DOCK_SCRIM_WIDTH: '298px',
} as const

/**
 * Size and weight without a colour, which the two titles below add. Tailwind finds its classes by
 * reading the source as plain text, so pieces may be joined only where each class name is written
 * out whole.
 */
const sectionTitle = 'text-xs font-bold uppercase tracking-wider'
/**
 * Sets the row and the size only; weight and colour come with each status, since success is bold
 * and the other two are semibold.
 */
const status = 'inline-flex items-center gap-1.5 text-xs'

/**
 * The classes without a prefix are for the narrowest window, and each prefix overrides them from
 * its width on: HERO_TITLE is `text-xl`, then `text-2xl` from `sm` and `text-3xl` from `md`. `as
 * const` keeps the exact strings in the types and forbids assignments to them.
 */
export const TYPOGRAPHY = {
  SECTION_TITLE: `${sectionTitle} text-foreground`,
  SECTION_MUTED: `${sectionTitle} text-quiet`,
  SECTION_LABEL: 'text-2xs font-bold uppercase tracking-wider text-quiet',
  BADGE_LABEL: 'text-3xs font-bold uppercase tracking-wider',
  BADGE_CHIP: 'rounded border border-line px-1 font-mono text-3xs',
  HERO_TITLE: 'text-xl font-black tracking-tight sm:text-2xl md:text-3xl',
  HERO_SUBTITLE: 'text-xs leading-relaxed text-quiet sm:text-sm sm:leading-relaxed',
  PAGE_TITLE: 'text-base font-bold sm:text-lg',
  PAGE_SUBTITLE: 'text-xs text-quiet',
  CARD_TITLE: 'truncate text-xs font-bold sm:text-sm',
  CARD_DESC: 'line-clamp-2 text-2xs text-quiet sm:text-xs',
  COUNTER_LABEL: 'text-2xs font-semibold tabular-nums text-quiet',
  BODY_REGULAR: 'text-xs sm:text-sm',
  BODY_MUTED: 'text-xs text-quiet',
  MUTED_XS: 'text-2xs text-quiet',
  MUTED_2XS: 'text-3xs text-quiet',
  LABEL_INPUT: 'mb-1 block text-xs font-semibold',
  LABEL_HINT: 'mt-1 text-2xs text-quiet',
  STATUS_SUCCESS: `${status} font-bold text-ok-text`,
  STATUS_WARNING: `${status} font-semibold text-warn-text`,
  STATUS_DANGER: `${status} font-semibold text-danger-text`,
} as const

/**
 * HERO_CYAN and CARD_ACTION_SUCCESS name fixed palette colours instead of roles such as
 * `bg-field`, and therefore bring their own white text and hover shade. The icon sizes set the
 * padding to zero, so that the whole square of 24 or 28 pixels is left for the icon.
 */
export const BUTTON_STYLES = {
  TOOLBAR_ACTION: 'h-7 gap-1.5 px-2.5 text-xs font-semibold shadow-rest',
  TOOLBAR_BORDERED: 'h-7 border border-border bg-field px-2.5 text-xs',
  HERO_PRIMARY: 'h-9 font-bold shadow-near sm:h-10',
  HERO_CYAN: 'h-9 bg-cyan-700 font-bold text-white hover:bg-cyan-800',
  CARD_ACTION_PRIMARY: 'h-7 px-2.5 text-xs font-bold',
  CARD_ACTION_SECONDARY: 'h-7 px-2.5 text-xs font-semibold',
  CARD_ACTION_SUCCESS: 'h-7 bg-emerald-700 px-2.5 text-xs font-semibold text-white hover:bg-emerald-800',
  ICON_XS: 'size-6 rounded-md p-0',
  ICON_SM: 'size-7 rounded-md p-0',
} as const

/**
 * Has neither padding nor gap, so each user chooses its own, as CARD_SPOTLIGHT does. Hovering
 * changes the colour of a border that is there already, so nothing moves.
 */
const interactiveCard =
  'flex cursor-pointer flex-col justify-between rounded-xl border border-line bg-card transition-colors hover:border-primary'

/**
 * SIDEBAR_RIGHT takes no room at all below `lg`, so whatever it shows has to be reachable some
 * other way there. CARD_GRID goes from two columns straight to four at `xl`; between them only the
 * gaps grow.
 */
export const CARD_STYLES = {
  CARD_INTERACTIVE: interactiveCard,
  CARD_SPOTLIGHT: `${interactiveCard} gap-3 p-4`,
  HERO_BANNER: 'flex flex-col gap-4 overflow-hidden rounded-2xl bg-linear-to-br from-tint to-card p-6 sm:flex-row sm:items-center sm:p-8',
  SIDEBAR_RIGHT: 'hidden shrink-0 overflow-y-auto border-l border-line lg:block lg:w-72',
  CARD_GRID: 'grid grid-cols-2 gap-2.5 sm:gap-3.5 md:gap-4 xl:grid-cols-4',
} as const

/**
 * Reaches SPACING under two names and the panes of DIALOG_LAYOUT. The longer class lists below
 * write their own `px-2`, and a change here doesn't touch those.
 */
export const HORIZONTAL = 'px-2'
/**
 * Used by SPACING alone; the panes of a dialog have a taller padding that grows with the window.
 */
export const VERTICAL = 'py-2'

/**
 * For a child of a flex column: `flex-1` takes the height that is left, and `min-h-0` lets it be
 * shorter than its content, which then scrolls inside it instead of stretching the column.
 */
const scrollingBody = 'min-h-0 flex-1 overflow-y-auto max-lg:scrollbar-none'

/**
 * BODY_SCROLL pads only the sides, BODY_PADDING all four. The input dock keeps at least 4px below
 * it and more where the device reserves an edge: an inset of 0 gives 4px, one of 34px gives 34px.
 * The app bar has `shrink-0` so that tall content can't squeeze it below its `h-12`, the same
 * height as APP_BAR_HEIGHT.
 */
export const SPACING = {
  HORIZONTAL,
  BODY_HORIZONTAL: HORIZONTAL,
  VERTICAL,
  BODY_SCROLL: `${scrollingBody} px-2`,
  BODY_PADDING: `${scrollingBody} p-2`,
  SIDEBAR_PADDING: 'p-2',
  APP_BAR_HEIGHT: 'h-12',
  INPUT_DOCK_PADDING: 'pt-1 pb-[max(4px,env(safe-area-inset-bottom))]',
  SECTION_SPACING: 'space-y-3.5',
  CONTENT_GRID_GAP: 'gap-2.5 sm:gap-3',
  APP_BAR_CONTAINER:
    'sticky top-0 z-20 flex h-12 shrink-0 items-center justify-between overflow-hidden border-b border-line bg-background px-2',
} as const

/** A frame that is the whole screen on a phone and a large, centred sheet from there on. */
const largeFrame = [
  'flex h-dvh max-h-none w-screen max-w-none flex-col overflow-hidden select-none bg-background p-0 shadow-float',
  'sm:h-[94dvh] sm:max-h-[94dvh] sm:w-[96vw] sm:max-w-[96vw] sm:rounded-2xl sm:border sm:border-border',
  'md:h-[92vh] md:max-h-[860px] md:w-[94vw]',
  'lg:w-[92vw] lg:max-w-6xl xl:h-[90vh] xl:max-h-[900px] xl:w-[90vw] xl:max-w-7xl',
].join(' ')

/**
 * Both large containers take the shared frame and add a maximum width from `md`; from `lg` the
 * frame's own maximum applies again, because wider breakpoints come later in the style sheet.
 * TWO_PANE_CONTAINER turns into a row at `md`, the same width at which SIDEBAR_WIDTH stops being
 * full. The standard dialog leaves 24px of the width free on a phone: 336 of 360. HEADER_CONTAINER
 * repeats the `h-14` of HEADER_HEIGHT, so both change together.
 */
export const DIALOG_LAYOUT = {
  TWO_PANE_CONTAINER: `${largeFrame} md:max-w-[94vw] md:flex-row`,
  LARGE_CONTAINER: `${largeFrame} md:max-w-5xl`,
  STANDARD_CONTAINER: 'max-h-[calc(100svh-40px)] w-[calc(100vw-24px)] rounded-tile p-5 sm:w-full sm:max-w-md sm:p-6',
  PANE_HORIZONTAL: HORIZONTAL,
  PANE_VERTICAL: 'py-3.5 sm:py-4 md:py-5',
  HEADER_HEIGHT: 'h-14',
  HEADER_CONTAINER:
    'z-10 flex h-14 shrink-0 items-center justify-between border-b border-line bg-background/90 px-3.5 backdrop-blur-sm sm:px-4 md:px-5 lg:px-6',
  BODY_PADDING:
    'min-h-0 flex-1 overflow-x-hidden overflow-y-auto px-3.5 py-3.5 max-md:scrollbar-none sm:px-4 sm:py-4 md:px-5 md:py-5 lg:px-6',
  SIDEBAR_WIDTH: 'w-full md:w-56 lg:w-60',
  SIDEBAR_PADDING: 'p-3 sm:p-3.5 md:px-3.5 md:py-5',
} as const
