import { existsSync, readFileSync, statSync } from 'node:fs'
import { join } from 'node:path'

/** A built file, as the bundler describes it. */
export type Output = { fileName: string; modules?: Record<string, { renderedLength: number }> }

type Part = [name: string, kilobytes: number]

const folder = join(process.env.QUORVANE_DIST ?? 'dist', 'page')

const sizeOf = ({ fileName }: Output): number => {
  const file = join(folder, fileName)
  return statSync(existsSync(`${file}.br`) ? `${file}.br` : file).size / 1_000
}

/** Where a module comes from: a package, or a feature's folder. */
const originOf = (id: string): string =>
  /.*node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(id)?.[1] ?? /\/(src(?:\/[^/.]+){1,2})/.exec(id)?.[1] ?? 'bundler'

/** What a script is made of; its compressed size is shared out by length. */
function originsIn(script: Output): Part[] {
  const lengths = new Map<string, number>()
  for (const [id, { renderedLength }] of Object.entries(script.modules ?? {})) {
    lengths.set(originOf(id), (lengths.get(originOf(id)) ?? 0) + renderedLength)
  }
  const whole = [...lengths.values()].reduce((sum, length) => sum + length, 0)
  return [...lengths].map(([origin, length]) => [origin, (sizeOf(script) * length) / whole])
}

const heaviest = (parts: Part[]): Part[] => parts.sort(([, a], [, b]) => b - a).slice(0, 15)

/** The heaviest parts of the scripts that the page itself names, and the heaviest of the scripts that come later. */
export function listParts(output: Output[]): { first: Part[]; later: Part[] } {
  const scripts = output.filter(({ modules }) => modules)
  const page = readFileSync(join(folder, 'index.html'), 'utf8')
  const isFirst = ({ fileName }: Output) => page.includes(fileName)
  const nameOf = ({ fileName }: Output) => fileName.replace(/^assets\/|-[\w-]{8}\.js$/g, '')
  return {
    first: heaviest(scripts.filter(isFirst).flatMap(originsIn)),
    later: heaviest(scripts.filter((script) => !isFirst(script)).map((script) => [nameOf(script), sizeOf(script)])),
  }
}
