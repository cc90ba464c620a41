const [quote, comma, openList, openRecord] = [0x22, 0x2c, 0x5b, 0x7b]

/**
 * Whether this JSON holds at most so many values, told without parsing it: millions of empty lists are a short text, and would
 * keep everybody waiting while they are read.
 */
export function hasAtMost(most: number, json: string): boolean {
  let values = 0
  for (let at = 0; at < json.length && values <= most; at++) {
    const sign = json.charCodeAt(at)
    if (sign === quote) at = endOfText(json, at)
    else if (sign === comma || sign === openList || sign === openRecord) values++
  }
  return values <= most
}

function endOfText(json: string, start: number): number {
  let end = start
  do end = json.indexOf('"', end + 1)
  while (end > 0 && isEscaped(json, end))
  return end < 0 ? json.length : end
}

function isEscaped(json: string, at: number): boolean {
  let start = at
  while (json[start - 1] === '\\') start--
  return (at - start) % 2 === 1
}
