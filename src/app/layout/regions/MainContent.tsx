import type { ReactNode } from 'react'
import { useCallHasRow } from '@/calls/floating/useCallHasRow'
import { useCall } from '@/calls/useCall'
import { loadLater } from '@/ui/loadLater'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { EmptyState } from '@/ui/page/EmptyState'
import { mainTitleId } from '@/ui/page/mainTitleId'
import { Pane } from '@/ui/page/Pane'
import { HomeViewRouter } from '../../home/HomeViewRouter'
import { useTranslation } from '../../texts'
import { ChannelBones } from './ChannelBones'
import type { MainContentProps } from './MainContentProps'

export const ChannelView = loadLater(async () => (await import('@/chat/channel-screen/ChannelView')).ChannelView)

/** So much room the floating call takes from the conversation: its text ends before it. On a desktop the people stand there, too. */
const besideCall = {
  alone: 'md:[--beside-call:22.25rem] lg:[--beside-call:21.5rem]',
  members: 'md:[--beside-call:22.25rem] lg:[--beside-call:6.5rem]',
  profile: 'md:[--beside-call:22.25rem] lg:[--beside-call:1.5rem]',
}

type ContentRenderers = { renderMembersSidebarContent(): ReactNode }

/** The sheet beside the lists: a home view, or the open channel with the people in it. */
export function MainContent({ renderMembersSidebarContent, ...props }: MainContentProps & ContentRenderers) {
  const { activeChannel, isHome, homeView, showMemberList } = props
  const { t } = useTranslation()
  const { activeCallChannelId, isCallPiP } = useCall()
  const isFloating = !useCallHasRow() && isCallPiP
  const isChannelShown = activeChannel !== undefined || !(isHome || props.isEnteringColony)
  const isInCall = activeChannel?.type === 'voice' || activeChannel?.id === activeCallChannelId
  const hasPeople = showMemberList && activeChannel && !isInCall
  const isJoining = !activeChannel && props.activeColony?.delivery === 'waiting'
  const bones = isJoining ? <EmptyState className="flex-1" title={t('Menunggu koneksi')} /> : <ChannelBones />
  const people = !hasPeople ? 'alone' : props.activeDmUserId ? 'profile' : 'members'
  return (
    <main
      aria-labelledby={mainTitleId}
      className={mergeClassNames(
        'relative z-1 has-data-cinema:z-30 flex min-w-0 flex-1 overflow-hidden border-t border-line bg-background lg:mr-2 lg:mb-2 lg:rounded-xl lg:border lg:shadow-rest',
        isFloating && besideCall[people],
      )}
    >
      <Pane name={activeChannel?.id ?? (isHome ? `home ${homeView}` : 'colony')} loading={isChannelShown && bones}>
        {isChannelShown ? <ChannelView {...props} /> : props.isEnteringColony ? <ChannelBones /> : <HomeViewRouter {...props} />}
      </Pane>
      {hasPeople && (
        <div
          className={mergeClassNames(
            'hidden shrink-0 border-l border-line lg:block',
            isFloating && '[--under-call:min(34rem,70vh)]', // so that the last of them can be scrolled out from under it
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
