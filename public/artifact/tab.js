// The tab got its artifact with the session storage of the page that opened it, so it survives a reload.
const { title, page, scheme } = JSON.parse(sessionStorage.getItem('quorvane_artifact_tab') ?? '{}')
const frame = document.querySelector('iframe')

document.title = title || 'Artifact'
frame.addEventListener('load', () => frame.contentWindow.postMessage({ page, scheme }, '*'), { once: true })
frame.src = 'frame.html'
