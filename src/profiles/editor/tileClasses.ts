/** A button that shows what it changes. */
export const tileGround = 'bg-press hover:bg-raised-hover'

/** Behind a face, or the letters in its place. */
export const faceGround = 'grid shrink-0 place-items-center overflow-hidden rounded-full bg-tint font-semibold text-link'
