// Stands around the frame of foreign code, in a tab of its own or in the page, and lets it go nowhere else.
const frame = document.querySelector('iframe')

function show({ title, page, scheme }) {
  document.title = title || 'Artifact'
  document.documentElement.style.colorScheme = scheme
  frame.style.visibility = 'hidden' // until there is something in it, it is white
  const fill = () => {
    frame.contentWindow.postMessage({ page, scheme }, '*')
    frame.style.visibility = ''
    if (document.hasFocus()) frame.focus()
  }
  frame.addEventListener('load', fill, { once: true })
  frame.src = 'frame.html'
}

// The tab got its artifact with the session storage of the page that opened it, so it survives a reload.
if (parent === window) show(JSON.parse(sessionStorage.getItem('quorvane_artifact_tab') ?? '{}'))
else addEventListener('message', ({ source, data }) => source === parent && show(data), { once: true })
addEventListener('focus', () => frame.focus())
