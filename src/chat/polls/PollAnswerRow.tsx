/*
 * Draws one editable answer of a poll being written: an emoji, a text and, where the answer can be
 * spared, a button to remove it. The row's values stay with the parent: they come in as `row`, and
 * each edit goes back through `onChange` as just the field that changed. The one thing kept here
 * is whether the emoji choice is open.
 */
import { Smile, X } from 'lucide-react'
import { useState } from 'react'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { Input } from '@/ui/Input'
import { Popover, PopoverContent, PopoverTrigger } from '@/ui/Popover'
import { type PollRow, pollAnswerEmojis } from './pollForm'
import { useTranslation } from './texts'

type PollAnswerRowProps = {
  row: PollRow
  /**
   * Gets just the edited field, so the parent has to merge it into the row it holds; putting it in
   * place of the row would lose the id and the other field.
   */
  onChange(changes: Partial<PollRow>): void
  /** Missing while no answer can be spared. */
  onRemove?(): void
}

export function PollAnswerRow({ row: { text, emoji }, onChange, onRemove }: PollAnswerRowProps) {
  const { t } = useTranslation()
  return (
    <li className="flex items-center gap-1.5">
      <EmojiChoice emoji={emoji} onChange={(chosen) => onChange({ emoji: chosen })} />
      <Input
        value={text}
        maxLength={55}
        placeholder={t('Type your answer')}
        aria-label={t('Type your answer')}
        onChange={(event) => onChange({ text: event.target.value })}
      />
      {onRemove && <IconButton icon={X} label={t('Hapus opsi')} onClick={onRemove} />}
    </li>
  )
}

function EmojiChoice({ emoji, onChange }: { emoji: string; onChange(emoji: string): void }) {
  const { t } = useTranslation()
  const [isOpen, setOpen] = useState(false)
  // Picking an emoji closes the popover. The button that removes the emoji calls `onChange('')`
  // directly and so leaves it open for another pick.
  const choose = (chosen: string) => {
    onChange(chosen)
    setOpen(false)
  }
  return (
    <Popover open={isOpen} onOpenChange={setOpen}>
      <PopoverTrigger asChild>
        <Button type="button" variant="secondary" size="icon" title={t('Pilih emoji')} aria-label={t('Pilih emoji')} className="text-base">
          {emoji || <Smile aria-hidden className="size-4.5 text-quiet" strokeWidth={1.75} />}
        </Button>
      </PopoverTrigger>
      <PopoverContent aria-label={t('Pilih Emoji')} align="start" className="w-auto p-2">
        <p className="px-1 pb-1.5 text-xs font-semibold text-quiet">{t('Pilih Emoji')}</p>
        <div className="grid grid-cols-6 gap-0.5">
          {pollAnswerEmojis.map((one) => (
            <button
              key={one}
              type="button"
              aria-label={one}
              onClick={() => choose(one)}
              className="grid size-9 place-items-center rounded-md text-lg transition-colors hover:bg-press pointer-coarse:size-11"
            >
              {one}
            </button>
          ))}
        </div>
        {emoji && (
          <Button type="button" variant="ghost" size="sm" className="mt-1 w-full text-quiet" onClick={() => onChange('')}>
            {t('Hapus Emoji')}
          </Button>
        )}
      </PopoverContent>
    </Popover>
  )
}
