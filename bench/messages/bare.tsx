/*
 * Draws the message rows as static markup and puts them into the list as plain HTML, so that no
 * React tree stands behind them. Rows for later messages are drawn in advance, which leaves
 * addMessage with nothing but the insertion to pay for.
 */
import { renderToStaticMarkup } from 'react-dom/server'
import { MemoryRouter } from 'react-router'
import { MessageItem } from '@/chat/messages/MessageItem'
import type { Message } from '@/core/records'
import { actions, count, currentUser, t } from './conversation'
import { makeMessage, makeMessages } from './makeMessages'
import '@/ui/styles/index.css'

const list = document.querySelector('ol') as HTMLOListElement

/** The row as the message list draws it, with nothing behind it. */
const drawRow = (msg: Message): string =>
  renderToStaticMarkup(
    <MemoryRouter>
      <li className="[contain-intrinsic-size:auto_60px] [content-visibility:auto]">
        <MessageItem {...{ msg, currentUser, t }} {...actions} canManageMessages={false} />
      </li>
    </MemoryRouter>,
  )

list.innerHTML = makeMessages(count).map(drawRow).join('')
/**
 * With a count of 5000 these are the places 5000 to 5199.
 */
const next = Array.from({ length: 200 }, (_, at) => drawRow(makeMessage(count + at, count + at)))
window.addMessage = () => list.insertAdjacentHTML('beforeend', next.shift() ?? '')
