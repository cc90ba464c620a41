/*
 * Asks for a teen's username and sends the connection request. The text and the list of links
 * belong to the parent: typing goes up through onType, and a request that was not refused goes up
 * through onSent as a new link. SaveDialog gets the answer in both cases.
 */
import type { FamilyLink } from '@/core/records'
import { isRefused, refused } from '@/core/services/answers'
import { familyApi } from '@/core/services/familyApi'
import { SaveDialog, TitleField } from '@/ui/forms/SaveDialog'
import { useTranslation } from './texts'

type ConnectTeenDialogProps = {
  typed: string
  onType(text: string): void
  isFull: boolean
  onSent(link: FamilyLink): void
  onClose(): void
}

export function ConnectTeenDialog({ typed, onType, isFull, onSent, onClose }: ConnectTeenDialogProps) {
  const { t } = useTranslation()
  const request = async () => {
    // Comes before the call, so that a full list costs no request to the service.
    if (isFull) return refused('Batas maksimal 8 remaja terhubung telah tercapai.')
    const username = typed.trim()
    const answer = await familyApi.requestConnection(username)
    if (isRefused(answer)) return answer
    onSent({
      id: `teen_${Date.now()}`,
      name: username.startsWith('@') ? username : `@${username}`,
      role: 'teen',
      pairedAt: new Date().toISOString(),
    })
    return answer
  }
  return (
    <SaveDialog
      title={t('Hubungkan Remaja')}
      description={t('Masukkan username atau kode pairing anak remaja Anda.')}
      confirmLabel={t('Kirim Permintaan')}
      failure={t('Permintaan tidak dapat dikirim')}
      onSave={request}
      onClose={onClose}
    >
      <TitleField
        autoFocus
        label={t('Username Remaja')}
        maxLength={100}
        autoCapitalize="none"
        placeholder={t('@username_anak')}
        value={typed}
        onChange={(event) => onType(event.target.value)}
      />
    </SaveDialog>
  )
}
