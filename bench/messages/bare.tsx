import { renderToStaticMarkup } from 'react-dom/server'
import { MemoryRouter } from 'react-router'
import { MessageItem } from '@/chat/messages/MessageItem'
import { actions, count, currentUser, t } from './conversation'
import { makeMessage, makeMessages } from './makeMessages'
import '@/ui/styles/index.css'

const list = document.querySelector('ol') as HTMLOListElement

/** The row as the message list draws it, but without anything behind it. */
function drawRow(msg: ReturnType<typeof makeMessage>): HTMLLIElement {
  const row = document.createElement('li')
  row.className = '[content-visibility:auto] [contain-intrinsic-size:auto_60px]'
  row.innerHTML = renderToStaticMarkup(
    <MemoryRouter>
      <MessageItem {...{ msg, currentUser, t }} {...actions} canManageMessages={false} />
    </MemoryRouter>,
  )
  return row
}

list.append(...makeMessages(count).map(drawRow))
const next = Array.from({ length: 100 }, (_, at) => drawRow(makeMessage(count + at, count + at)))
window.addMessage = () => list.append(next.shift() ?? '')
