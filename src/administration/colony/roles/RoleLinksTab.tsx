/*
 * Lets someone put together a list of outside accounts that a role would ask for. One flag swaps
 * the button for the choice of platforms, and picking one adds it to the list below and closes the
 * choice. Nothing is sent to a service: the list is state of this component and goes when it
 * unmounts, and the text in the first group says that it is a preview.
 */
import { Link2, Plus, X } from 'lucide-react'
import { useState } from 'react'
import { makeId } from '@/core/ids'
import type { KnownText } from '@/core/KnownText'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { useTranslation } from '../texts'

/** An account elsewhere that members would have to link. */
type RoleLink = { id: string; platform: string; condition: KnownText }

/**
 * Templates without an id: the id is made when one is picked. `platform` is shown as it is and
 * also serves as the key of its button, so it has to be unique here. `condition` goes through `t`,
 * so it must be a known text.
 */
const platforms: Omit<RoleLink, 'id'>[] = [
  { platform: 'Steam', condition: 'Steam account verified (> 1 game)' },
  { platform: 'Spotify', condition: 'Spotify connected' },
  { platform: 'GitHub', condition: 'GitHub account (> 5 followers)' },
  { platform: 'YouTube', condition: 'YouTube channel verified' },
  { platform: 'Reddit', condition: 'Reddit account karma > 50' },
  { platform: 'X / Twitter', condition: 'X account followers > 10' },
]

export function RoleLinksTab() {
  const { t } = useTranslation()
  // In the order of picking. The second group appears only once there is at least one, and shows
  // the count in its title.
  const [links, setLinks] = useState<RoleLink[]>([])
  const [isChoosing, setIsChoosing] = useState(false)
  return (
    <div className="space-y-5">
      <SettingsGroup
        title={t('Create Linked Role')}
        hint={t('Linking a connection or app requires members to connect their accounts before being added to the role.')}
      >
        <p className="mb-3 text-xs/4.5 text-quiet">{t('Persyaratan hanya pratinjau: layanan belum menyimpannya.')}</p>
        {isChoosing ? (
          <fieldset>
            <legend className="mb-2 text-sm font-semibold">{t('Pilih Platform Koneksi')}</legend>
            <div className="grid gap-2 sm:grid-cols-2">
              {platforms.map((link) => (
                <button
                  key={link.platform}
                  type="button"
                  className="rounded-xl border border-line px-3 py-2 text-left transition-colors hover:bg-hover"
                  onClick={() => {
                    // Each pick gets a fresh id, because the same platform can be picked more than
                    // once. Picking Steam twice gives two rows with different ids, and removing
                    // one filters by id and leaves the other. With the platform as the key, both
                    // would go.
                    setLinks([...links, { ...link, id: makeId('req') }])
                    // One pick per opening: the next requirement starts from the button again.
                    setIsChoosing(false)
                  }}
                >
                  <span className="block text-sm font-semibold">{link.platform}</span>
                  <span className="block text-xs/4.5 text-quiet">{t(link.condition)}</span>
                </button>
              ))}
            </div>
            <Button type="button" variant="secondary" size="sm" className="mt-3" onClick={() => setIsChoosing(false)}>
              {t('Batal')}
            </Button>
          </fieldset>
        ) : (
          <Button type="button" variant="secondary" onClick={() => setIsChoosing(true)}>
            <Plus aria-hidden />
            {t('Add requirement')}
          </Button>
        )}
      </SettingsGroup>
      {links.length > 0 && (
        <SettingsGroup title={`${t('Active Requirements')} (${links.length})`}>
          <ul>
            {links.map(({ id, platform, condition }) => (
              <li key={id} className="flex min-h-11 items-center gap-3 text-sm">
                <Link2 aria-hidden className="size-4 shrink-0 text-quiet" strokeWidth={1.75} />
                <span className="font-medium">{platform}</span>
                <span className="min-w-0 flex-1 truncate text-xs text-quiet">{t(condition)}</span>
                <IconButton icon={X} label={`${t('Hapus')} ${platform}`} onClick={() => setLinks(links.filter((link) => link.id !== id))} />
              </li>
            ))}
          </ul>
        </SettingsGroup>
      )}
    </div>
  )
}
