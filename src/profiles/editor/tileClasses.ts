/** A button that shows what it changes. */
export const tileGround = 'bg-press hover:bg-raised-hover'
