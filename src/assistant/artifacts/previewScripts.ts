// Served from our own origin in the versions of the lock file, so that previews look the same everywhere and without a network.
import babel from '/node_modules/@babel/standalone/babel.min.js?url'
import tailwind from '/node_modules/@tailwindcss/browser/dist/index.global.js?url'
import react from '/node_modules/react-18/umd/react.production.min.js?url'
import reactDom from '/node_modules/react-dom-18/umd/react-dom.production.min.js?url'

/** What the page of an artifact may load: nothing else reaches its frame. */
export const previewScripts = { tailwind, react, reactDom, babel }
