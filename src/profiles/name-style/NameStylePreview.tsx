import type { CSSProperties } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../editor/texts'

type NameStylePreviewProps = {
  currentUserName: string
  avatarUrl?: string | null
  bannerColor?: string
  bannerUrl?: string | null
  style: CSSProperties
  isLight: boolean
}

/** A styled name on a small card and in a message. */
export function NameStylePreview({
  currentUserName: name,
  avatarUrl,
  bannerColor = '#3b37af',
  bannerUrl,
  style,
  isLight,
}: NameStylePreviewProps) {
  const { t } = useTranslation()
  const styledName = (
    <span className="truncate font-bold" style={style}>
      {name}
    </span>
  )
  return (
    <div
      className={mergeClassNames(
        'space-y-4 rounded-xl border p-3',
        isLight
          ? 'border-zinc-300 bg-zinc-100 text-zinc-900'
          : 'border-border bg-background in-data-[ground=light]:border-transparent in-data-[ground=light]:bg-plate in-data-[ground=light]:text-white',
      )}
    >
      <div className={mergeClassNames('overflow-hidden rounded-lg border', isLight ? 'border-zinc-300' : 'border-line')}>
        <div className="relative h-10 md:h-18" style={{ backgroundColor: bannerColor }}>
          {bannerUrl && <img src={bannerUrl} alt="" className="size-full object-cover" />}
          <span className="absolute inset-0 bg-linear-to-t from-black/45 to-transparent" />
        </div>
        <div className="flex items-end gap-2.5 px-3 pb-3">
          <Face name={name} picture={avatarUrl} letters={2} className="-mt-6 size-14 text-base" />
          <div className="min-w-0 pt-1.5">
            <p className="flex min-w-0 text-base">{styledName}</p>
            <p className="truncate font-mono text-2xs opacity-70">{`@${name.toLowerCase().replace(/\s+/g, '')}`}</p>
          </div>
        </div>
      </div>
      <div className="flex gap-2.5 text-sm">
        <Face name={name} picture={avatarUrl} letters={1} className="size-8 text-xs" />
        <div className="min-w-0">
          <p className="flex items-baseline gap-1.5">
            {styledName}
            <span className="text-2xs opacity-60">10:49</span>
          </p>
          <p>{t('does anyone read this?')}</p>
          <p className="mt-1 flex">{styledName}</p>
        </div>
      </div>
    </div>
  )
}

type FaceProps = { name: string; picture?: string | null; letters: number; className: string }

const Face = ({ name, picture, letters, className }: FaceProps) => (
  <span
    className={mergeClassNames(
      'relative grid shrink-0 place-items-center overflow-hidden rounded-full bg-zinc-700 font-semibold text-white uppercase',
      className,
    )}
  >
    {picture ? <img src={picture} alt="" className="size-full object-cover" /> : [...name].slice(0, letters).join('')}
  </span>
)
