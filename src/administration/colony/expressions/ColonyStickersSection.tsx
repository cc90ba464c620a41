/*
 * Shows a colony's stickers in a fixed number of places, the free ones as buttons that open the
 * file chooser. A chosen file is checked for size, stored as a picture and turned into a record by
 * `fromFile`, then added through `useExpressions`, which also holds the list and the permissions.
 * The upload button and the empty places share one chooser and one condition, so they are enabled
 * and disabled together.
 */
import { Plus, Trash2, Upload } from 'lucide-react'
import type { SectionProps } from '@/colonies/settings/SectionProps'
import { isRefused, refused } from '@/core/services/answers'
import { type ColonySticker, colonyExtrasApi } from '@/core/services/colonyExtrasApi'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { storePicture } from '@/ui/forms/storePicture'
import { IconButton } from '@/ui/IconButton'
import { EmptyList } from '@/ui/lists/EmptyList'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { useTranslation } from '../texts'
import { expressionName, largestPicture } from './expressionFiles'
import { useExpressions } from './useExpressions'
import { useFiles } from './useFiles'

/**
 * The length is the limit, and the numbers serve as keys for the empty places. With two stickers,
 * `slice(2)` leaves 2, 3 and 4, so three empty places follow; with five there are none. The hint
 * says 5 in its own text and has to change along with this.
 */
const places = [0, 1, 2, 3, 4]
/**
 * Kept outside the component so that it stays the same object from one render to the next.
 */
const source = {
  load: colonyExtrasApi.getServerStickers,
  add: colonyExtrasApi.addServerSticker,
  remove: colonyExtrasApi.deleteServerSticker,
}

async function fromFile(file: File) {
  // Checked on the file as chosen, before it is stored. Exactly 2 MB is still accepted.
  if (file.size > largestPicture) return refused('Ukuran stiker maksimal 2 MB.')
  // 512 is the size asked for when storing, twice that of an emoji.
  const stored = await storePicture(file, { largest: 512, movingLimit: largestPicture })
  // A refusal is passed on as it came, so its own reason reaches `addAll`. Unlike emoji, stickers
  // keep capitals and spaces: 'Party Time.final.png' becomes 'Party Time'.
  return isRefused(stored) ? stored : { name: expressionName(file.name, 'sticker'), url: stored.url }
}

/** Five places for pictures that say more than a word. */
export default function ColonyStickersSection({ activeColony: colony }: SectionProps) {
  const { t } = useTranslation()
  // The number of places is handed over as the limit, so `free` and the empty places drawn below
  // rest on the same number.
  const stickers = useExpressions<ColonySticker>(colony.id, places.length, source)
  // `multiple` isn't asked for here, and no drop zone is used. `chooser` must stay rendered for
  // `choose` to work.
  const { chooser, choose } = useFiles({
    accept: 'image/png,image/apng,image/gif,image/webp',
    label: t('Upload Sticker'),
    // The last text is the one for a colony whose places are all taken.
    onFiles: (files) => stickers.addAll(files, fromFile, t('Semua tempat stiker sudah terisi.')),
  })
  // Permission and room are both needed. Without permission the upload button is missing
  // altogether; without room it stays but is disabled. The empty places are drawn for everybody,
  // so for them this is what stops a click.
  const mayUpload = stickers.mayAdd && stickers.free > 0

  return (
    <div className="@container max-w-3xl">
      <SettingsSection
        title={t('Stickers')}
        hint={stickers.arrival === 'here' && t('{{count}} of 5 slots available', { count: stickers.free })}
        action={
          stickers.mayAdd && (
            <Button type="button" loading={stickers.isAdding} disabled={!mayUpload} onClick={choose}>
              <Upload aria-hidden />
              {t('Upload Sticker')}
            </Button>
          )
        }
      >
        <FormProblem text={stickers.problem} />
        {stickers.arrival !== 'here' && stickers.list.length === 0 ? (
          <EmptyList arrival={stickers.arrival} onRetry={stickers.refetch}>
            {null}
          </EmptyList>
        ) : (
          <ul className="mt-4 grid grid-cols-2 gap-2.5 @md:grid-cols-3 @2xl:grid-cols-5">
            {stickers.list.map((sticker) => (
              <li
                key={sticker.id}
                className="group relative flex aspect-square flex-col items-center justify-center gap-2 rounded-xl border border-line p-3"
              >
                <img src={sticker.url} alt="" className="size-20 object-contain" />
                <span className="max-w-full truncate text-xs font-medium">{sticker.name}</span>
                {stickers.mayRemove && (
                  <IconButton
                    icon={Trash2}
                    label={`${t('Hapus Stiker')}: ${sticker.name}`}
                    className="absolute top-1.5 right-1.5 bg-card text-danger-text opacity-0 group-focus-within:opacity-100 group-hover:opacity-100 pointer-coarse:opacity-100"
                    onClick={() => stickers.remove(sticker)}
                  />
                )}
              </li>
            ))}
            {places.slice(stickers.list.length).map((place) => (
              <li key={place}>
                <button
                  type="button"
                  disabled={!mayUpload}
                  className="flex aspect-square w-full flex-col items-center justify-center gap-2 rounded-xl border border-dashed border-border text-xs text-quiet transition-colors enabled:hover:bg-hover"
                  onClick={choose}
                >
                  <Plus aria-hidden className="size-5" strokeWidth={1.75} />
                  {t('Empty Slot')}
                </button>
              </li>
            ))}
          </ul>
        )}
      </SettingsSection>
      {chooser}
    </div>
  )
}
