import { useEffect, useLayoutEffect, useState } from 'react'
import { passEnd } from '@/chat/messages/endInSight'
import { wordsOfPoll } from '@/chat/polls/wordsOfPoll'
import { decryptMessageText } from '@/core/encryption'
import { reachOf } from '@/core/history/reach'
import { pollOf } from '@/core/messageChanges'
import type { Message } from '@/core/records'
import { messagesApi } from '@/core/services/messagesApi'
import { useCover } from '@/ui/covers'

const pause = 5000 // after no answer

async function readAll(messages: Message[]): Promise<Map<Message, string>> {
  const read = async (message: Message) => {
    const { text } = await decryptMessageText(message.content, message.channelId)
    const files = message.attachments?.map(({ name }) => name) ?? []
    return [message, [message.senderName, text, wordsOfPoll(pollOf(message)), ...files].join('\n').toLowerCase()] as const
  }
  return new Map(await Promise.all(messages.map(read)))
}

/** Narrows a channel's messages to those that hold what is searched for: in their text, poll or names of files, or as their sender. */
export function useMessageSearch(channelId: string, messages: Message[]) {
  const [searchQuery, setSearchQuery] = useState('')
  const [searchedId, setSearchedId] = useState(channelId)
  if (searchedId !== channelId) {
    setSearchedId(channelId)
    setSearchQuery('') // else the next channel would look empty
  }
  const [texts, setTexts] = useState<Map<Message, string>>(new Map())
  const isSearching = searchQuery.trim() !== ''
  useCover(isSearching) // what it hides stays new
  useLayoutEffect(() => (isSearching ? passEnd : undefined), [isSearching]) // the end of what was found is not the newest message

  // Most texts have never been on screen: a search reads them all first, or it would miss them.
  useEffect(() => {
    if (!isSearching) return
    let isCurrent = true
    void readAll(messages).then((read) => isCurrent && setTexts(read))
    return () => {
      isCurrent = false
    }
  }, [isSearching, messages])

  // What this device holds is searched while the rest comes.
  useEffect(() => {
    if (!isSearching || !channelId) return
    let isCurrent = true
    let retry: ReturnType<typeof setTimeout>
    const loadRest = async () => {
      await messagesApi.loadBack(channelId, () => !isCurrent)
      if (isCurrent && reachOf(channelId) !== 'whole') retry = setTimeout(loadRest, pause)
    }
    void loadRest()
    return () => {
      isCurrent = false
      clearTimeout(retry)
    }
  }, [isSearching, channelId])

  const needle = searchQuery.toLowerCase()
  const found = messages.filter((message) => texts.get(message)?.includes(needle))
  return { searchQuery, setSearchQuery, filteredMessages: isSearching ? found : messages }
}
