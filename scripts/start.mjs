// npm start: from a fresh clone to a running Quorvane.
import './build.mjs'
import { howToSignIn } from './prepare.mjs'

await import('../dist/server/main.js')
console.log(howToSignIn)
