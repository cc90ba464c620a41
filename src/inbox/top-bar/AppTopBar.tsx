import { CircleQuestionMark } from 'lucide-react'
import { settings } from '@/core/settings'
import { useSocketState } from '@/core/socket/SocketProvider'
import { announce } from '@/core/windowEvents'
import { Button } from '@/ui/Button'
import { LastingState } from '@/ui/LastingState'
import { Tooltip } from '@/ui/Tooltip'
import { useTranslation } from '../texts'
import { InboxPopover } from './InboxPopover'
import { type Place, type ShownPlace, shownPlace } from './shownPlace'

/** The thin bar over the window: where the person is, and what waits for them. */
export function AppTopBar({ currentUserId, ...place }: Place & { currentUserId: string | undefined }) {
  const { t } = useTranslation()
  const shown = shownPlace(place)
  const title = shown.isProper ? shown.title : t(shown.title)
  return (
    // biome-ignore lint/a11y/useAriaPropsSupportedByRole: outside of any section it is the page's banner, which may bear a name
    <header aria-label={t('Top Window Bar')} className="flex h-7 shrink-0 items-center pr-2 pl-2.5 text-xs">
      <span className={`${side} text-2xs font-bold tracking-widest text-quiet uppercase`}>Quorvane</span>
      <span className="flex min-w-0 items-center gap-1.5 px-2 font-semibold">
        <PlaceIcon icon={shown.icon} title={title} />
        <span className="truncate">{title}</span>
        {currentUserId && <ConnectionWord />}
      </span>
      <span className={`${side} flex items-center justify-end gap-1`}>
        {!currentUserId && (
          <Button size="xs" className="mr-1 h-5.5 rounded-sm lg:hidden" onClick={() => announce('quorvane_open_auth_dialog')}>
            {t('Login')}
          </Button>
        )}
        <InboxPopover userId={currentUserId} buttonClassName={barButton} />
        <Tooltip label={t('Bantuan & Dokumentasi')} side="bottom" delay={150}>
          <Button asChild variant="ghost" className={barButton}>
            <a href={settings.docsPage} target="_blank" rel="noopener noreferrer" aria-label={t('Bantuan & Dokumentasi')}>
              <CircleQuestionMark aria-hidden className="size-3.75" strokeWidth={1.75} />
            </a>
          </Button>
        </Tooltip>
      </span>
    </header>
  )
}

/** Quiet, and only when it takes a while: what is written goes out by itself. */
function ConnectionWord() {
  const { t } = useTranslation()
  const { isConnected } = useSocketState()
  return (
    <LastingState isOn={!isConnected} end={t('Terhubung lagi')} className="shrink-0 font-normal text-quiet [animation-delay:4s]">
      {t('Tidak terhubung')}
    </LastingState>
  )
}

/** Both sides are as wide while there is room, so that the title stays in the middle. */
const side = 'min-w-max flex-1 basis-0'
const barButton = 'h-6 w-7 rounded-md px-0 text-quiet hover:text-foreground has-[>svg]:px-0'

function PlaceIcon({ icon: Icon, title }: { icon: ShownPlace['icon']; title: string }) {
  if (!Icon) return null
  if (Icon === 'tovik') return <img src="/tovik-head.png" alt="" className="size-4" />
  if (Icon === 'colony')
    return (
      <span aria-hidden className="grid size-4 shrink-0 place-items-center rounded-sm bg-press text-3xs font-bold">
        {title.charAt(0).toUpperCase()}
      </span>
    )
  return <Icon aria-hidden className="size-3.25 shrink-0 text-quiet" strokeWidth={2} />
}
