/*
 * Publishes a colony as a template under a link, and takes that template down again. Title and
 * description are edited in a draft; the code in the link is not editable and is kept from one
 * sync to the next. Publishing reads the colony afresh, sends the fields to the service and then
 * records them on the colony with the time. The link and the delete button depend on that record,
 * so they become available after the first sync.
 */
import { RefreshCw, Trash2 } from 'lucide-react'
import { useState } from 'react'
import { isOpenToAll } from '@/core/isOpenToAll'
import { isRefused, unanswered } from '@/core/services/answers'
import { coloniesApi } from '@/core/services/coloniesApi'
import { toast } from '@/core/toast'
import { wholeCharacters } from '@/core/wholeCharacters'
import { Button } from '@/ui/Button'
import { CopyButton } from '@/ui/CopyButton'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { defineDraft, useDraft } from '@/ui/settings-shell/settingsDrafts'
import { TextAreaField } from '@/ui/TextAreaField'
import { TextField } from '@/ui/TextField'
import { TYPOGRAPHY } from '@/ui/tokens'
import { showDate } from '@/ui/translation/dates'
import type { SectionProps } from '../SectionProps'
import { useTranslation } from '../texts'
import { BlueprintChannels } from './BlueprintChannels'
import { type TemplateFields, templateCodeOf, templateOf } from './templateFields'

/** Published, not saved: it holds nothing up. */
const templateDraft = defineDraft<TemplateFields>()

/** Publishes the colony's shape: whoever has the link founds a colony like it. */
export function ColonyTemplateSection({ activeColony: colony, channels, drafts, onUpdateColony }: SectionProps) {
  const { t } = useTranslation()
  const { values, change, over, settle } = useDraft(drafts, templateDraft, templateOf(colony, t))
  // Two separate requests, so that each button shows its own progress. They share one line for
  // problems, where that of the sync comes first.
  const syncing = useRequest()
  const deleting = useRequest()
  // The initialiser runs once, so the code stays the same through later renders, whatever becomes
  // of templateSettings.
  const [ownCode] = useState(() => templateCodeOf(colony)) // deleting the template leaves it in place
  const code = colony.templateSettings?.code || ownCode // somebody else may have published one meanwhile
  // encodeURIComponent throws on half a surrogate pair, so the code passes through wholeCharacters
  // before it is encoded.
  const link = `${window.location.origin}/template/${encodeURIComponent(wholeCharacters(code))}`
  const lastSyncedAt = colony.templateSettings?.lastSyncedAt

  const publish = async () => {
    // Loads the colonies again instead of using the rendered one, since title, description or code
    // may have changed elsewhere. No answer and a colony that is no longer in the list both end as
    // unanswered.
    const latest = (await coloniesApi.loadColonies())?.find(({ id }) => id === colony.id)
    if (!latest) return unanswered
    // The edits go over the latest fields, but the code comes from the latest record, so a link
    // already handed out keeps its code. Without a published one, ownCode is used.
    const fields = { ...over(templateOf(latest, t)), code: latest.templateSettings?.code || ownCode }
    const answer = await coloniesApi.syncColonyTemplate(colony.id, fields)
    // A refusal is passed on before the colony is updated, so lastSyncedAt does not claim a sync
    // that did not happen.
    if (isRefused(answer)) return answer
    // The time comes from this device's clock, as an ISO string in UTC. It is what the status line
    // shows after the next render.
    return onUpdateColony(colony.id, { templateSettings: { ...fields, lastSyncedAt: new Date().toISOString() } })
  }
  const sync = async () => {
    // ask receives what publish returns, including unanswered and refusals. In those cases the
    // draft is not settled and the typed texts stay.
    if (!(await syncing.ask(publish, t('Gagal menyinkronkan templat colony')))) return
    toast.success(t('Templat colony berhasil disinkronkan dengan konfigurasi terbaru! 🚀'))
    settle()
  }
  const remove = async () => {
    if (!(await deleting.ask(() => coloniesApi.deleteColonyTemplate(colony.id), t('Gagal menghapus templat colony')))) return
    // The first argument is the texts as they stand on the screen, the second the fields the
    // colony would have without a template. Given both, the draft can hold the texts as changes
    // against that emptier base.
    change(over(templateOf(colony, t)), templateOf({ ...colony, templateSettings: undefined }, t)) // a later sync publishes the same again
    toast.success(t('Tautan templat colony telah dihapus.'))
  }

  // The blueprint gets just the channels that are open to all under the colony's default
  // permissions, so private ones appear neither in its counts nor in its list.
  return (
    <div className="max-w-3xl space-y-5">
      <header>
        <h3 className="text-lg font-bold">{t('Templat & Blueprint Colony')}</h3>
        <p className="mt-1 text-sm text-pretty text-quiet">
          {t(
            'Templat colony memungkinkan siapapun membuat colony seperti ini, tanpa channel privatnya. Perubahan baru tidak akan mengubah tautan templat Anda sampai Anda melakukan sinkronisasi manual.',
          )}
        </p>
      </header>
      <section className="space-y-4 rounded-xl border border-line bg-card p-4">
        <TextField
          label={t('Judul Templat')}
          maxLength={100}
          placeholder={t('Contoh: Gaming Hub Starter Pack')}
          value={values.name}
          onChange={({ target }) => change({ name: target.value })}
        />
        <TextAreaField
          label={t('Deskripsi Templat')}
          rows={2}
          maxLength={2000}
          placeholder={t('Jelaskan tujuan dan fitur utama templat colony ini...')}
          value={values.description}
          onChange={({ target }) => change({ description: target.value })}
        />
        {colony.templateSettings && (
          <div>
            <p className={TYPOGRAPHY.LABEL_INPUT}>{t('Tautan Templat Publik')}</p>
            <div className="flex flex-wrap items-center gap-2 sm:flex-nowrap">
              <code className="min-w-0 flex-1 rounded-lg border border-border bg-field px-2.5 py-2 text-xs/4.5 break-all select-all">
                {link}
              </code>
              <CopyButton
                text={link}
                label={t('Salin Tautan')}
                copiedLabel={t('Tersalin!')}
                notice="Tautan templat colony berhasil disalin! 📋"
              />
            </div>
          </div>
        )}
        <p role="status" className="text-xs text-quiet">
          {lastSyncedAt
            ? `${t('Terakhir disinkronkan:')} ${showDate(lastSyncedAt, 'D MMMM YYYY, HH:mm', t)}`
            : t('Tautannya muncul setelah templat disinkronkan.')}
        </p>
        <div className="flex flex-wrap justify-between gap-2 border-t border-line pt-4 pointer-coarse:[&>button]:h-11">
          <Button
            type="button"
            variant="ghost"
            className="text-danger-text hover:bg-danger-tint"
            disabled={!colony.templateSettings}
            loading={deleting.isRunning}
            onClick={remove}
          >
            <Trash2 aria-hidden />
            {t(deleting.isRunning ? 'Menghapus...' : 'Hapus Templat')}
          </Button>
          <Button type="button" disabled={syncing.isRunning} aria-busy={syncing.isRunning} onClick={sync}>
            <RefreshCw aria-hidden className={mergeClassNames(syncing.isRunning && 'animate-spin')} />
            {t(syncing.isRunning ? 'Menyinkronkan...' : 'Sinkronkan Templat')}
          </Button>
        </div>
        <FormProblem text={syncing.problem || deleting.problem} />
      </section>
      <BlueprintChannels channels={channels.filter((channel) => isOpenToAll(channel, colony.defaultPermissions))} />
    </div>
  )
}
