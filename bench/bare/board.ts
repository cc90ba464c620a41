// The editor of the board with nothing around it.
import { Excalidraw, restoreElements } from '@excalidraw/excalidraw'
import '@excalidraw/excalidraw/index.css'
import { createElement } from 'react'
import { createRoot } from 'react-dom/client'

const place = document.createElement('div')
place.style.cssText = 'position: fixed; inset: 0'
document.body.append(place)
createRoot(place).render(
  createElement(Excalidraw, {
    theme: 'dark',
    excalidrawAPI: (editor) =>
      Object.assign(window, {
        // The drawing measure calls this from outside the page, and it exists once the editor has
        // handed over its API. `restoreElements` fills in fields that the plain strokes lack, such
        // as angle and seed.
        lay: (elements: Parameters<typeof restoreElements>[0]) => editor.updateScene({ elements: restoreElements(elements, null) }),
      }),
  }),
)
