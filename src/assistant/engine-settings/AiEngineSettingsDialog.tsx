/*
 * Lets the person enter a key, pick a model, try the key and save both. Edits are held in
 * component state above the stored values, so the field shows the typed key if there is one and
 * the stored key otherwise. Testing sends the key as it stands in the field, saved or not, and
 * leaves storage alone. Saving writes just what was edited, drops the edits so that stored values
 * show through again, then reports and closes.
 */
import { CircleAlert, CircleCheck, Cpu, ExternalLink, KeyRound, Zap } from 'lucide-react'
import { useId, useState } from 'react'
import { toast } from '@/core/toast'
import { useStored } from '@/core/useStored'
import { Badge } from '@/ui/Badge'
import { Button } from '@/ui/Button'
import { Dialog, DialogBody, DialogContent, DialogDescription, DialogFooter, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { Input } from '@/ui/Input'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { translateIfKnown } from '@/ui/translation/translate'
import { aiKeyPrefix, aiKeysPage, aiModelOptions, servedModel } from '../agent/aiEngineConfig'
import { useTranslation } from '../texts'
import { type KeyTestResult, testAiKey } from './testAiKey'

/**
 * Serves both as the toast and as the message in the dialog, so it is kept untranslated and each
 * place translates it when shown.
 */
const noKey = 'Masukkan Groq API Key terlebih dahulu'

/**
 * The message may be the service's own wording and not one of the known texts, which is why it
 * goes through translateIfKnown and not straight through t. The status role lets screen readers
 * announce the result when it appears.
 */
function TestResult({ ok, message }: Pick<KeyTestResult, 'ok' | 'message'>) {
  const { t } = useTranslation()
  const Icon = ok ? CircleCheck : CircleAlert
  return (
    <p
      role="status"
      className={mergeClassNames(
        'mt-4 flex items-start gap-2 rounded-lg px-3 py-2.5 text-[0.8125rem]/4.5',
        ok ? 'bg-ok-tint text-ok-text' : 'bg-danger-tint text-danger-text',
      )}
    >
      <Icon aria-hidden className="mt-px size-4 shrink-0" />
      <span className="min-w-0 break-words">{translateIfKnown(message, t)}</span>
    </p>
  )
}

/**
 * Holds no choice of its own: the card whose id equals model is marked, and a click reports the id
 * upwards. If model equals none of the offered ids, no card is marked. The choice shows in
 * aria-pressed as well as in colour and badge, so it does not depend on sight.
 */
function ModelCards({ model, onSelect }: { model: string; onSelect(model: string): void }) {
  const { t } = useTranslation()
  return (
    <fieldset className="mt-4">
      <legend className="mb-1.5 flex items-center gap-1.5 text-xs font-semibold">
        <Cpu aria-hidden className="size-3.5 text-quiet" />
        {t('Model AI')}
      </legend>
      <div className="space-y-1.5">
        {aiModelOptions.map(({ id, name, desc }) => (
          <button
            key={id}
            type="button"
            aria-pressed={id === model}
            className={mergeClassNames(
              'flex w-full items-center gap-2 rounded-lg border px-3 py-2 text-left transition-colors',
              id === model ? 'border-primary/60 bg-tint' : 'border-line hover:border-primary/60',
            )}
            onClick={() => onSelect(id)}
          >
            <span className="min-w-0 flex-1">
              <span className="block text-sm font-semibold">{name}</span>
              <span className={mergeClassNames('block text-xs', id === model ? 'text-soft' : 'text-quiet')}>{t(desc)}</span>
            </span>
            {id === model && <Badge variant="info">{t('Dipilih')}</Badge>}
          </button>
        ))}
      </div>
    </fieldset>
  )
}

type AiEngineSettingsDialogProps = { isOpen: boolean; onClose(): void; onConfigSaved?(): void }

/** The person's own key for the assistant's service, and the model. What is typed stays until the view goes. */
export function AiEngineSettingsDialog({ isOpen, onClose, onConfigSaved }: AiEngineSettingsDialogProps) {
  const { t } = useTranslation()
  // Generated ids tie the label and the hint to the field without clashing with another dialog on
  // the page.
  const keyField = useId()
  const hint = useId()
  const [storedKey, keepKey] = useStored('quorvane_groq_api_key')
  const [storedModel, keepModel] = useStored('quorvane_groq_model')
  // Undefined means untouched, while an empty string means the person cleared the field. With ||
  // in place of ?? below, a cleared field would fill up with the stored key again.
  const [typedKey, setApiKey] = useState<string>()
  const [chosenModel, setModel] = useState<string>()
  const apiKey = typedKey ?? storedKey
  // The stored model passes through servedModel for display, but the outcome is not written back
  // unless the person picks a card.
  const model = chosenModel ?? servedModel(storedModel)
  const [isTesting, setIsTesting] = useState(false)
  const [result, setResult] = useState<Pick<KeyTestResult, 'ok' | 'message'> | null>(null)

  const test = async () => {
    // A key of nothing but spaces counts as missing, and no request is sent for it.
    if (!apiKey.trim()) {
      toast.error(t(noKey))
      setResult({ ok: false, message: noKey })
      return
    }
    setIsTesting(true)
    // The earlier result is taken away first, so it cannot be read as the answer to the running
    // test.
    setResult(null)
    // testAiKey turns network failures and refusals into a result and does not reject, so the
    // lines after it run and the button stops loading without a try block here.
    const outcome = await testAiKey(apiKey)
    setResult(outcome)
    setIsTesting(false)
    const tell = outcome.ok ? toast.success : toast.error
    tell(t(outcome.notice))
  }

  const save = () => {
    // An untouched key is not written, so saving a new model cannot overwrite a key that another
    // tab stored meanwhile. A cleared field does count as an edit and passes an empty string on.
    if (typedKey !== undefined) keepKey(typedKey.trim())
    // No card can unset the model, so a plain test for truth is enough here, unlike for the key.
    if (chosenModel) keepModel(chosenModel)
    setApiKey(undefined) // from now on what another tab stores counts
    setModel(undefined)
    toast.success(t('Konfigurasi Groq AI berhasil disimpan!'))
    onConfigSaved?.()
    onClose()
  }

  return (
    <Dialog open={isOpen} onOpenChange={(isStillOpen) => !isStillOpen && onClose()}>
      <DialogContent size="md">
        <DialogHeader>
          <DialogTitle className="flex items-center gap-2">
            <Zap aria-hidden className="size-4.5 text-link" />
            {t('Pengaturan Mesin AI (Groq LPU)')}
          </DialogTitle>
          <DialogDescription>
            {t('Konfigurasikan API Key Groq untuk mengaktifkan penalaran super cepat dengan Function Calling.')}
          </DialogDescription>
        </DialogHeader>
        <DialogBody className="py-4">
          <div className="mb-1.5 flex items-center justify-between gap-2 text-xs">
            <label htmlFor={keyField} className="flex items-center gap-1.5 font-semibold">
              <KeyRound aria-hidden className="size-3.5 text-quiet" />
              Groq API Key
            </label>
            <a
              href={aiKeysPage}
              target="_blank"
              rel="noopener noreferrer"
              className="flex items-center gap-1 font-medium text-link underline-offset-3 hover:underline"
            >
              {t('Dapatkan Kunci Gratis')}
              <ExternalLink aria-hidden className="size-3" />
            </a>
          </div>
          <Input
            id={keyField}
            type="password"
            autoComplete="off"
            spellCheck={false}
            placeholder={`${aiKeyPrefix}...`}
            className="font-mono"
            aria-describedby={hint}
            value={apiKey}
            onChange={(event) => setApiKey(event.target.value)}
          />
          <p id={hint} className="mt-1.5 text-xs text-quiet">
            {t('Dengan kunci ini, setiap pertanyaan dikirim ke penyedianya, bersama nama teman, colony, channel, dan lawan bicara Anda.')}
          </p>
          <ModelCards model={model} onSelect={setModel} />
          {result && <TestResult ok={result.ok} message={result.message} />}
        </DialogBody>
        <DialogFooter className="sm:justify-start">
          <Button variant="outline" loading={isTesting} className="sm:mr-auto" onClick={() => void test()}>
            {isTesting ? t('Menguji...') : t('Uji Koneksi')}
          </Button>
          <Button variant="ghost" onClick={onClose}>
            {t('Tutup')}
          </Button>
          <Button onClick={save}>{t('Simpan Konfigurasi')}</Button>
        </DialogFooter>
      </DialogContent>
    </Dialog>
  )
}
