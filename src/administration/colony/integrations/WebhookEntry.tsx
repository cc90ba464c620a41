/*
 * Shows one webhook with its channel and the buttons to test, copy and delete it. A test sends a
 * sample message to the webhook's address and leaves its outcome in this row, as a success note or
 * a problem text. While it runs, a flag held by the parent disables the test buttons of the rows;
 * deletion is left wholly to the parent.
 */
import { Send, Trash2 } from 'lucide-react'
import { useState } from 'react'
import type { Channel, Webhook } from '@/core/records'
import { colonyWebhookService } from '@/core/services/colonyWebhookService'
import { Button } from '@/ui/Button'
import { CopyIconButton } from '@/ui/CopyIconButton'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { IconButton } from '@/ui/IconButton'
import { useTranslation } from '../texts'

type WebhookEntryProps = {
  webhook: Webhook
  colonyName: string
  channels: Channel[]
  /** One test at a time, whichever webhook it is for. */
  isTesting: boolean
  onTesting(isTesting: boolean): void
  onRemove(): void
}

/** One address at which another system posts. */
export function WebhookEntry({ webhook, colonyName, channels, isTesting, onTesting, onRemove }: WebhookEntryProps) {
  const { t } = useTranslation()
  const testing = useRequest()
  const [isTested, setIsTested] = useState(false)
  // `url` may be absolute or a bare path: the copy button leaves one that starts with 'http' alone
  // and puts the page's origin before any other, so '/hooks/5' is copied as a full address.
  const { name, url, avatarUrl, channelId, channelName } = webhook
  // The name stored with the webhook wins; without one it is looked up by id, and 'general' stands
  // in if the channel isn't in the list.
  const channel = channelName || channels.find(({ id }) => id === channelId)?.name || 'general'

  const test = async () => {
    // Takes away the success note of an earlier test, which would otherwise stand beside a new
    // failure.
    setIsTested(false)
    const message = {
      content: t('Halo dari webhook **{{name}}**! Integrasi colony {{colony}} berfungsi sempurna. 🚀', { name, colony: colonyName }),
      username: name,
      ...(avatarUrl && { avatar_url: avatarUrl }),
    }
    // The shared flag is switched inside the request, right around the service call, so it goes up
    // only once `ask` runs the request and is down again before the success note appears.
    const request = async () => {
      onTesting(true)
      const answer = await colonyWebhookService.sendTestWebhook(url, message)
      onTesting(false)
      return answer
    }
    if (await testing.ask(request, t('Gagal mengirim tes webhook'))) setIsTested(true)
  }

  return (
    <li className="border-b border-line py-2 last:border-0">
      <div className="flex flex-wrap items-center gap-x-3 gap-y-1">
        {avatarUrl ? (
          <img src={avatarUrl} alt="" className="size-9 shrink-0 rounded-full object-cover" />
        ) : (
          <span aria-hidden className="grid size-9 shrink-0 place-items-center rounded-full bg-press text-lg">
            🪝
          </span>
        )}
        <div className="min-w-0 flex-1">
          <p className="truncate text-sm font-medium">{name}</p>
          <p className="truncate text-xs text-quiet">
            <span>{`#${channel}`}</span>
            {isTested && (
              <span role="status" className="text-ok-text">
                {' '}
                · {t('Pesan tes terkirim')}
              </span>
            )}
          </p>
        </div>
        <Button type="button" variant="ghost" size="sm" loading={testing.isRunning} disabled={isTesting} onClick={test}>
          <Send aria-hidden />
          {t('Test')}
        </Button>
        <CopyIconButton text={url.startsWith('http') ? url : `${window.location.origin}${url}`} label={`${t('Copy URL')}: ${name}`} />
        <IconButton icon={Trash2} label={`${t('Hapus Webhook')}: ${name}`} onClick={onRemove} />
      </div>
      <FormProblem isPlain text={testing.problem} className="mt-1" />
    </li>
  )
}
