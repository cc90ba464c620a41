/*
 * Describes as plain data how the app icons look, one entry for each id. An entry is built up from
 * the back: the classes of the tile, an optional overlay, the logo with its paint and shadow, and
 * an optional front. Small tables and `Blossom` supply the repeated shapes inside overlays, and
 * `layer` stretches most overlays over the whole tile. Nothing is drawn here: whoever shows an
 * icon looks its entry up in `appIconStyles` and puts the parts together. `default` has no entry,
 * so that id must be handled by whoever looks it up.
 */
import type { ReactNode } from 'react'
import { retiredAppIcon } from '@/core/appIconChoice'
import type { Gradient } from './LogoDrawing'

/**
 * Only the tile and the paint are required, so code that draws an icon has to cope with the other
 * three being absent. `logo` may carry more than a shadow: `gamer` also sets the size there, 58%
 * of the box around it, which leaves room for the headset in its overlay.
 */
export type AppIconStyle = {
  /** Classes of the tile. */
  tile: string
  /** Lies between the tile and the logo. */
  overlay?: ReactNode
  /**
   * The same two forms that `LogoDrawing` takes: a string is used as the fill itself, a `Gradient`
   * becomes a `linearGradient` of its own. Colours are the keys of `stops`, so a colour can stand
   * in a gradient only once, and the offsets should rise in the order they are written, as in
   * `magma`: 0, 0.5, 1.
   */
  paint: string | Gradient
  /** Classes of the logo, as a rule its shadow. */
  logo?: string
  /** Lies over the logo. */
  front?: ReactNode
}

/**
 * Fills the nearest positioned ancestor. None of the tile classes below makes the tile one, so the
 * element around an overlay has to be positioned, or the layer spreads over something larger.
 * `size-full` is needed beside `inset-0` because an `svg` keeps its own proportions and would not
 * stretch from its offsets alone. Tailwind finds classes by reading the source as text, so each
 * class has to be written out whole.
 */
const layer = 'absolute inset-0 size-full'

/**
 * Each entry is a stretch of the border of a 100 by 100 box, going clockwise from the top left.
 * Joined with the centre it makes a wedge: `0,0 20,0` becomes the triangle `50,50 0,0 20,0`.
 * Stretches of 20 alternate with gaps of 20, so ten of them go exactly once around the border of
 * 400. The entries also serve as React keys and must differ.
 */
const speedLines = [
  '0,0 20,0',
  '40,0 60,0',
  '80,0 100,0',
  '100,20 100,40',
  '100,60 100,80',
  '100,100 80,100',
  '60,100 40,100',
  '20,100 0,100',
  '0,80 0,60',
  '0,40 0,20',
]

/**
 * Positions and radii are in a box of 100 by 100, so on a tile 50 pixels wide a radius of 1 is
 * half a pixel. `x` is also the React key: a new star needs an `x` that no other has.
 */
const stars: [x: number, y: number, radius: number, colour: string][] = [
  [15, 20, 1.5, 'white'],
  [85, 25, 1, '#67e8f9'],
  [30, 75, 1.2, 'white'],
  [75, 80, 1.8, '#f472b6'],
  [50, 15, 0.8, 'white'],
]

/**
 * A flower of five equal petals. It brings no size or place of its own, so `className` must give
 * both; `sakura` puts one in each of two opposite corners.
 */
function Blossom({ className }: { className: string }) {
  // The box runs from -10 to 10 so that its middle is the origin, around which `rotate` turns when
  // it is given no centre. One petal points upwards and is repeated every 72 degrees, five times
  // 72 being the full 360: the point `0 -10` moves to about `9.5 -3.1` with the first turn. The
  // circle comes last and covers the spot where the petals meet.
  return (
    <svg viewBox="-10 -10 20 20" className={className} aria-hidden="true">
      {[0, 72, 144, 216, 288].map((turn) => (
        <path key={turn} d="M0 0C-6 -3 -5 -9 -1.500 -10L0 -8.500L1.500 -10C5 -9 6 -3 0 0Z" fill="#ffe4ef" transform={`rotate(${turn})`} />
      ))}
      <circle r="2" fill="#db2777" />
    </svg>
  )
}

/**
 * `drop-shadow` follows the outline of the logo, whereas `shadow`, as the tiles use it, follows
 * the box. Four styles share this one and change together; a style with a coloured glow writes out
 * its own.
 */
const smallGlow = 'drop-shadow-sm'
/**
 * Also shared by four styles, among them `pirate`, where the black strap in `front` lies above the
 * logo and its shadow.
 */
const mediumGlow = 'drop-shadow-md'

/** These tiles are pictures: their colours are their own and stay the same under every theme. */
const styles: Record<string, AppIconStyle> = {
  classic: {
    tile: 'border border-primary/40 bg-[#111214] shadow-[0_0_12px_rgba(2,111,228,0.25)]',
    paint: {
      stops: { '#004AFF': 0, '#0064FF': 0.4, '#00CFFF': 0.7, '#08FBFF': 1 },
    },
    logo: 'drop-shadow-[0_2px_8px_rgba(2,111,228,0.5)]',
  },
  [retiredAppIcon]: { tile: 'bg-[#5865F2] shadow-sm', paint: 'white', logo: smallGlow },
  monochrome: { tile: 'border border-zinc-300 bg-zinc-100 shadow-sm', paint: '#18181b' },
  stealth: {
    tile: 'border border-zinc-800 bg-[#111214] bg-[radial-gradient(rgba(255,255,255,0.06)_1px,transparent_1px)] bg-size-[4px_4px] inset-shadow-sm',
    paint: '#3f3f46',
    logo: 'drop-shadow-[0_2px_4px_rgba(0,0,0,0.9)]',
  },
  crt: {
    tile: 'border border-emerald-500/40 bg-[#041208] shadow-[0_0_12px_rgba(16,185,129,0.2)]',
    overlay: (
      <span className={`${layer} bg-[repeating-linear-gradient(0deg,transparent,transparent_2px,rgba(16,185,129,0.4)_3px)] opacity-40`} />
    ),
    paint: '#4ade80',
    logo: 'drop-shadow-[0_0_6px_rgba(34,197,94,0.8)]',
  },
  manga: {
    tile: 'border border-white/20 bg-black shadow-md',
    overlay: (
      <svg viewBox="0 0 100 100" className={`${layer} opacity-60`} aria-hidden="true">
        {speedLines.map((edge, index) => (
          <polygon key={edge} points={`50,50 ${edge}`} fill="white" opacity={index % 2 ? 0.35 : 0.3} />
        ))}
      </svg>
    ),
    paint: 'white',
    logo: 'drop-shadow-[0_0_8px_rgba(255,255,255,0.9)]',
  },
  camo: {
    tile: 'border border-[#606c38] bg-[#283618] shadow-sm',
    overlay: (
      <svg viewBox="0 0 60 60" className={`${layer} opacity-70`} aria-hidden="true">
        <path d="M0,0 Q15,25 35,10 Q50,0 60,15 L60,0 Z" fill="#606c38" />
        <path d="M10,40 Q25,20 45,35 Q60,50 50,60 L20,60 Z" fill="#3a4f27" />
        <path d="M35,15 Q55,25 40,45 Q20,35 35,15 Z" fill="#785934" />
      </svg>
    ),
    paint: '#d9f99d',
    logo: smallGlow,
  },
  sakura: {
    tile: 'border border-pink-200 bg-linear-to-br from-pink-300 via-rose-300 to-pink-400 shadow-sm',
    overlay: (
      <span className={`${layer} opacity-70`}>
        <Blossom className="absolute top-0.5 left-0.5 size-2.25" />
        <Blossom className="absolute right-0.5 bottom-0.5 size-2.25" />
      </span>
    ),
    paint: 'white',
    logo: 'drop-shadow-xs',
  },
  sunset_palms: {
    tile: 'border border-pink-400/50 bg-linear-to-b from-[#831843] via-[#db2777] to-[#ea580c] shadow-md',
    overlay: (
      <svg viewBox="0 0 100 100" className={`${layer} opacity-40`} aria-hidden="true">
        <path d="M10,100 Q15,70 12,50 Q10,35 15,25 Q18,30 20,40 Q25,30 30,35 Q25,45 20,55 Q22,75 25,100 Z" />
        <path d="M90,100 Q85,75 88,60 Q90,45 84,35 Q82,40 80,48 Q75,38 70,42 Q75,52 80,62 Q78,80 75,100 Z" />
      </svg>
    ),
    paint: 'white',
    logo: 'drop-shadow-[0_2px_8px_rgba(255,255,255,0.7)]',
  },
  synthwave: {
    tile: 'border border-cyan-400/40 bg-linear-to-b from-[#2e0854] via-[#701a75] to-[#f97316] shadow-[0_0_12px_rgba(236,72,153,0.3)]',
    overlay: (
      <span
        className={[
          'absolute inset-x-0 bottom-0 h-4 transform-[perspective(40px)_rotateX(45deg)] bg-size-[6px_3px] opacity-50',
          'bg-[linear-gradient(rgba(6,182,212,0.6)_1px,transparent_1px),linear-gradient(90deg,rgba(6,182,212,0.6)_1px,transparent_1px)]',
        ].join(' ')}
      />
    ),
    paint: {
      stops: { '#22d3ee': 0, '#f43f5e': 1 },
    },
    logo: 'drop-shadow-[0_0_8px_rgba(6,182,212,0.9)]',
  },
  cyberpunk: {
    tile: 'border-2 border-black bg-[#facc15] shadow-md',
    overlay: (
      <span className={`${layer} bg-[repeating-linear-gradient(45deg,#000,#000_6px,transparent_6px,transparent_12px)] opacity-20`} />
    ),
    paint: '#09090b',
    logo: mediumGlow,
  },
  galaxy: {
    tile: 'border border-purple-500/40 bg-linear-to-b from-[#0b032d] via-[#1e084a] to-[#4c0519] shadow-sm',
    overlay: (
      <svg viewBox="0 0 100 100" className={`${layer} opacity-80`} aria-hidden="true">
        {stars.map(([x, y, radius, colour]) => (
          <circle key={x} cx={x} cy={y} r={radius} fill={colour} />
        ))}
      </svg>
    ),
    paint: '#e9d5ff',
    logo: 'drop-shadow-[0_0_8px_rgba(192,132,252,0.9)]',
  },
  holo: {
    tile: 'border border-white/60 bg-linear-to-tr from-slate-300 via-indigo-200 to-rose-200 shadow-md',
    paint: {
      diagonal: true,
      stops: { '#4f46e5': 0, '#ec4899': 0.5, '#06b6d4': 1 },
    },
    logo: smallGlow,
  },
  gamer: {
    tile: 'border border-emerald-500/50 bg-[#0d1117] shadow-md',
    overlay: (
      <span className={`${layer} [&>span]:absolute [&>span]:shadow-[0_0_4px_#34d399]`}>
        <span className="inset-x-2 top-1 h-4 rounded-t-full border-t-2 border-emerald-400" />
        <span className="top-3 left-1 size-2 rounded-full bg-emerald-400" />
        <span className="top-3 right-1 size-2 rounded-full bg-emerald-400" />
      </span>
    ),
    paint: '#a7f3d0',
    logo: 'size-[58%] drop-shadow-[0_0_8px_rgba(52,211,153,0.8)]',
  },
  matrix: {
    tile: 'border border-emerald-600/60 bg-black shadow-md',
    overlay: (
      <span className={`${layer} bg-[repeating-linear-gradient(90deg,rgba(16,185,129,0.2),transparent_4px,transparent_10px)] opacity-40`} />
    ),
    paint: '#10b981',
    logo: 'drop-shadow-[0_0_10px_rgba(16,185,129,1)]',
  },
  magma: {
    tile: 'border border-amber-500/50 bg-linear-to-b from-[#450a0a] via-[#7f1d1d] to-[#c2410c] shadow-md',
    overlay: <span className={`${layer} bg-[radial-gradient(circle_at_50%_100%,rgba(245,158,11,0.4),transparent_70%)]`} />,
    paint: {
      stops: { '#fef08a': 0, '#f97316': 0.5, '#dc2626': 1 },
    },
    logo: 'drop-shadow-[0_0_8px_rgba(245,158,11,0.9)]',
  },
  swirl: {
    tile: 'border border-purple-400/40 bg-linear-to-br from-violet-900 via-fuchsia-800 to-indigo-950 shadow-sm',
    paint: '#f5d0fe',
    logo: mediumGlow,
  },
  pride: {
    tile: 'bg-[linear-gradient(#ef4444,#facc15,#10b981,#7c3aed)] shadow-md',
    paint: 'white',
    logo: mediumGlow,
  },
  cotton_candy: {
    tile: 'border border-white/40 bg-linear-to-tr from-sky-300 via-purple-300 to-pink-300 shadow-sm',
    paint: 'white',
    logo: smallGlow,
  },
  pirate: {
    tile: 'border border-[#78350f] bg-[repeating-linear-gradient(0deg,#291002,#291002_6px,#451a03_7px,#451a03_14px)] shadow-sm',
    paint: '#fef3c7',
    logo: mediumGlow,
    front: <span className="absolute inset-x-1 top-[38%] h-0.5 -rotate-15 bg-black" />,
  },
  gold: {
    tile: 'border-2 border-yellow-200/80 bg-linear-to-br from-amber-600 via-yellow-400 to-amber-700 shadow-[0_0_12px_rgba(234,179,8,0.4)]',
    overlay: <span className={`${layer} bg-linear-to-tr from-transparent via-white/30 to-transparent`} />,
    paint: 'white',
    logo: 'drop-shadow-[0_2px_6px_rgba(113,63,18,0.7)]',
  },
  demon: {
    tile: 'border border-red-600/70 bg-[#180305] shadow-[0_0_14px_rgba(220,38,38,0.4)]',
    paint: '#ef4444',
    logo: 'drop-shadow-[0_0_10px_rgba(239,68,68,1)]',
  },
}

/**
 * A map answers only for the ids that were put into it. Reading `styles` directly with an id such
 * as `constructor` would find what every object inherits and take it for a style. An unknown id
 * gives undefined here, which the type of `get` makes callers deal with, while the `Record` type
 * of `styles` would promise a style for any string.
 */
export const appIconStyles: ReadonlyMap<string, AppIconStyle> = new Map(Object.entries(styles))
