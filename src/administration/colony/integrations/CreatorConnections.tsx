/*
 * Renders one card with a dialog for each entry of `sites`, so another site takes another entry
 * and no new component. Each card keeps its own state and calls no service: a submitted name lives
 * in `name` until it is replaced, disconnected or unmounted with the card. The text being typed is
 * held apart from it, so typing in the dialog doesn't alter the card.
 */
import { type ComponentType, type FormEvent, useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import { Button } from '@/ui/Button'
import { TwitchIcon } from '@/ui/brand/TwitchIcon'
import { YouTubeIcon } from '@/ui/brand/YouTubeIcon'
import { DialogShell } from '@/ui/DialogShell'
import { FormProblem } from '@/ui/FormProblem'
import { TextField } from '@/ui/TextField'
import { IntegrationCard } from '../../integrations/IntegrationCard'
import { useTranslation } from '../texts'

/**
 * The `KnownText` fields go through `t` before they are shown, while `name` and `placeholder` are
 * shown as they are.
 */
type Site = {
  name: string
  icon: ComponentType<{ className?: string }>
  purpose: KnownText
  connect: KnownText
  manage: KnownText
  title: KnownText
  hint: KnownText
  field: KnownText
  placeholder: string
  confirm: KnownText
  missing: KnownText
}

/**
 * `name` is also the React key, so it has to be unique in this list.
 */
const sites: Site[] = [
  {
    name: 'Twitch',
    icon: TwitchIcon,
    purpose: 'Sync your subscribers to roles and unlock your Twitch emotes',
    connect: 'Connect Twitch',
    manage: 'Manage Twitch',
    title: 'Twitch Creator Integration',
    hint: 'Hubungkan akun Twitch Anda untuk menyinkronkan subscriber ke peran otomatis dan menggunakan emotikon channel.',
    field: 'Twitch Username / Channel URL',
    placeholder: 'e.g. velko',
    confirm: 'Hubungkan Twitch',
    missing: 'Masukkan username Twitch terlebih dahulu.',
  },
  {
    name: 'YouTube',
    icon: YouTubeIcon,
    purpose: 'Sync your channel members to roles and create an exclusive experience',
    connect: 'Connect YouTube',
    manage: 'Manage YouTube',
    title: 'YouTube Creator Integration',
    hint: 'Hubungkan channel YouTube Anda untuk memberikan peran khusus kepada member channel dan subscriber.',
    field: 'YouTube Channel Handle or URL',
    placeholder: 'e.g. @velko',
    confirm: 'Hubungkan YouTube',
    missing: 'Masukkan handle YouTube terlebih dahulu.',
  },
]

/** A preview: the service keeps no such connection yet, and the page forgets it. */
export function CreatorConnections() {
  const { t } = useTranslation()
  return (
    <>
      {sites.map((site) => (
        <CreatorConnection key={site.name} site={site} />
      ))}
      <p className="px-1 text-xs/4.5 text-quiet">{t('Hubungan kreator hanya pratinjau: layanan belum menyimpannya.')}</p>
    </>
  )
}

function CreatorConnection({ site }: { site: Site }) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  // Empty means not connected: this one string picks the card's state text, the label of its
  // button and whether the dialog offers to disconnect.
  const [name, setName] = useState('')
  const [typed, setTyped] = useState('')
  const [problem, setProblem] = useState('')
  const { icon: Icon } = site

  const open = () => {
    // Clears the old message but keeps `typed`, so a dialog closed halfway opens again with the
    // text that was in it.
    setProblem('')
    setIsOpen(true)
  }
  const connect = (event: FormEvent) => {
    event.preventDefault()
    // React hands events up the component tree, so without this a form around the section would
    // get this submit as well.
    event.stopPropagation()
    // Blanks alone count as nothing and leave the dialog open with a message, while ' velko ' goes
    // on and is kept as 'velko'.
    if (!typed.trim()) return setProblem(t(site.missing))
    setName(typed.trim())
    setIsOpen(false)
  }
  const disconnect = () => {
    setName('')
    // Without this the next opening would still offer the name just given up.
    setTyped('')
    setIsOpen(false)
  }

  return (
    <>
      <IntegrationCard
        icon={<Icon />}
        title={site.name}
        state={name ? `${t('Pratinjau')}: ${name}` : t(site.purpose)}
        action={
          <Button type="button" variant="secondary" onClick={open}>
            {t(name ? site.manage : site.connect)}
          </Button>
        }
      />
      <DialogShell
        open={isOpen}
        onOpenChange={setIsOpen}
        onSubmit={connect}
        title={t(site.title)}
        description={t(site.hint)}
        footer={
          <>
            {name && (
              <Button type="button" variant="secondary" className="text-danger-text" onClick={disconnect}>
                {t('Putuskan Hubungan')}
              </Button>
            )}
            <Button type="submit">{t(site.confirm)}</Button>
          </>
        }
      >
        <TextField
          label={t(site.field)}
          placeholder={site.placeholder}
          maxLength={200}
          value={typed}
          onChange={({ target }) => {
            setTyped(target.value)
            // The message belongs to the text that was submitted, so the first change takes it
            // away.
            setProblem('')
          }}
        />
        <FormProblem isPlain text={problem} className="mt-1" />
      </DialogShell>
    </>
  )
}
