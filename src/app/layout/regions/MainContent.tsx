import type { CSSProperties, ReactNode } from 'react'
import { useCall } from '@/calls/useCall'
import { loadLater } from '@/ui/loadLater'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Pane } from '@/ui/page/Pane'
import { HomeViewRouter } from '../../home/HomeViewRouter'
import { ChannelBones } from './ChannelBones'
import type { MainContentProps } from './MainContentProps'

const ChannelView = loadLater(async () => (await import('@/chat/channel-screen/ChannelView')).ChannelView)

/** So much room the floating call takes from the conversation: its text ends before it. */
const besideCall = 344

type ContentRenderers = { renderMembersSidebarContent(): ReactNode }

/** The sheet beside the lists: a home view, or the open channel with the people in it. */
export function MainContent({ renderMembersSidebarContent, ...props }: MainContentProps & ContentRenderers) {
  const { activeChannel, isHome, homeView, showMemberList } = props
  const { activeCallChannelId, isCallPiP } = useCall()
  const isChannelShown = activeChannel !== undefined || !(isHome || props.isEnteringColony)
  const isInCall = activeChannel?.type === 'voice' || activeChannel?.id === activeCallChannelId
  const hasPeople = showMemberList && activeChannel && !isInCall
  const beside = isCallPiP ? { '--beside-call': `${besideCall - (hasPeople ? (props.activeDmUserId ? 320 : 240) : 0)}px` } : undefined
  return (
    <main
      style={beside as CSSProperties}
      className="relative z-1 -outline-offset-2 flex min-w-0 flex-1 overflow-hidden border-t border-line bg-background lg:mr-2 lg:mb-2 lg:rounded-xl lg:border lg:shadow-rest"
    >
      <Pane name={activeChannel?.id ?? (isHome ? `home ${homeView}` : 'colony')} loading={isChannelShown && <ChannelBones />}>
        {isChannelShown ? <ChannelView {...props} /> : props.isEnteringColony ? <ChannelBones /> : <HomeViewRouter {...props} />}
      </Pane>
      {hasPeople && (
        <div
          className={mergeClassNames(
            'hidden shrink-0 border-l border-line lg:block',
            props.activeDmUserId ? 'w-80' : 'w-60',
            props.threads.isThreadDrawerOpen && 'xl:hidden', // the thread takes its place
          )}
        >
          {renderMembersSidebarContent()}
        </div>
      )}
    </main>
  )
}
