/*
 * Shows a colony's custom emoji and lets those who may add or remove them do so. Files come in
 * through the chooser or by being dropped on the page, are checked and stored by `fromFile`, and
 * end up as records handed to `addAll`. The quick presets take the same way but need no storing.
 * `useExpressions` holds the list, the permissions and the problem text that the page displays.
 */
import { Smile, Trash2, Upload } from 'lucide-react'
import type { SectionProps } from '@/colonies/settings/SectionProps'
import { isRefused, refused } from '@/core/services/answers'
import { type ColonyEmoji, colonyExtrasApi } from '@/core/services/colonyExtrasApi'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { storePicture } from '@/ui/forms/storePicture'
import { IconButton } from '@/ui/IconButton'
import { EmptyList } from '@/ui/lists/EmptyList'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { EmptyState } from '@/ui/page/EmptyState'
import { isPictureAddress } from '@/ui/people/isPictureAddress'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { useTranslation } from '../texts'
import { emojiName, largestPicture } from './expressionFiles'
import { SlotCount } from './SlotCount'
import { useExpressions } from './useExpressions'
import { useFiles } from './useFiles'

/**
 * The hint and the message for a full list spell out 50 in their own texts, so they have to change
 * along with this number.
 */
const limit = 50
/**
 * Built once outside the component, so each render passes the hook the same object.
 */
const source = { load: colonyExtrasApi.getServerEmojis, add: colonyExtrasApi.addServerEmoji, remove: colonyExtrasApi.deleteServerEmoji }

/**
 * Offered only while the list is empty. They have no picture: the character itself is passed as
 * the record's `url`.
 */
const presets = [
  { name: 'fire', char: '🔥' },
  { name: 'rocket', char: '🚀' },
  { name: 'robot', char: '🤖' },
  { name: 'party', char: '🎉' },
  { name: 'happy_frog', char: '🐸' },
  { name: 'skull', char: '💀' },
]

/** What people write for it. Older ones have only a name. */
const codeOf = ({ code, name }: ColonyEmoji): string => code || `:${name}:`

/**
 * `url` holds a picture's address or a bare character: 'fire' with '🔥' gives the code ':fire:' and
 * the url '🔥'. The list checks with `isPictureAddress` before it makes an image of it.
 */
const recordOf = (name: string, url: string) => ({ name, code: `:${name}:`, url })

/**
 * Turns one file into a record, or into a refusal that `addAll` receives in its place.
 */
async function fromFile(file: File) {
  // The size is checked before anything is stored. The limit itself is allowed: 2,097,152 bytes
  // pass, one more is refused. The message names the file because several can be added at once.
  if (file.size > largestPicture) return refused('File {{name}} melebihi 2 MB. Dilewati.', { name: file.name })
  // The limit above applies to the file as chosen; 256 is the size asked for when it is stored,
  // half of what stickers ask for.
  const stored = await storePicture(file, { largest: 256, movingLimit: largestPicture })
  // A refusal from storing is handed on unchanged. Otherwise the name comes from the original
  // file, so 'My Emoji!.png' is written as ':myemoji:'.
  return isRefused(stored) ? stored : recordOf(emojiName(file.name), stored.url)
}

/** The emoji that only this colony has. */
export default function ColonyEmojiSection({ activeColony: colony }: SectionProps) {
  const { t } = useTranslation()
  const emojis = useExpressions<ColonyEmoji>(colony.id, limit, source)
  // Shared by uploads and presets, since both can run into the same limit.
  const full = t('Batas maksimal 50 emoji telah tercapai.')
  // `choose` works through `chooser`, which therefore has to stay rendered at the end of the page.
  // `dropZone` is spread onto the page only for those who may add; otherwise `false` is spread,
  // which adds no handlers.
  const { chooser, choose, isDragging, dropZone } = useFiles({
    accept: 'image/png,image/jpeg,image/gif,image/webp',
    label: t('Upload Emoji'),
    multiple: true,
    // Files need `fromFile` to become records. Presets are records already, so they pass a
    // function that returns them as they are.
    onFiles: (files) => emojis.addAll(files, fromFile, full),
  })

  return (
    <div
      className={mergeClassNames(
        '@container min-h-full max-w-3xl rounded-xl outline-offset-8',
        isDragging && 'bg-tint outline-2 outline-link outline-dashed',
      )}
      {...(emojis.mayAdd && dropZone)}
    >
      <SettingsSection
        title={t('Emoji')}
        hint={t('Add up to 50 custom emoji that everyone in this colony can use.')}
        action={
          emojis.mayAdd && (
            <Button type="button" loading={emojis.isAdding} onClick={choose}>
              <Upload aria-hidden />
              {t('Upload Emoji')}
            </Button>
          )
        }
      >
        {emojis.mayAdd && (
          <p className="mt-2 max-w-prose text-xs/4.5 text-quiet">
            {t(
              'If you want to upload multiple emojis, drag and drop the file(s) onto this page. The emojis will be named using the file name.',
            )}
          </p>
        )}
        <FormProblem text={emojis.problem} />
        {emojis.list.length > 0 ? (
          <>
            <SlotCount name={t('Emoji')} count={emojis.list.length} limit={limit} />
            <ul className="grid gap-x-6 @lg:grid-cols-2">
              {emojis.list.map((emoji) => (
                <li key={emoji.id} className="flex min-h-13 items-center gap-3 border-b border-line">
                  {isPictureAddress(emoji.url) ? (
                    <img src={emoji.url} alt="" className="size-8 shrink-0 object-contain" />
                  ) : (
                    <span aria-hidden className="grid size-8 shrink-0 place-items-center text-2xl">
                      {emoji.char || emoji.url || '✨'}
                    </span>
                  )}
                  <span className="min-w-0 flex-1 truncate font-mono text-xs">{codeOf(emoji)}</span>
                  {emojis.mayRemove && (
                    <IconButton icon={Trash2} label={`${t('Hapus')} ${codeOf(emoji)}`} onClick={() => emojis.remove(emoji)} />
                  )}
                </li>
              ))}
            </ul>
          </>
        ) : (
          <EmptyList arrival={emojis.arrival} onRetry={emojis.refetch}>
            <EmptyState
              className="mt-4 rounded-xl border border-dashed border-border"
              compact
              icon={<Smile aria-hidden strokeWidth={1.75} />}
              title={t('No Emoji')}
              description={t('Get the party started by uploading an emoji')}
              action={
                emojis.mayAdd && (
                  <>
                    <p className="w-full text-xs text-quiet">{t('Atau pilih cepat:')}</p>
                    {presets.map(({ name, char }) => (
                      <Button
                        key={name}
                        type="button"
                        variant="secondary"
                        size="sm"
                        disabled={emojis.isAdding}
                        onClick={() => emojis.addAll([recordOf(name, char)], (record) => record, full)}
                      >
                        {char} :{name}:
                      </Button>
                    ))}
                  </>
                )
              }
            />
          </EmptyList>
        )}
      </SettingsSection>
      {chooser}
    </div>
  )
}
