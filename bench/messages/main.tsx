/*
 * Mounts the real message list above a text box. Both states live in one component, so a key
 * renders Page again with the same messages array, while addMessage gives the list a new one.
 */
import { useEffect, useState } from 'react'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { MemoryRouter } from 'react-router'
import { MessageList } from '@/chat/messages/MessageList'
import { actions, channel, count, currentUser, t } from './conversation'
import { makeMessage, makeMessages } from './makeMessages'
import '@/ui/styles/index.css'

/** A message list with a text box below it, as in a conversation. */
function Page() {
  const [messages, setMessages] = useState(() => makeMessages(count))
  const [text, setText] = useState('')
  useEffect(() => {
    // flushSync commits the new row before addMessage returns, so its work falls into the turn
    // being measured. The update reads the latest array, as this effect runs once and would
    // otherwise keep the first one.
    window.addMessage = () => flushSync(() => setMessages((latest) => [...latest, makeMessage(latest.length, latest.length)]))
  }, [])
  return (
    <main className="flex h-full flex-col">
      <MessageList
        activeChannel={channel}
        filteredMessages={messages}
        onOpenCreateChannel={() => {}}
        {...{ currentUser, t }}
        {...actions}
      />
      <textarea
        className="m-4 rounded-xl border border-border bg-field p-3"
        value={text}
        onChange={(event) => setText(event.target.value)}
      />
    </main>
  )
}

createRoot(document.getElementById('root') as HTMLElement).render(
  <MemoryRouter>
    <Page />
  </MemoryRouter>,
)
