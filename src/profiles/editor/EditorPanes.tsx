/*
 * Lays out the open profile editor: the form, the live card and the widgets, with the controls to
 * switch, save and close. The form and the card write into the same `fields` from
 * `useProfileEditor`, so a change in one shows in the other before anything is saved. The save
 * button stores those fields, while avatar, banner and widgets take their own path and skip it.
 * Which pane is open and the account being linked belong to the caller and come back as partial
 * updates. Until the fields have loaded, a skeleton or a failure message stands in place of the
 * panes.
 */
import { CloudOff, X } from 'lucide-react'
import { gamesAppsApi } from '@/core/services/gamesAppsApi'
import { useOwnList } from '@/core/services/useOwnList'
import { useLoad } from '@/core/useLoad'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { EmptyState } from '@/ui/page/EmptyState'
import { Segments } from '@/ui/Segments'
import { Skeleton } from '@/ui/Skeleton'
import { SavedNote } from '@/ui/settings-shell/SavedNote'
import { ProfileCardPreview } from '../card/ProfileCardPreview'
import { ConnectAccountForm, type ConnectForm } from '../connections/ConnectAccountForm'
import { memberSince } from '../memberSince'
import { ownHandle } from '../ownHandle'
import { ownName } from '../ownName'
import type { EditorView } from './EditorView'
import { EditPane } from './EditPane'
import { useTranslation } from './texts'
import { useProfileEditor } from './useProfileEditor'
import { WidgetsPane } from './WidgetsPane'

type EditorPanesProps = {
  view: EditorView
  /**
   * Gets only the key that changed, so the caller has to merge it: picking a pane must not reset
   * the widget tab, nor the other way round.
   */
  onView(part: Partial<EditorView>): void
  connecting: ConnectForm
  /**
   * Also partial. Opening the form from the widgets sends `isOpen` and, only if one was named, a
   * `platformId`; without one the platform chosen earlier stays, as does the typed account name.
   */
  onConnecting(part: Partial<ConnectForm>): void
  /**
   * A request to leave rather than the closing itself: the dialog may first ask about unsaved
   * changes.
   */
  onClose(): void
}

/** Lives as long as the editor is open. */
export function EditorPanes({ view, onView, connecting, onConnecting, onClose }: EditorPanesProps) {
  const { t } = useTranslation()
  const { currentUser: user, colonies, updateUser } = useWhereabouts()
  const editor = useProfileEditor()
  const connections = useOwnList('connections')
  // Asks once under a fixed key and drops the answer. The list that the widgets pane shows is the
  // one from `useOwnList`.
  useLoad('opened', async () => void (await gamesAppsApi.getUserConnections()))
  const { fields } = editor
  // Has to stay below the hooks above, because React needs them to run in the same order at every
  // render, with or without a user.
  if (!user) return null

  const name = ownName(user)
  // `imageUrl` wins over `avatar`. That is why a new face is written to both: with `avatar` alone,
  // an older `imageUrl` would go on showing. An empty url becomes null, since `??` would let an
  // empty string through.
  const avatar = user.imageUrl ?? user.avatar
  const { pane, tab } = view
  // Built once and placed in two footers, of which the window width shows one: under the form from
  // 80rem, at the bottom of the editor below that. It is disabled until the fields are there, as
  // `save` would return without doing anything.
  const saveButton = (
    <Button type="button" loading={editor.isSaving} disabled={!fields} onClick={editor.save} className="w-full pointer-coarse:h-11">
      {editor.isSaving ? t('Menyimpan...') : t('Simpan Perubahan')}
    </Button>
  )
  // Goes beside the save button in both footers. The note disappears with the next edit, because
  // `isSaved` holds only while the fields equal what is stored.
  const outcome = (
    <>
      <FormProblem isPlain text={editor.problem} />
      {editor.isSaved && <SavedNote>{t('Profil berhasil diperbarui dan disimpan! 🎉')}</SavedNote>}
    </>
  )

  // Below 48rem `pane` picks the single section in view. From 48rem to 80rem the card is always
  // visible, with the widgets beside it for 'widgets' and the form for both other values; the
  // `order` classes keep the card on the right. From 80rem all three stand in source order: form,
  // card, widgets. Sections are hidden by class and not unmounted, so what they hold survives a
  // switch. A change to one section's breakpoints has to be matched in the others and in the
  // footers.
  return (
    <>
      <header className="shrink-0 space-y-3 px-4 pt-3 pb-3 min-[48rem]:hidden">
        <div className="flex items-center justify-between">
          <h2 className="text-base font-bold">{t('Ubah Profil')}</h2>
          <IconButton icon={X} label={t('Tutup')} onClick={onClose} />
        </div>
        <Segments
          label={t('Bagian editor')}
          options={[
            { value: 'edit', title: t('Edit') },
            { value: 'preview', title: t('Pratinjau') },
            { value: 'widgets', title: t('Widget') },
          ]}
          value={pane}
          onChange={(next) => onView({ pane: next })}
        />
      </header>
      <IconButton icon={X} label={t('Tutup')} onClick={onClose} className="absolute top-3 right-4 z-10 max-[48rem]:hidden" />

      {!fields && (editor.hasFailed ? <Failure onRetry={editor.retry} /> : <EditorBones />)}
      {fields && (
        <div className="flex min-h-0 flex-1">
          <section
            className={mergeClassNames(
              'min-w-0 flex-1 flex-col border-line min-[48rem]:border-r min-[80rem]:flex min-[80rem]:w-80 min-[80rem]:flex-none min-[96rem]:w-90',
              pane === 'edit' ? 'flex' : pane === 'preview' ? 'hidden min-[48rem]:flex' : 'hidden',
            )}
          >
            <PaneSwitch pane={pane} onView={onView} />
            <div className="min-h-0 flex-1 overflow-y-auto p-4 pt-1 min-[48rem]:pt-4">
              <EditPane
                fields={fields}
                onChange={editor.change}
                currentUserName={name}
                username={ownHandle(user)}
                avatar={avatar}
                onAvatar={(url) => updateUser({ avatar: url || null, imageUrl: url || null })}
                onBanner={(bannerUrl) => editor.takeStored({ bannerUrl })}
              />
            </div>
            <footer className="space-y-2 border-t border-line p-4 py-3 max-[80rem]:hidden">
              {outcome}
              {saveButton}
            </footer>
          </section>

          <section
            className={mergeClassNames(
              'order-2 min-w-0 flex-1 items-center-safe overflow-y-auto bg-muted/50 p-2.5 py-5 min-[48rem]:flex min-[48rem]:max-[80rem]:pt-13 min-[80rem]:order-none min-[80rem]:w-95 min-[80rem]:flex-none min-[80rem]:border-r min-[80rem]:border-line min-[96rem]:w-105',
              pane === 'preview' ? 'flex' : 'hidden',
            )}
          >
            <ProfileCardPreview
              userId={user.id}
              currentUserName={name}
              username={ownHandle(user)}
              avatar={avatar}
              fields={fields}
              onChange={editor.change}
              role={user.platformRole}
              memberSince={memberSince([user.created, user.createdAt], 'D MMM YYYY', t)}
            />
          </section>

          <section
            className={mergeClassNames(
              'order-1 min-w-0 flex-1 flex-col border-line min-[48rem]:border-r min-[80rem]:order-none min-[80rem]:flex min-[80rem]:border-r-0',
              pane === 'widgets' ? 'flex' : 'hidden',
            )}
          >
            <PaneSwitch pane={pane} onView={onView} />
            <WidgetsPane
              tab={tab}
              onTab={(next) => onView({ tab: next })}
              widgets={fields.widgets}
              problem={editor.widgetsProblem}
              persistWidgets={editor.persistWidgets}
              colonies={colonies}
              connections={connections}
              onConnect={(platformId) => onConnecting({ isOpen: true, ...(platformId && { platformId }) })}
            />
          </section>
        </div>
      )}

      <footer className="shrink-0 space-y-2 border-t border-line px-4 py-3 min-[80rem]:hidden">
        {outcome}
        <div className="flex items-center gap-2">
          <p className="flex-1 text-xs text-quiet max-[40rem]:hidden">{t('Foto dan widget langsung tersimpan.')}</p>
          <Button type="button" variant="secondary" onClick={onClose} className="pointer-coarse:h-11">
            {t('Batal')}
          </Button>
          <div className="max-[40rem]:flex-1">{saveButton}</div>
        </div>
      </footer>
      <ConnectAccountForm form={connecting} onChange={onConnecting} />
    </>
  )
}

/** Between a phone and a wide window two panes have room: the card, and one of the others. */
function PaneSwitch({ pane, onView }: { pane: EditorView['pane']; onView(part: Partial<EditorView>): void }) {
  const { t } = useTranslation()
  // Visible from 48rem up to 80rem, and placed in both sections that it switches between, as only
  // one of them is in view there. 'preview' counts as 'edit' here: someone who had the card open
  // on a narrow window and widens it sees the form beside the card, so that segment has to be the
  // pressed one.
  return (
    <div className="border-b border-line p-3 max-[48rem]:hidden min-[80rem]:hidden">
      <Segments
        label={t('Bagian editor')}
        options={[
          { value: 'edit', title: t('Ubah Profil') },
          { value: 'widgets', title: t('Widget & Tab') },
        ]}
        value={pane === 'widgets' ? 'widgets' : 'edit'}
        onChange={(next) => onView({ pane: next })}
      />
    </div>
  )
}

/**
 * Shown only while there are no fields at all. Retrying raises the attempt number, which brings
 * the skeleton back: if attempt 1 failed, attempt 2 no longer equals the failed one, until it
 * fails too.
 */
function Failure({ onRetry }: { onRetry(): void }) {
  const { t } = useTranslation()
  return (
    <EmptyState
      role="alert"
      className="flex-1"
      icon={<CloudOff aria-hidden strokeWidth={1.75} />}
      title={t('Profil tidak dapat dimuat')}
      description={t('Layanan tidak menjawab. Periksa koneksi Anda, lalu coba lagi.')}
      action={
        <Button type="button" variant="secondary" size="sm" onClick={onRetry}>
          {t('Coba lagi')}
        </Button>
      }
    />
  )
}

/**
 * Repeats the column widths and breakpoints of the real panes, so that little moves when the
 * fields arrive: one column below 48rem, two up to 80rem, then three. The heights double as React
 * keys and so must stay distinct.
 */
const EditorBones = () => (
  <div className="flex min-h-0 flex-1">
    <div className="flex-1 space-y-6 p-4 min-[80rem]:w-80 min-[80rem]:flex-none">
      {['h-13', 'h-22', 'h-9', 'h-15', 'h-11', 'h-16'].map((height) => (
        <Skeleton key={height} className={mergeClassNames('rounded-lg', height)} />
      ))}
    </div>
    <div className="flex-1 bg-muted/50 p-5 max-[48rem]:hidden min-[80rem]:w-95 min-[80rem]:flex-none">
      <Skeleton className="mx-auto mt-16 h-110 max-w-90 rounded-2xl" />
    </div>
    <div className="flex-1 space-y-4 p-5 max-[80rem]:hidden">
      <Skeleton className="h-9 w-40 rounded-lg" />
      <Skeleton className="h-20 rounded-xl" />
      <Skeleton className="h-20 rounded-xl" />
    </div>
  </div>
)
