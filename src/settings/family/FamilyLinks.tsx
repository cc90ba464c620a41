/*
 * Guides a guardian to a connection and lists the requests sent from this device. The list is a
 * stored value, while the open dialog and the half-typed name are plain state of this component.
 * ConnectTeenDialog sends the request and returns a link through onSent, which is added to the
 * stored list; PairingCodeDialog only shows a code and changes nothing here.
 */
import { QrCode, UserPlus } from 'lucide-react'
import { useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import { useStored } from '@/core/useStored'
import { Button } from '@/ui/Button'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { showDateOrWords } from '@/ui/translation/dates'
import { ConnectTeenDialog } from './ConnectTeenDialog'
import { PairingCodeDialog } from './PairingCodeDialog'
import { useTranslation } from './texts'

/**
 * Pairs of step and hint. The number in front comes from the position, 0 showing as 1, so
 * reordering the pairs renumbers them.
 */
const steps: [KnownText, KnownText][] = [
  ['Ask your teen for their QR code', 'Your teen can find this by going to Family Center in user settings and clicking My Family.'],
  ['Scan the QR code with your Quorvane app', 'This will send a connection request to your teen, like magic!'],
  ['Have your teen accept the connection request', "Once they give consent for you to view their activity data, you're good to go."],
]

/** The way to a connection, and the requests that were sent from this device. */
export function FamilyLinks() {
  const { t } = useTranslation()
  const [links, setLinks] = useStored('quorvane_family_connections')
  // One value for both dialogs, so they can't be open together. Closing sets null, which unmounts
  // the dialog and drops its own state.
  const [open, setOpen] = useState<'code' | 'request' | null>(null)
  // Kept here and not in ConnectTeenDialog, which is unmounted on closing: a name typed halfway is
  // still there when the dialog opens again.
  const [typed, setTyped] = useState('')
  const close = () => setOpen(null)

  return (
    <>
      <h3 className="text-lg font-bold">{t('How connecting will work')}</h3>
      <p className="mt-1 max-w-prose text-sm text-pretty text-quiet">
        {t(
          'Connecting needs the Quorvane app on a phone. Complete the set-up here, in the Family Center of your settings; after that you see high-level information about your teen’s activity.',
        )}
      </p>
      <ol className="mt-4">
        {steps.map(([step, hint], place) => (
          <li key={step} className="flex gap-3 py-2">
            <span aria-hidden className="grid size-6 shrink-0 place-items-center rounded-full bg-tint text-xs font-semibold text-link">
              {place + 1}
            </span>
            <div>
              <p className="text-sm">{t(step)}</p>
              <p className="mt-0.5 max-w-prose text-xs/4.5 text-pretty text-quiet">{t(hint)}</p>
            </div>
          </li>
        ))}
      </ol>
      <div className="mt-4 mb-6 flex flex-wrap gap-2">
        <Button onClick={() => setOpen('request')}>
          <UserPlus aria-hidden />
          {t('Hubungkan Remaja')}
        </Button>
        <Button variant="secondary" onClick={() => setOpen('code')}>
          <QrCode aria-hidden />
          {t('Tampilkan QR Code Pairing')}
        </Button>
      </div>

      <SettingsGroup title={t('Remaja — {{count}} dari 8', { count: links.length })}>
        {links.length === 0 && <p className="text-sm text-quiet">{t('No family members connected yet.')}</p>}
        <ul>
          {links.map(({ id, name, pairedAt }) => (
            <li key={id} className="flex items-center gap-3 py-2">
              <UserAvatar name={name.replace(/^@/, '')} size={36} />
              <div className="min-w-0 flex-1">
                <p className="truncate text-sm font-medium">{name}</p>
                <p className="text-xs/4.5 text-quiet">
                  {t('Permintaan terkirim {{date}}', { date: showDateOrWords(pairedAt, 'D MMM YYYY', t) })}
                </p>
              </div>
              <Button variant="outline" size="sm" onClick={() => setLinks(links.filter((link) => link.id !== id))}>
                {t('Hapus')}
              </Button>
            </li>
          ))}
        </ul>
      </SettingsGroup>

      {open === 'code' && <PairingCodeDialog onClose={close} />}
      {open === 'request' && (
        <ConnectTeenDialog
          typed={typed}
          onType={setTyped}
          isFull={links.length >= 8}
          onSent={(link) => {
            // The new link goes last, in a new array. With 7 links before, the length becomes 8,
            // isFull turns true at the next render, and a further request is refused before it is
            // sent.
            setLinks([...links, link])
            // Clears the field only if it still holds what was sent. If budi was sent and the
            // field reads budi2 by the time the answer comes, typed is still budi in this closure,
            // the two differ, and the newer text stays.
            setTyped((latest) => (latest === typed ? '' : latest))
          }}
          onClose={close}
        />
      )}
    </>
  )
}
