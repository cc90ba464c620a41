/*
 * Loads the webhooks of a colony, finds the one of the given channel and makes one on demand.
 * Copying the address and sending a test both go through `ensure`, so either can be the first to
 * need a webhook. Two separate requests keep their progress and problems apart.
 */
import { useState } from 'react'
import type { Channel, Webhook } from '@/core/records'
import { isRefused, refused } from '@/core/services/answers'
import { coloniesApi } from '@/core/services/coloniesApi'
import { colonyWebhookService } from '@/core/services/colonyWebhookService'
import { useLoad } from '@/core/useLoad'
import { useRequest } from '@/ui/forms/useRequest'
import { defaultBotName } from '../channel/integrations/webhookFields'
import { useTranslation } from '../texts'

/** The address at which a bot posts into this channel. One is made when somebody first needs it. */
export function useBotWebhook(colonyId: string, channel: Channel | undefined) {
  const { t } = useTranslation()
  const [webhooks, setWebhooks] = useState<Webhook[]>([])
  const making = useRequest()
  const testing = useRequest()
  // Holds the channel's id and not a flag, so the success note does not show under another
  // channel.
  const [testedId, setTestedId] = useState('')
  const webhook = webhooks.find(({ channelId }) => channelId === channel?.id)

  useLoad(colonyId, async (isCurrent) => {
    const answer = await colonyWebhookService.getColonyWebhooks(colonyId)
    // An answer for a colony that has been left meanwhile must not replace the newer list.
    if (isCurrent()) setWebhooks(answer ?? [])
  })

  const addressOf = ({ channelId, token }: Webhook) =>
    `${window.location.origin}/api/v1/community/webhook?${new URLSearchParams({ channelId, hubId: colonyId, token })}`

  /** Empty when there is none and none could be made. */
  const ensure = async (): Promise<string> => {
    if (webhook) return addressOf(webhook)
    if (!channel) return ''
    const request = async () => {
      // Another tab may have made one meanwhile, and the first load may have failed.
      const latest = (await colonyWebhookService.getColonyWebhooks(colonyId)) ?? []
      const known = latest.find(({ channelId }) => channelId === channel.id)
      const answer = known ?? (await colonyWebhookService.createColonyWebhook(colonyId, { name: defaultBotName, channelId: channel.id }))
      // The answer goes in front, where `find` meets it first. If it was already known it now
      // stands in the list twice, which changes nothing for that lookup.
      if (!isRefused(answer)) setWebhooks([answer, ...latest])
      return answer
    }
    const found = await making.ask(request, t('Webhook gagal dibuat.'))
    return found ? addressOf(found) : ''
  }

  return {
    address: webhook ? addressOf(webhook) : '',
    ensure,
    isMaking: making.isRunning,
    isTesting: testing.isRunning,
    problem: making.problem || testing.problem,
    isTested: channel !== undefined && testedId === channel.id,
    async test() {
      if (!channel || testing.isRunning) return
      setTestedId('')
      const message = {
        channelId: channel.id,
        channel: channel.name || t('saluran'),
        colonyId,
        botName: 'Quorvane Ping Bot',
        content: t('👋 Ini pesan tes.'),
      }
      // Without an address no test is sent. The refusal ends the request as failed, and the
      // problem from making the webhook is shown ahead of the test's own.
      const request = async () => ((await ensure()) ? coloniesApi.testWebhook(message) : refused())
      if (await testing.ask(request, t('Gagal mengirim pesan tes webhook'))) setTestedId(channel.id)
    },
  }
}
