/*
 * Lets people read, start, retitle and end the stage of a channel, and raise a hand there. The
 * handlers keep no state of their own: `rights` resolves the channel and checks what the action
 * demands, and apart from the raised hand the work is left to `stages`.
 */
import { complete, name, text } from '../fields'
import { ok } from '../routing'
import type { Service } from '../Service'

export function stageRoutes({ routes, rights, stages }: Service): void {
  routes.get('/v1/colony/channels/:id/stage', ({ me, params }) => stages.of(rights.visibleChannel(me, params.id), me.id))

  routes.post('/v1/colony/channels/:id/stage/start', ({ me, params, body }) => {
    // Being allowed to connect is enough to start a stage, whereas changing its topic or ending it
    // takes the right to moderate.
    const channel = rights.channel(me, params.id, 'connect')
    return stages.start(channel, complete(body, { topic: name(200) }).topic, me.id)
  })

  routes.put('/v1/colony/channels/:id/stage/topic', ({ me, params, body }) => {
    const channel = rights.channel(me, params.id, 'moderate')
    return stages.changeTopic(channel.id, complete(body, { topic: text(200) }).topic)
  })

  /** Only checks the right: the others hear of the hand through the stage event. */
  routes.post('/v1/colony/channels/:id/stage/hand-raise', ({ me, params }) => {
    rights.channel(me, params.id, 'see')
    return ok
  })

  // The right is checked while the argument is worked out, and so before `end` runs.
  routes.post('/v1/colony/channels/:id/stage/end', ({ me, params }) => stages.end(rights.channel(me, params.id, 'moderate').id))
}
