/*
 * Lays a decorative effect over the top of the card, chosen by id. A picture's address is shown as
 * an image, 'aurora_glow' as a pulsing gradient, and the two light effects share one table of
 * positions. The layer lets pointer events through, so it never blocks what lies beneath.
 */
import { isPictureAddress } from '@/ui/people/isPictureAddress'

/** Where the lights are, in hundredths of the banner, how large, and how long after the first they pulse. */
const lights = [
  [8, 22, 14, 0],
  [21, 58, 10, 1.4],
  [34, 14, 11, 0.7],
  [47, 44, 15, 2.1],
  [59, 20, 10, 1],
  [70, 62, 12, 1.8],
  [82, 12, 13, 0.4],
  [94, 36, 10, 2.4],
] as const

/**
 * Three ellipses side by side that fade to transparent, so the banner stays visible between them.
 */
const aurora =
  'radial-gradient(60% 90% at 20% 0, #34d399a6, transparent), radial-gradient(50% 80% at 55% 10%, #22d3eea6, transparent), radial-gradient(60% 90% at 90% 0, #a78bfaa6, transparent)'

/** What moves over the banner. */
export function ProfileEffect({ id }: { id: string }) {
  const place = 'pointer-events-none absolute inset-x-0 top-0 block h-28'
  if (isPictureAddress(id)) return <img src={id} alt="" className={`${place} w-full object-cover opacity-80 mix-blend-screen`} />
  if (id === 'aurora_glow') return <span aria-hidden className={`${place} animate-pulse`} style={{ background: aurora }} />
  // From here on the id is one of the two light effects; an empty or unknown one draws nothing.
  if (id !== 'teal_sparkles' && id !== 'fireflies') return null
  // The row [8, 22, 14, 0] stands at 8% and 22%, is 14 / 16 = 0.875rem large and pulses without
  // delay. left is also the React key, so it has to differ from row to row. A firefly is sized in
  // em and so grows with its row's size.
  return (
    <span aria-hidden className={place}>
      {lights.map(([left, top, size, delay]) => (
        <span
          key={left}
          className="absolute animate-pulse leading-none"
          style={{ left: `${left}%`, top: `${top}%`, fontSize: `${size / 16}rem`, animationDelay: `${delay}s` }}
        >
          {id === 'teal_sparkles' ? (
            '✨'
          ) : (
            <span className="block size-[0.4em] rounded-full bg-[#fde68a] shadow-[0_0_0.6em_0.3em_#fbbf24b3]" />
          )}
        </span>
      ))}
    </span>
  )
}
