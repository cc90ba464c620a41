import type { ActivityApp } from '../../catalogue/ActivityApp'

/** An app's banner, wide as a film; without one its icon, faint on its colour. */
export function AppPicture({ app }: { app: ActivityApp }) {
  const { bannerImage, accentColor, icon: Icon } = app
  if (bannerImage) return <img src={bannerImage} alt="" loading="lazy" className="aspect-video w-full object-cover" />
  return (
    <span
      className="grid aspect-video w-full place-items-center text-white/30"
      style={{ backgroundColor: `color-mix(in srgb, ${accentColor} 45%, #09090b)` }}
    >
      <Icon className="size-12" />
    </span>
  )
}
