import { type Artifact, type ArtifactKind, artifactKind } from './artifact'
import { previewScripts } from './previewScripts'

const scriptTag = (address: string): string => `<script src="${address}"></script>`
const styleFramework = scriptTag(previewScripts.tailwind)

const ground = 'background: #0d0e10; color: #f3f4f6; font-family: system-ui, sans-serif;'

const wrap = (content: string): string => `<!DOCTYPE html>
<html lang="id">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
${styleFramework}
<style>
  body { margin: 0; padding: 1rem; ${ground} }
  ::-webkit-scrollbar { width: 6px; height: 6px; }
  ::-webkit-scrollbar-thumb { background: rgb(255 255 255 / 0.2); border-radius: 3px; }
</style>
</head>
<body>
${content}
</body>
</html>`

/** A whole page stays as it was written, but can count on the style framework; a fragment gets a page around it. */
export function htmlPage(content: string): string {
  if (!content.includes('<!DOCTYPE html>') && !content.includes('<html')) return wrap(content)
  if (content.includes(previewScripts.tailwind)) return content
  // A function as the second argument: in a text, `$&` and its kin would not be taken literally.
  return content.replace(/<head(?:\s[^>]*)?>/i, (head) => head + styleFramework)
}

const squares = '#18191c 25%, transparent 25%'
const otherSquares = 'transparent 75%, #18191c 75%'

const svgPage = (content: string): string => `<!DOCTYPE html>
<html lang="id">
<head>
<meta charset="utf-8">
<style>
  body {
    margin: 0; min-height: 100vh; display: flex; align-items: center; justify-content: center;
    background-color: #0f1012;
    background-image: linear-gradient(45deg, ${squares}), linear-gradient(-45deg, ${squares}),
      linear-gradient(45deg, ${otherSquares}), linear-gradient(-45deg, ${otherSquares});
    background-position: 0 0, 0 10px, 10px -10px, -10px 0;
    background-size: 20px 20px;
  }
  svg { max-width: 90vw; max-height: 90vh; height: auto; filter: drop-shadow(0 8px 24px rgb(0 0 0 / 0.5)); }
</style>
</head>
<body>
${content}
</body>
</html>`

/** Renders at once, so that an error of the first rendering is caught and shown. */
const renderStep = `
;(() => {
  const Picked = typeof App !== 'undefined' ? App : typeof Component !== 'undefined' ? Component : null
  if (!Picked) return
  try {
    const root = ReactDOM.createRoot(document.getElementById('root'))
    ReactDOM.flushSync(() => root.render(React.createElement(Picked)))
  } catch (error) {
    const report = document.createElement('div')
    report.style.cssText = 'padding: 1rem; color: #ef4444'
    report.textContent = 'Render error: ' + error.message
    document.body.append(report)
  }
})()`

/** As a script's string: without a "<", no text inside it can end the script. */
const asScriptString = (text: string): string => JSON.stringify(text).replaceAll('<', '\\u003c')

const reactPage = (content: string): string => `<!DOCTYPE html>
<html lang="id">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
${[previewScripts.tailwind, previewScripts.react, previewScripts.reactDom, previewScripts.babel].map(scriptTag).join('\n')}
<style>body { margin: 0; padding: 1.5rem; ${ground} }</style>
</head>
<body>
<div id="root"></div>
<script>
{
  const script = document.createElement('script')
  const source = ${asScriptString(content + renderStep)}
  script.text = Babel.transform(source, { filename: 'artifact.tsx', presets: ['react', 'typescript'] }).code
  document.body.append(script)
}
</script>
</body>
</html>`

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' }
const asText = (text: string): string => text.replace(/[&<>]/g, (character) => entities[character] ?? '')

const textPage = (content: string): string => `<!DOCTYPE html>
<html lang="id">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  body { margin: 0; padding: 1.5rem; ${ground} }
  pre { margin: 0 auto; max-width: 48rem; white-space: pre-wrap; overflow-wrap: anywhere; font: 14px/1.6 ui-monospace, monospace; }
</style>
</head>
<body><pre>${asText(content)}</pre></body>
</html>`

const pages: Record<ArtifactKind, (content: string) => string> = {
  html: htmlPage,
  svg: svgPage,
  react: reactPage,
  markdown: textPage,
  diagram: textPage,
}

/** What the panel shows as a preview. Whatever can be previewed and fits no kind is a document called "markdown". */
export const previewKind = (artifact: Artifact): ArtifactKind =>
  artifactKind(artifact, ['markdown', 'html', 'svg', 'react', 'diagram']) ?? 'markdown'

export const previewPage = (artifact: Artifact): string => pages[previewKind(artifact)](artifact.content)
