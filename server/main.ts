import { fileURLToPath } from 'node:url'
import { createService } from './createService'
import { listen } from './listen'
import { UnusableData } from './store/Store'

const { PORT, QUORVANE_DATA = 'data', QUORVANE_DEMO, QUORVANE_DEV_SIGN_IN } = process.env

function start() {
  try {
    return createService({
      dataFolder: QUORVANE_DATA,
      pageFolder: fileURLToPath(new URL('../page', import.meta.url)),
      demo: QUORVANE_DEMO !== '0',
      devSignIn: QUORVANE_DEV_SIGN_IN === '1',
    })
  } catch (error) {
    console.error(error instanceof UnusableData ? error.message : error)
    process.exit(1)
  }
}

/** Where the output goes into a file on a full disk, people still go on talking. */
for (const output of [process.stdout, process.stderr]) output.on('error', () => {})

const { server, close } = start()

await listen(server, close, PORT)
