/**
 * Draws a decorative desk scene as inline SVG, without props or state. The colours come from theme
 * classes, except for the white play sign. One star path is drawn around the origin and used three
 * times, where translate sets its centre and scale its size: its points reach 7 units out, so
 * scale(.6) leaves 4.2.
 */
const sparkle = 'M0-7 1.8-1.8 7 0 1.8 1.8 0 7-1.8 1.8-7 0-1.8-1.8z'

/** A desk that waits for its people. */
export function EmptyCallIllustration() {
  // SVG paints in document order, so the screen has to come before the play sign that lies on it.
  // Width and height are both 0.8 of the viewBox (192 of 240, 112 of 140); changing just one would
  // leave empty margins. The picture is hidden from screen readers and lets clicks through.
  return (
    <svg aria-hidden viewBox="0 0 240 140" width="192" height="112" className="pointer-events-none select-none">
      <path
        className="fill-foreground/8"
        d="M52 52a18 18 0 0 1 17-24 26 26 0 0 1 47-9 22 22 0 0 1 38 9 19 19 0 0 1 33 22c-4 6-11 8-18 8H70c-8 0-15-2-18-6z"
      />
      <g className="fill-warn">
        <path d={sparkle} transform="translate(40 34)" />
        <path d={sparkle} transform="translate(202 26) scale(.8)" />
        <path d={sparkle} transform="translate(214 62) scale(.6)" />
      </g>
      <rect x="16" y="118" width="208" height="7" rx="3.5" className="fill-foreground/25" />
      <path className="fill-foreground/20" d="M108 100h24l4 18h-32z" />
      <rect x="70" y="44" width="100" height="62" rx="7" className="fill-card stroke-foreground/35" strokeWidth="3" />
      <rect x="77" y="51" width="86" height="48" rx="3" className="fill-tint" />
      <rect x="103" y="62" width="34" height="25" rx="7" className="fill-danger" />
      <path d="m116 68 10 6.5-10 6.5z" fill="#fff" />
      <rect x="184" y="66" width="24" height="52" rx="5" className="fill-card stroke-foreground/35" strokeWidth="3" />
      <circle cx="196" cy="80" r="5" className="fill-foreground/25" />
      <circle cx="196" cy="100" r="8" className="fill-foreground/25" />
      <path d="M146 44c-8-1-11-7-9-14 6 2 9 7 9 14zm0 0c0-8 4-13 11-14 1 8-3 13-11 14z" className="fill-ok" />
      <path d="M139 35.5h14l-2 9h-10z" className="fill-warn" />
      <path d="M34 100h18v12a6 6 0 0 1-6 6h-6a6 6 0 0 1-6-6z" className="fill-link" />
      <path d="M52 104h3a4 4 0 0 1 0 8h-3" className="fill-none stroke-link" strokeWidth="2.5" />
      <rect x="82" y="111" width="64" height="7" rx="2" className="fill-foreground/45" />
      <rect x="154" y="110" width="13" height="8" rx="4" className="fill-foreground/45" />
    </svg>
  )
}
