import { type ReactNode, useState } from 'react'
import { useOwnRights } from '@/core/ownRights'
import { useUserSettings } from '@/core/services/useUserSettings'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../../texts'

type SpoilerVeilProps = {
  url: string
  isSpoiler?: boolean
  /** Size of the frame, which holds the place also while it is covered. */
  className: string
  children: ReactNode
}

/** What somebody has looked at stays open until the page is loaded anew, also when its row has left the page meanwhile. */
const revealed = new Set<string>()

export function SpoilerVeil({ url, isSpoiler = false, className, children }: SpoilerVeilProps) {
  const { t } = useTranslation()
  const [isRevealed, setRevealed] = useState(() => revealed.has(url))
  const may = useOwnRights()
  const { spoilerDisplay } = useUserSettings('appearance')
  const isOpenToReader = spoilerDisplay === 'always' || (spoilerDisplay === 'mod' && may('manageMessages'))
  const isCovered = isSpoiler && !isRevealed && !isOpenToReader

  function reveal() {
    revealed.add(url)
    setRevealed(true)
  }

  return (
    <div className={mergeClassNames('relative overflow-hidden rounded-xl', className)}>
      <div inert={isCovered} className={mergeClassNames('size-full transition-[filter]', isCovered && 'blur-2xl')}>
        {children}
      </div>
      {isCovered && (
        <button
          type="button"
          title={t('Klik untuk melihat')}
          onClick={reveal}
          className="absolute inset-0 grid place-items-center rounded-xl bg-black/60 outline-offset-[-4px]"
        >
          <span className="rounded-full bg-black/70 px-3 py-1.5 text-xs font-bold tracking-wide text-white">SPOILER</span>
        </button>
      )}
    </div>
  )
}
