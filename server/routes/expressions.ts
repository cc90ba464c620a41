/*
 * Serves a colony's emojis, stickers and sounds through one generic set of list, create and delete
 * handlers. Each kind is described by a record holding its body shape, id prefix, audit word and
 * build function, and `serve` joins that record to the colony field of the same kind. The lists
 * live on the colony row itself, so a write replaces the whole list, and create and delete both go
 * through `keep` before they write to the audit log.
 */
import type { Emoji, Sound, Sticker } from '@/core/records'
import { longestExpressions } from '../colonyShapes'
import { type Body, complete, name, number, requireShort, type Shape, text, texts } from '../fields'
import { newId } from '../ids'
import { madeOnce } from '../madeOnce'
import { ok } from '../routing'
import type { Service } from '../Service'
import type { StoredColony } from '../store/rows'

/** A single character is an emoji of its own; anything longer is a picture's address. */
const characterIn = (url: string): string => (/^(\/|https?:|data:)/.test(url) ? '' : url)

/**
 * Shared by the body shape and by `withFreeCode`, so a renamed code is no longer than one a client
 * may send.
 */
const longestCode = 60

/** Messages name an emoji by its code: a second `:image:` becomes `:image2:`, and changes nothing that others have said. */
function withFreeCode<T extends Pick<Emoji, 'name' | 'code'>>(given: T, emojis: Emoji[]): T {
  const taken = new Set(emojis.map(({ code }) => code))
  // Only a taken code with a closing colon is renamed; the rest pass through untouched.
  if (!given.code.endsWith(':') || !taken.has(given.code)) return given
  const stem = given.code.slice(0, -1)
  let code = given.code
  // Cuts the stem to leave room for the number and the closing colon. With `:cat:` and `:cat2:`
  // taken, the result is `:cat3:`; a taken code of 60 characters keeps 58 of its stem, then `2:`,
  // and is 60 long again.
  for (let number = 2; taken.has(code); number++) code = `${stem.slice(0, longestCode - 1 - String(number).length)}${number}:`
  // A name that merely repeated the code follows it, so `cat` becomes `cat2`, while a name chosen
  // separately stays.
  return { ...given, code, name: given.code === `:${given.name}:` ? code.slice(1, -1) : given.name }
}

type Make<T, S extends Shape> = (given: Body<S>, id: string, colony: StoredColony) => T
type Kind<T, S extends Shape> = { shape: S; make: Make<T, S>; id: string; action: string }
const kind = <T, S extends Shape>(action: string, id: string, shape: S, make: Make<T, S>): Kind<T, S> => ({ action, id, shape, make })

const emojis = kind(
  'EMOJI',
  'emj',
  { name: name(60), code: text(longestCode), url: name(2000) },
  (given, id, colony): Emoji => ({ id, ...withFreeCode(given, colony.emojis), char: characterIn(given.url) }),
)
const stickers = kind('STICKER', 'stk', { name: name(), url: name(2000), tags: texts(20) }, (given, id): Sticker => ({ id, ...given }))
const sounds = kind(
  'SOUND',
  'snd',
  { name: name(60), emoji: text(60), url: name(2000), soundType: text(60), volume: number(0, 100, 1) },
  (given, id): Sound => ({ id, ...given }),
)

export function expressionRoutes({ routes, store, rights, colonies, audit }: Service): void {
  function serve<T extends { id: string; name: string }, S extends Shape>(
    key: 'emojis' | 'stickers' | 'sounds',
    { shape, make, id, action }: Kind<T, S>,
  ) {
    function keep(colony: StoredColony, expressions: Pick<T, 'id' | 'name'>[]): void {
      // The event carries the list from the changed row, not the one passed in.
      const { emojis } = store.colonies.change(colony, { [key]: expressions })
      if (key === 'emojis') colonies.tellMembers(colony.id, { emojis })
    }

    routes.get(`/v1/colony/colonies/:id/${key}`, ({ me, params }) => rights.colony(me, params.id ?? '', 'belong')[key])

    routes.post(`/v1/colony/colonies/:id/${key}`, ({ me, params, body }) => {
      const colony = rights.colony(me, params.id ?? '', 'addExpressions')
      const known: Pick<T, 'id' | 'name'>[] = colony[key]
      return madeOnce(store, me, body, { get: (madeId) => known.find((one) => one.id === madeId) }, () => {
        const expression = make(complete(body, shape), newId(id), colony)
        const expressions = [...known, expression]
        // Counts the new one in, and runs before `keep`, so a refusal here leaves the stored list
        // and the audit log as they were.
        requireShort(expressions, longestExpressions)
        keep(colony, expressions)
        audit(colony.id, me, `${action}_CREATE`, expression.name)
        return expression
      })
    })

    routes.delete(`/v1/colony/colonies/:id/${key}/:expressionId`, ({ me, params }) => {
      const colony = rights.colony(me, params.id ?? '', 'deleteExpressions')
      const expression = colony[key].find((known) => known.id === params.expressionId)
      // Deleting one that is already gone answers ok without a write or an audit entry, so the
      // request can be repeated.
      if (!expression) return ok
      const others = colony[key].filter((known) => known.id !== expression.id)
      keep(colony, others)
      audit(colony.id, me, `${action}_DELETE`, expression.name)
      return ok
    })
  }
  serve('emojis', emojis)
  serve('stickers', stickers)
  serve('sounds', sounds)

  routes.post('/v1/colony/colonies/:id/sounds/:soundId/play', ({ me, params }) => {
    rights.colony(me, params.id, 'belong')
    return ok
  })
}
