/*
 * Describes the one object that gathers the results of the controller's hooks. It holds types
 * only: the imports vanish when the code is built, so this module loads none of the hooks. Many
 * groups take their type from the hook's own return value, so a change to a hook shows up as a
 * type error wherever a bundle relies on the old form.
 */
import type { useChannelModals } from '@/chat/dialogs/useChannelModals'
import type { useConversationDialogs } from '@/chat/dialogs/useConversationDialogs'
import type { useChannelPinsAndNotification } from '@/chat/header/useChannelPinsAndNotification'
import type { MediaModals } from '@/chat/pickers/useMediaModals'
import type { MessageActions } from '@/chat/sending/createMessageActions'
import type { Threads } from '@/chat/threads/useThreads'
import type { ColonyModals } from '@/colonies/dialogs/useColonyModals'
import type { AuthSession } from '@/core/session/useAuthSession'
import type { AppSocket } from '@/core/socket/socket'
import type { useCalendarEvents } from '@/inbox/calendar/useCalendarEvents'
import type { ThemeContextValue } from '@/ui/theme/useTheme'
import type { I18nContextValue } from '@/ui/translation/useTranslation'
import type { useCallState } from './activities/useCallState'
import type { useColonyChannelState } from './useColonyChannelState'
import type { useComposerState } from './useComposerState'
import type { useDerivedChannels } from './useDerivedChannels'
import type { useDirectMessages } from './useDirectMessages'
import type { HomeFeatures } from './useHomeFeatures'
import type { useHomeNavigation } from './useHomeNavigation'
import type { useMessageSearch } from './useMessageSearch'
import type { useNotificationJump } from './useNotificationJump'
import type { useReturnCall } from './useReturnCall'
import type { useShellUiState } from './useShellUiState'

/** What the controller's hooks hold, one group for each. The bundles for the regions of the screen are made of it. */
export type ControllerState = {
  language: I18nContextValue
  theme: ThemeContextValue
  session: AuthSession
  socket: AppSocket
  /**
   * `ReturnType` follows the hook: a field it gains or loses changes here without an edit.
   */
  places: ReturnType<typeof useColonyChannelState>
  shown: ReturnType<typeof useDerivedChannels>
  shell: ReturnType<typeof useShellUiState>
  navigation: ReturnType<typeof useHomeNavigation>
  call: ReturnType<typeof useCallState>
  composer: ReturnType<typeof useComposerState>
  colonyModals: ColonyModals
  isEnteringColony: boolean
  isAwaitingLists: boolean
  calendar: ReturnType<typeof useCalendarEvents>
  channelModals: ReturnType<typeof useChannelModals>
  conversationDialogs: ReturnType<typeof useConversationDialogs>
  mediaModals: MediaModals
  pins: ReturnType<typeof useChannelPinsAndNotification>
  threads: Threads
  messageActions: MessageActions
  search: ReturnType<typeof useMessageSearch>
  people: ReturnType<typeof useDirectMessages>
  home: HomeFeatures
  onOpenLoginDialog(): void
  /**
   * The type of what the hook returns, not of the hook itself; the same holds for `onCallBack`.
   */
  onJumpToNotification: ReturnType<typeof useNotificationJump>
  onCallBack: ReturnType<typeof useReturnCall>
  onDisconnectCall(): void
  /**
   * Only `appId` is required. The rest go by position, so a caller with a `channelId` but no wish
   * about `join` has to pass `undefined` in its place. Nothing comes back to tell whether the
   * activity opened.
   */
  handleLaunchActivity(appId: string, join?: boolean, channelId?: string, colonyId?: string): void
}
