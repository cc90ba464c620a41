/*
 * Collects a name, a code and an image address or character for a new emoji, and sends them to the
 * colony. The three fields live in one state object: typing a name rewrites the code with it, and
 * picking a symbol fills the address and, if needed, the name. After success the parent gets the
 * new emoji and the form is emptied.
 */
import { useState } from 'react'
import type { Colony } from '@/core/records'
import { isRefused, refused } from '@/core/services/answers'
import { type ColonyEmoji, colonyExtrasApi } from '@/core/services/colonyExtrasApi'
import { SaveDialog, TitleField } from '@/ui/forms/SaveDialog'
import { TextField } from '@/ui/TextField'
import { TYPOGRAPHY } from '@/ui/tokens'
import { useTranslation } from '../texts'

type QuickAddEmojiDialogProps = { open: boolean; onClose(): void; activeColony: Colony | undefined; onAdded(emoji: ColonyEmoji): void }

/**
 * A picked symbol goes into the url field, which therefore holds either an address or a character.
 */
const symbols = ['🚀', '⚡', '🤖', '🔥', '🎉', '💡', '🏆', '💎']
const blank = { name: '', code: '', url: '' }

/**
 * Keeps only a-z, 0-9 and the underscore, so "Party Cat!" becomes partycat with the code
 * :partycat:. The two colons are why the code field allows 34 characters where the name field
 * allows 32. Typing in the name field replaces the code as well, even one entered by hand.
 */
const named = (typed: string) => {
  const name = typed.toLowerCase().replace(/[^a-z0-9_]/g, '')
  return { name, code: `:${name}:` }
}

/** Adds an emoji from where people write. What was filled in stays until it is saved. */
export default function QuickAddEmojiDialog({ open, onClose, activeColony: colony, onAdded }: QuickAddEmojiDialogProps) {
  const { t } = useTranslation()
  const [fields, setFields] = useState(blank)
  const change = (changes: Partial<typeof blank>) => setFields((latest) => ({ ...latest, ...changes }))

  const save = async () => {
    const [name, code, url] = [fields.name.trim(), fields.code.trim(), fields.url.trim()]
    // A code left empty is derived from the name.
    const record = { name, code: code || named(name).code, url }
    // Without a colony nothing is sent, and answer stays undefined.
    const answer = colony && (await colonyExtrasApi.addServerEmoji(colony.id, record))
    if (answer && !isRefused(answer)) {
      onAdded(answer)
      // Compares by identity: every change makes a new object, so latest is still fields only if
      // nothing was changed while the request ran.
      setFields((latest) => (latest === fields ? blank : latest)) // else the next one is being written
    }
    // A missing colony and a null answer both end up as a refusal, so the dialog doesn't take them
    // for a success.
    return answer ?? refused()
  }
  // A name already there is kept with its code. Otherwise the last four digits of the clock make
  // one: a reading ending in 2345 gives custom_2345 and :custom_2345:.
  const choose = (url: string) => change({ url, ...(fields.name ? {} : named(`custom_${String(Date.now()).slice(-4)}`)) })

  return (
    <SaveDialog
      open={open}
      onClose={onClose}
      onSave={save}
      failure={t('Gagal menambahkan emoji colony')}
      title={`✨ ${t('Tambah Emoji Kustom ke Colony')}`}
      description={t('Semua anggota {{name}} dapat memakainya.', {
        name: colony?.name ?? '',
      })}
      confirmLabel={t('Simpan Emoji')}
    >
      <div className="grid gap-4 sm:grid-cols-2">
        <TitleField
          label={t('Nama Emoji')}
          className="font-mono"
          maxLength={32}
          placeholder={t('contoh: api_quorvane')}
          value={fields.name}
          onChange={({ target }) => change(named(target.value))}
        />
        <TextField
          label={t('Kode Emoji')}
          className="font-mono"
          maxLength={34}
          placeholder=":api_quorvane:"
          value={fields.code}
          onChange={({ target }) => change({ code: target.value })}
        />
      </div>
      <TitleField
        label={t('URL Gambar Emoji (atau Karakter Unicode)')}
        maxLength={2000}
        placeholder={t('https://... atau karakter 🚀')}
        value={fields.url}
        onChange={({ target }) => change({ url: target.value })}
      />
      <fieldset>
        <legend className={TYPOGRAPHY.LABEL_INPUT}>{t('Pilih Cepat Simbol:')}</legend>
        <div className="flex flex-wrap gap-1">
          {symbols.map((symbol) => (
            <button
              key={symbol}
              type="button"
              aria-pressed={fields.url === symbol}
              className="grid size-9 place-items-center rounded-lg text-xl transition-colors hover:bg-hover aria-pressed:bg-tint pointer-coarse:size-11"
              onClick={() => choose(symbol)}
            >
              {symbol}
            </button>
          ))}
        </div>
      </fieldset>
    </SaveDialog>
  )
}
