import { once } from 'node:events'
import type { Server } from 'node:http'

/** Opens the service to this machine alone, and says where it is. */
export async function listen(server: Server, port = '4000'): Promise<void> {
  server.listen(Number(port), '127.0.0.1')
  await once(server, 'listening').catch((error) => {
    console.error(error.code === 'EADDRINUSE' ? `Port ${port} is taken. Choose another one with PORT=4001.` : error)
    process.exit(1)
  })
  console.log(`Quorvane: http://localhost:${port}`)
}
