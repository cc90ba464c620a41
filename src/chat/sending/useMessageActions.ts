import { useEffect, useLayoutEffect, useState } from 'react'
import { createLiveValue } from '@/core/liveValue'
import { listen } from '@/core/windowEvents'
import { answerSentMessages } from './answerSentMessages'
import { tellWriter } from './composerState'
import { createMessageActions, type MessageActions } from './createMessageActions'
import type { MessageWorld } from './MessageWorld'
import { hearLateRefusals } from './messageRowActions'

/**
 * What people do with messages, for the whole client. The actions never change: no row of a long list is drawn anew
 * because of them, and none of them works with a world that has passed.
 */
export function useMessageActions(world: MessageWorld): MessageActions {
  const [latest] = useState(() => createLiveValue<MessageWorld>(world))
  const [actions] = useState(() => createMessageActions(latest.read))
  useLayoutEffect(() => latest.write(world))
  useEffect(() => answerSentMessages(latest.read), [latest])
  useEffect(() => hearLateRefusals(latest.read), [latest])
  useEffect(() => listen('quorvane_refused_unseen', (text) => tellWriter(latest.read().composer, 'error', text)), [latest])
  return actions
}
