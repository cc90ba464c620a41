// What Quorvane has drawn stands in this page as dead HTML. This is the least script that does the same with it.
const { count = 0, token } = Object.fromEntries(new URLSearchParams(location.search))
const frame = document.querySelector('[role=log]')
const list = frame?.querySelector('ol')
const drawn = [...(list?.children ?? [])]

/** All rows of a conversation. Those out of sight cost no layout. */
window.build = (count) => {
  const rows = Array.from({ length: count }, (_, place) => {
    const row = drawn[place % drawn.length].cloneNode(true)
    row.style = 'content-visibility: auto; contain-intrinsic-size: auto 60px'
    return row
  })
  for (const room of document.querySelectorAll('[role=log] > div > [aria-hidden]')) room.remove() // for rows that aren't there
  list.replaceChildren(...rows)
  frame.scrollTop = frame.scrollHeight
}
if (count) window.build(Number(count))

window.held = []
function receive(message) {
  window.held.push(message)
  if (!list) return
  const row = drawn.at(-1).cloneNode(true)
  row.querySelector('[data-text]').textContent = message.content
  list.append(row)
  frame.scrollTop = frame.scrollHeight
}

if (token) {
  // The service's socket speaks this protocol; these are the only words that a listener needs.
  const socket = new WebSocket(`${location.origin.replace('http', 'ws')}/api/socket.io/?EIO=4&transport=websocket`)
  socket.onmessage = ({ data }) => {
    if (data[0] === '0') socket.send(`40${JSON.stringify({ token })}`)
    if (data === '2') socket.send('3')
    if (data.startsWith('42["COMMUNITY_CHAT_MESSAGE"')) receive(JSON.parse(data.slice(2))[1])
  }
}
