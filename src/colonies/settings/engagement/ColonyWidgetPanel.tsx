/*
 * Shows the switch for a colony's public widget and, while it is on, the texts needed to embed it.
 * The switch is controlled by the parent, so a change goes up through setWidgetEnabled and comes
 * back as widgetEnabled. The addresses are derived from the colony id alone, and each is shown in
 * a read-only row with a copy button.
 */
import { type ReactNode, useId } from 'react'
import type { KnownText } from '@/core/KnownText'
import { settings } from '@/core/settings'
import { CopyButton } from '@/ui/CopyButton'
import { Input } from '@/ui/Input'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import { Textarea } from '@/ui/Textarea'
import { TYPOGRAPHY } from '@/ui/tokens'
import { useTranslation } from '../texts'

type ColonyWidgetPanelProps = {
  widgetEnabled: boolean
  setWidgetEnabled(isEnabled: boolean): void
  disabled: boolean
  activeColonyId: string
}

/**
 * Written into the snippet as HTML attributes in this order, each value turned into text: width
 * becomes width="350" and allowtransparency becomes allowtransparency="true".
 */
const embedding = {
  width: 350,
  height: 500,
  allowtransparency: true,
  frameborder: 0,
  sandbox: 'allow-popups allow-popups-to-escape-sandbox allow-same-origin allow-scripts',
}

/** Where other sites get the colony's widget. This page only shows the addresses. */
function widgetAddresses(colonyId: string) {
  // The id goes into a query and into a path, so it is encoded once for both. A slash becomes %2F
  // and stays within its path segment, and a double quote becomes %22, which can't end the src
  // attribute.
  const id = encodeURIComponent(colonyId)
  // src comes first and the fixed attributes follow, because Object.entries keeps the order in
  // which the string keys were added.
  const attributes = { src: `${settings.widgetOrigin}/widget?id=${id}&theme=dark`, ...embedding }
  const written = Object.entries(attributes).map(([name, value]) => `${name}="${value}"`)
  return { api: `${settings.widgetOrigin}/api/colonies/${id}/widget.json`, snippet: `<iframe ${written.join(' ')}></iframe>` }
}

export function ColonyWidgetPanel({ widgetEnabled, setWidgetEnabled, disabled, activeColonyId }: ColonyWidgetPanelProps) {
  const { t } = useTranslation()
  const { api, snippet } = widgetAddresses(activeColonyId)
  // widgetEnabled is the value in the parent's draft, so the rows appear as soon as the switch is
  // flipped, before anything is saved. The first row shows the plain colony id, not the encoded
  // one.
  return (
    <SettingsGroup
      title={t('Widget Colony')}
      hint={t('Embed an HTML widget on your website to display your online members, voice channels, and invite link.')}
    >
      <SwitchRow
        label={t('Aktifkan Widget Colony')}
        hint={t('Dengan widget aktif, profil colony Anda terlihat oleh orang di luar anggota colony.')}
        checked={widgetEnabled}
        disabled={disabled}
        onChange={setWidgetEnabled}
      />
      {widgetEnabled && (
        <div className="mt-2 space-y-3">
          <CopyRow label={t('ID Colony')} text={activeColonyId} notice="Colony ID disalin ke clipboard!" />
          <CopyRow label={t('JSON API')} text={api} notice="Widget API URL disalin!" />
          <CopyRow label={t('Premade Widget Code')} text={snippet} notice="Kode embed widget berhasil disalin!" isCode />
        </div>
      )}
    </SettingsGroup>
  )
}

type CopyRowProps = { label: ReactNode; text: string; notice: KnownText; isCode?: boolean }

function CopyRow({ label, text, notice, isCode = false }: CopyRowProps) {
  const { t } = useTranslation()
  // Several rows stand on the page together, so each needs its own id to tie its label to its
  // field.
  const id = useId()
  // Shared by the one-line and the three-line field. readOnly leaves the text selectable, and lets
  // React accept a value without a change handler.
  const field = { id, readOnly: true, value: text, className: 'flex-1 font-mono text-xs' }
  return (
    <div>
      <label htmlFor={id} className={TYPOGRAPHY.LABEL_INPUT}>
        {label}
      </label>
      <div className="flex flex-wrap items-start gap-2 sm:flex-nowrap">
        {isCode ? <Textarea rows={3} {...field} /> : <Input {...field} />}
        <CopyButton text={text} label={t(isCode ? 'Salin Iframe' : 'Salin')} copiedLabel={t('Disalin')} notice={notice} />
      </div>
    </div>
  )
}
