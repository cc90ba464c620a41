const octets = (text: string) => new TextEncoder().encode(text)

/** A list that may be too long to be held: each record is read when the one before has gone out, and never lies in the heap. */
export function writeList(ids: string[], read: (id: string) => Uint8Array | undefined): Response {
  function* parts(): Generator<Uint8Array> {
    let before = '['
    for (const id of ids) {
      const record = read(id)
      if (!record) continue // it has gone meanwhile
      yield octets(before)
      yield record
      before = ','
    }
    yield octets(before === '[' ? '[]' : ']')
  }
  const list = parts()
  const body = new ReadableStream<Uint8Array>(
    {
      pull(controller) {
        const { done, value } = list.next()
        if (done) controller.close()
        else controller.enqueue(value)
      },
    },
    { highWaterMark: 0 },
  )
  // Not to be transformed: whatever compresses it on its way would ask for all of it at once.
  return new Response(body, { headers: { 'Content-Type': 'application/json', 'Cache-Control': 'no-store, no-transform' } })
}
