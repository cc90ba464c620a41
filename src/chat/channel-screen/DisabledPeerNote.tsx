import { MoonStar } from 'lucide-react'
import { useState } from 'react'
import type { User } from '@/core/records'
import { membersApi } from '@/core/services/membersApi'
import { fullName } from '@/core/services/personFields'
import { occasionOf, useLoad } from '@/core/useLoad'
import { useTranslation } from '../texts'

type DisabledPeerNoteProps = {
  peerId: string
  /** Changes when it is time to ask anew: with each message, too, since the service tells nobody of it. */
  occasion: string
}

/** Whoever writes to somebody who has disabled their account learns that nobody reads it for now. */
export function DisabledPeerNote({ peerId, occasion }: DisabledPeerNoteProps) {
  const { t } = useTranslation()
  const [peer, setPeer] = useState<Partial<User> | null>(null)
  useLoad(occasionOf(peerId, occasion), async (isCurrent) => {
    const account = await membersApi.getUser(peerId)
    if (isCurrent()) setPeer(account)
  })
  if (!peer?.isDisabled || peer.id !== peerId) return null
  return (
    <p role="status" className="mx-2 mt-1 flex shrink-0 items-center gap-2 px-3.5 text-sm text-quiet lg:mx-4">
      <MoonStar aria-hidden className="size-4 shrink-0" strokeWidth={1.75} />
      {t('{{name}} menonaktifkan akunnya. Pesan Anda menunggu sampai ia kembali.', { name: fullName(peer) })}
    </p>
  )
}
