/*
 * Draws the first step of creating a channel: its kind, category, name and privacy. It keeps no
 * state of its own. The values and their setters arrive in `NewChannelFields`, are spread on to
 * the smaller components, and each change goes back up through a setter before it shows here. The
 * submit event is passed to the caller untouched, and the caller decides whether it creates the
 * channel or leads to another step.
 */
import { Lock } from 'lucide-react'
import { type ChangeEvent, type FormEvent, useId } from 'react'
import { normalizeChannelName } from '@/core/normalizeChannelName'
import { Button } from '@/ui/Button'
import { channelIcons } from '@/ui/channelIcons'
import { DialogBody, DialogDescription, DialogFooter, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { FormProblem } from '@/ui/FormProblem'
import { FormSelect } from '@/ui/FormSelect'
import { Radio } from '@/ui/Radio'
import { Switch } from '@/ui/Switch'
import { TextField } from '@/ui/TextField'
import { TYPOGRAPHY } from '@/ui/tokens'
import { channelKindChoices } from './channelKindChoices'
import type { NewChannelFields } from './NewChannelFields'
import { useTranslation } from './texts'

/**
 * `onSubmit` has to call `event.preventDefault()` somewhere along its way, since nothing here does
 * and the browser would otherwise load the page anew.
 */
type ChannelFormProps = NewChannelFields & { onClose(): void; onSubmit(event: FormEvent<HTMLFormElement>): void }

/**
 * The submit button stays disabled while the name is empty or only spaces. For a stage it reads
 * "Next", because `CreateChannelModal` then shows the moderators before anything is sent. The
 * category option with the value '' stands for no category.
 */
export function ChannelForm({ onClose, onSubmit, ...fields }: ChannelFormProps) {
  const { activeColony, newChannelCategory, newChannelType: kind, newChannelName } = fields
  const { t } = useTranslation()
  // `||` also passes over an empty colony name. In the category 'CHANNELS' a colony called "Klub"
  // gives "Klub", no colony gives "Channels"; another category gives "Direct Messages".
  const place = newChannelCategory === 'CHANNELS' ? activeColony?.name || 'Channels' : 'Direct Messages'
  return (
    <form onSubmit={onSubmit}>
      <DialogHeader>
        <DialogTitle>{t('Create Channel')}</DialogTitle>
        <DialogDescription className="truncate">
          {t('in')} {place}
        </DialogDescription>
      </DialogHeader>
      <DialogBody className="mt-4 space-y-4 pb-1">
        <KindCards {...fields} />
        <FormSelect
          label={<span className={TYPOGRAPHY.LABEL_INPUT}>{t('Kategori')}</span>}
          placeholder={t('Tanpa Kategori')}
          options={[{ value: '', label: t('Tanpa Kategori') }, ...fields.categories.map(({ id, name }) => ({ value: id, label: name }))]}
          value={fields.targetCategoryId}
          onValueChange={fields.setTargetCategoryId}
        />
        <NameField {...fields} />
        <PrivateSwitch {...fields} />
      </DialogBody>
      <FormProblem text={fields.newChannelError} />
      <DialogFooter>
        <Button type="button" variant="secondary" onClick={onClose}>
          {t('Cancel')}
        </Button>
        <Button type="submit" disabled={!newChannelName.trim()} loading={fields.isCreatingChannel}>
          {t(kind === 'stage' ? 'Next' : 'Create Channel')}
        </Button>
      </DialogFooter>
    </form>
  )
}

/**
 * Each card is a label around its radio, so a press anywhere on it chooses the kind. The shared
 * `name` makes the radios one group for the arrow keys.
 */
function KindCards({ newChannelType, setNewChannelType }: NewChannelFields) {
  const { t } = useTranslation()
  return (
    <fieldset className="min-w-0 space-y-1">
      <legend className={`${TYPOGRAPHY.LABEL_INPUT} mb-1`}>{t('Tipe channel')}</legend>
      {channelKindChoices.map(({ kind, title, description }) => {
        const Icon = channelIcons[kind]
        return (
          <label
            key={kind}
            className="flex min-h-12 cursor-pointer items-center gap-3 rounded-lg px-3 py-1.5 outline-focus -outline-offset-2 hover:bg-hover has-checked:bg-accent has-checked:text-accent-foreground has-focus-visible:outline-2"
          >
            <Icon aria-hidden className="size-5 shrink-0 text-quiet" strokeWidth={1.75} />
            <span className="min-w-0 flex-1">
              <span className="block text-sm font-medium">{t(title)}</span>
              <span className="block truncate text-xs text-quiet">{t(description)}</span>
            </span>
            <Radio
              name="channel-kind"
              checked={kind === newChannelType}
              onChange={() => setNewChannelType(kind)}
              className="outline-none"
            />
          </label>
        )
      })}
    </fieldset>
  )
}

function NameField({ newChannelType: kind, newChannelName, setNewChannelName }: NewChannelFields) {
  const { t } = useTranslation()
  // Brings the typed text into the form allowed for this kind, and corrects the input itself only
  // if that changed something.
  const take = (input: HTMLInputElement) => {
    const name = normalizeChannelName(input.value, kind)
    if (name !== input.value) {
      // The caret belongs after the same text as before, so the part in front of it is normalized
      // alone and measured. If "rapat- " becomes "rapat-", the caret moves from 7 to 6. Without a
      // `selectionStart` the whole value is measured.
      const caret = normalizeChannelName(input.value.slice(0, input.selectionStart ?? undefined), kind).length
      input.value = name // here, or the caret would jump to the end
      input.setSelectionRange(caret, caret)
    }
    setNewChannelName(name)
  }
  // While an input method is still composing, the raw text is kept: rewriting the input then would
  // disturb the composition. `onCompositionEnd` normalizes the result through `take`.
  const change = ({ target, nativeEvent }: ChangeEvent<HTMLInputElement>) => {
    if (nativeEvent instanceof InputEvent && nativeEvent.isComposing) setNewChannelName(target.value)
    else take(target)
  }
  return (
    <TextField
      label={t('Nama channel')}
      labelClassName={TYPOGRAPHY.LABEL_INPUT}
      icon={channelIcons[kind]}
      required
      value={newChannelName}
      placeholder={t(kind === 'stage' ? 'new-stage' : 'new-channel')}
      autoComplete="off"
      maxLength={100}
      onChange={change}
      onCompositionEnd={(event) => take(event.currentTarget)}
    />
  )
}

/**
 * The label is tied to the switch by `id`, so its text toggles it too. The `aria-label` keeps the
 * switch's name short, without the explanation below it.
 */
function PrivateSwitch({ newChannelIsPrivate, setNewChannelIsPrivate }: NewChannelFields) {
  const { t } = useTranslation()
  const id = useId()
  return (
    <label htmlFor={id} className="flex cursor-pointer items-start gap-3">
      <Lock aria-hidden className="mt-0.5 size-4 shrink-0 text-quiet" strokeWidth={1.75} />
      <span className="min-w-0 flex-1">
        <span className="block text-sm font-medium">{t('Private Channel')}</span>
        <span className="block text-xs/4.5 text-quiet">
          {t('Only the owner, admins, and selected members and roles can view this channel.')}
        </span>
      </span>
      <Switch id={id} aria-label={t('Private Channel')} checked={newChannelIsPrivate} onCheckedChange={setNewChannelIsPrivate} />
    </label>
  )
}
