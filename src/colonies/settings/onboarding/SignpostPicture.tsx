/** Three boards on a pole: the ways that open to a newcomer. Its colours are the theme's. */
export function SignpostPicture({ className }: { className?: string }) {
  // SVG paints in source order, so the order here is the layering: sun and hills first, then the
  // pole, then the boards over it, and last the lines and the tufts at the pole's foot. The lines
  // on the boards are drawn in the page's background colour, so they look cut out. The size comes
  // from className; the viewBox only fixes the proportions.
  return (
    <svg viewBox="0 0 240 190" aria-hidden className={className} strokeLinejoin="round" strokeLinecap="round">
      <circle cx={178} cy={44} r={18} className="fill-warn/70" />
      <path d="M22 190q22-66 62-46 26-38 62-22 46-10 74 68z" className="fill-link/15" />
      <path d="M4 190q40-34 116-30t116 30z" className="fill-link/30" />
      <path d="M114 26a6 6 0 0 1 12 0v142h-12z" className="fill-edge" />
      <path d="M58 38h94l18 15-18 15H58a5 5 0 0 1-5-5V43a5 5 0 0 1 5-5z" className="fill-link" />
      <path d="M182 78H96L78 92l18 14h86a5 5 0 0 0 5-5V83a5 5 0 0 0-5-5z" className="fill-ok" />
      <path d="M72 116h74l16 13-16 13H72a5 5 0 0 1-5-5v-16a5 5 0 0 1 5-5z" className="fill-warn" />
      <g className="stroke-background" strokeWidth={4} fill="none">
        <path d="M68 49h50M68 58h32" />
        <path d="M108 88h56M108 97h36" />
        <path d="M82 125h40M82 133h26" />
      </g>
      <path d="M92 168q4-14 8 0M136 168q5-18 10 0M146 169q4-10 7 0" className="stroke-ok" strokeWidth={4} fill="none" />
    </svg>
  )
}
