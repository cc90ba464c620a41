/*
 * Shows a document as a chip with its name and size, and saves it by fetching its address and
 * passing the bytes to downloadFile. A failed request doesn't throw: save turns it into an answer,
 * which goes through useRequest and comes back as the problem shown under the chip.
 */
import { Download, FileText } from 'lucide-react'
import { isSilence } from '@/core/http'
import { isUnsentFile } from '@/core/outbox/unsentFiles'
import type { Attachment } from '@/core/records'
import { type Refused, refused, unanswered } from '@/core/services/answers'
import { downloadFile } from '@/ui/downloadFile'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { IconButton } from '@/ui/IconButton'
import { useTranslation } from '../../texts'

/** Through the page, since a browser would open the address of another host in place of saving it. */
async function save({ url, name }: Attachment): Promise<object | Refused> {
  // Reading the body is inside the try as well, so a connection that breaks off during blob()
  // counts as unanswered, like a failed fetch.
  try {
    const response = await fetch(url)
    // This test has to come before the one for ok, which would report an unsuccessful status of
    // this kind as a refusal.
    if (isSilence(response.status)) return unanswered
    if (!response.ok) return refused()
    downloadFile(await response.blob(), name)
    // The empty object means success: there is nothing to hand back, but it differs from a
    // Refused.
    return {}
  } catch {
    return unanswered
  }
}

/** A document that was sent. It opens nowhere: its button saves it under its name. */
export function DocumentChip({ attachment }: { attachment: Attachment }) {
  const { t } = useTranslation()
  const saving = useRequest()
  const { name, size, url } = attachment
  // Without an address, or while the file is still unsent, the chip has no save button.
  const isStored = url !== '' && !isUnsentFile(attachment)
  return (
    <div className="max-w-full lg:max-w-170">
      <div className="flex h-9 w-fit max-w-full items-center gap-2 rounded-lg border border-line bg-card px-2.5 text-sm">
        <FileText aria-hidden className="size-4 shrink-0 text-quiet" strokeWidth={1.75} />
        <span className="truncate font-medium">{name}</span>
        {size && <span className="shrink-0 text-xs text-quiet">({size})</span>}
        {isStored && (
          <IconButton
            icon={Download}
            label={t('Simpan {{name}}', { name })}
            size="icon-xs"
            loading={saving.isRunning}
            className="-mr-1"
            onClick={() => void saving.ask(() => save(attachment), t('Berkas ini tidak tersimpan lagi.'))}
          />
        )}
      </div>
      <FormProblem isPlain text={saving.problem} className="mt-1" />
    </div>
  )
}
