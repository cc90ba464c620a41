/*
 * Lets somebody pick a colony and then one of its channels. It holds no choice of its own: the
 * dialog passes in the lists and the current selection, and a click only reports the record that
 * was clicked. The caller also settles which channels are offered and in what order, and picking
 * another colony is expected to bring a new channel list through the props.
 */
import { Check, Hash, Volume2 } from 'lucide-react'
import type { Channel, Colony } from '@/core/records'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { HubIcon } from '@/ui/people/HubIcon'
import { Tag } from '@/ui/Tag'
import { useTranslation } from '../texts'
import { TargetRow } from './TargetRow'

type ColonyTargetsProps = {
  colonies: Colony[]
  /**
   * The selected one, which has to be among the colonies for a tile to be marked.
   */
  colony: Colony | undefined
  channels: Channel[]
  /**
   * Undefined when there is nothing to select; no row is marked then.
   */
  channel: Channel | undefined
  onChooseColony(colony: Colony): void
  onChooseChannel(channel: Channel): void
}

const heading = 'flex items-baseline justify-between gap-2 text-xs font-semibold'
const hint = 'shrink-0 font-normal text-quiet'

export function ColonyTargets({ colonies, colony, channels, channel, onChooseColony, onChooseChannel }: ColonyTargetsProps) {
  const { t } = useTranslation()
  // Without a selected colony neither step can be drawn, so a hint takes the place of both.
  // Everything below may rely on a colony being there.
  if (!colony)
    return (
      <p className="py-6 text-center text-sm text-quiet">
        {t('Belum ada colony yang Anda ikuti. Buat atau gabung ke colony terlebih dahulu.')}
      </p>
    )
  return (
    <>
      <h3 className={heading}>
        {t('1. Pilih Colony')}
        <span className={hint}>{t('{{count}} Colony', { count: colonies.length })}</span>
      </h3>
      <div className="mt-2 grid max-h-44 shrink-0 grid-cols-4 gap-1.5 overflow-y-auto">
        {colonies.map((one) => {
          // Compared by id, so the mark survives when the lists are loaded again and hold new
          // objects for the same colonies.
          const isChosen = one.id === colony.id
          return (
            <button
              key={one.id}
              type="button"
              aria-pressed={isChosen}
              onClick={() => onChooseColony(one)}
              className={mergeClassNames(
                'relative flex min-w-0 flex-col items-center gap-1.5 rounded-lg p-2 transition-colors duration-120 outline-offset-[-2px] hover:bg-hover',
                isChosen && 'bg-tint hover:bg-tint',
              )}
            >
              <span aria-hidden className="grid size-10 place-items-center overflow-hidden rounded-tile bg-sidebar-accent">
                <HubIcon hub={one} />
              </span>
              <span className="w-full truncate text-center text-xs">{one.name}</span>
              {isChosen && <Check aria-hidden className="absolute top-1.5 right-1.5 size-3.5 text-link" strokeWidth={2.5} />}
            </button>
          )
        })}
      </div>
      <h3 className={mergeClassNames(heading, 'mt-4')}>
        <span className="truncate">{t('2. Pilih Saluran di {{name}}', { name: colony.name })}</span>
        <span className={hint}>{t('Disarankan: Saluran Suara')}</span>
      </h3>
      <ul className="mt-2 min-h-24 flex-1 space-y-px overflow-y-auto">
        {channels.map((one) => {
          // Voice channels get a speaker and a tag. Whatever else is passed in, including a
          // channel without a type, gets the hash sign.
          const isVoice = one.type === 'voice'
          // Capitalised because JSX takes a lower-case name for an HTML element.
          const Icon = isVoice ? Volume2 : Hash
          return (
            <TargetRow
              key={one.id}
              icon={<Icon aria-hidden className="size-4 shrink-0 text-quiet" strokeWidth={1.75} />}
              name={one.name}
              details={isVoice && <Tag className="bg-ok-tint text-ok-text">{t('Voice')}</Tag>}
              isChosen={one.id === channel?.id}
              onChoose={() => onChooseChannel(one)}
            />
          )
        })}
        {channels.length === 0 && <li className="px-2 py-3 text-sm text-quiet">{t('Tidak ada channel ditemukan di colony ini.')}</li>}
      </ul>
    </>
  )
}
