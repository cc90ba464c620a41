import { once } from 'node:events'
import { fileURLToPath } from 'node:url'
import { createService } from './createService'

const { PORT = '4000', QUORVANE_DATA = 'data', QUORVANE_DEMO, QUORVANE_DEV_SIGN_IN } = process.env

const { server, close } = createService({
  dataFolder: QUORVANE_DATA,
  pageFolder: fileURLToPath(new URL('../page', import.meta.url)),
  demo: QUORVANE_DEMO !== '0',
  devSignIn: QUORVANE_DEV_SIGN_IN === '1',
})

server.listen(Number(PORT), '127.0.0.1')
await once(server, 'listening').catch((error) => {
  console.error(error.code === 'EADDRINUSE' ? `Port ${PORT} is taken. Choose another one with PORT=4001.` : error)
  process.exit(1)
})
console.log(`Quorvane: http://localhost:${PORT}`)

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.once(signal, () => void close().then(() => process.exit(0)))
}
