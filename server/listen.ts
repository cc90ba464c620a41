import { once } from 'node:events'
import type { Server } from 'node:http'

/** Opens the service to this machine alone, says where it is, and closes it in good order before the process ends. */
export async function listen(server: Server, close: () => Promise<void>, port = '4000'): Promise<void> {
  server.listen(Number(port), '127.0.0.1')
  await once(server, 'listening').catch((error) => {
    console.error(error.code === 'EADDRINUSE' ? `Port ${port} is taken. Choose another one with PORT=4001.` : error)
    process.exit(1)
  })

  // The impatient send a second signal, and so do programs that pass theirs on: it ends nothing sooner.
  const signalled = new Promise((resolve) => {
    for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, resolve)
  })
  void signalled.then(close).then(() => process.exit(0))

  console.log(`Quorvane: http://localhost:${port}`)
}
