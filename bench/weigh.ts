import { gzipSync } from 'node:zlib'

/** A built script, as the bundler describes it. */
type Script = { type: string; fileName: string; code: string; isEntry: boolean; modules: Record<string, { renderedLength: number }> }

const compressed = (code: string): number => gzipSync(code).length / 1_000

/** Where a module comes from: a package, or a feature's folder. */
const originOf = (id: string): string =>
  /.*node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(id)?.[1] ?? /\/(src(?:\/[^/.]+){1,2})/.exec(id)?.[1] ?? 'bundler'

/** What the first script is made of; its compressed size is shared out by length. */
function originsIn({ code, modules }: Script): [origin: string, size: number][] {
  const lengths = new Map<string, number>()
  for (const [id, { renderedLength }] of Object.entries(modules)) {
    lengths.set(originOf(id), (lengths.get(originOf(id)) ?? 0) + renderedLength)
  }
  const whole = [...lengths.values()].reduce((sum, length) => sum + length, 0)
  return [...lengths].map(([origin, length]) => [origin, (compressed(code) * length) / whole])
}

export function createScale(output: Script[]) {
  const scripts = output.filter(({ type }) => type === 'chunk')
  const sizes = new Map(scripts.map(({ fileName, code }) => [`/${fileName}`, compressed(code)]))
  return {
    /** Kilobytes that these scripts take on their way. */
    weigh: (paths: Iterable<string>): number => [...paths].reduce((sum, path) => sum + (sizes.get(path) ?? 0), 0),

    /** The heaviest parts of the first script, and the heaviest of those that come later. */
    listParts(): [part: string, size: number][] {
      const heaviest = (parts: [string, number][]) => parts.sort(([, a], [, b]) => b - a).slice(0, 15)
      const first = scripts.filter(({ isEntry }) => isEntry).flatMap(originsIn)
      const later = scripts.filter(({ isEntry }) => !isEntry).map(({ fileName, code }): [string, number] => [fileName, compressed(code)])
      return [
        ...heaviest(first).map(([origin, size]): [string, number] => [`first: ${origin}`, size]),
        ...heaviest(later).map(([file, size]): [string, number] => [`later: ${file.replace(/^assets\/|-[\w-]{8}\.js$/g, '')}`, size]),
      ]
    },
  }
}

export type Scale = ReturnType<typeof createScale>
export type { Script }
