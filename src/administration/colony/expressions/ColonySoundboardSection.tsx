/*
 * Plays a colony's sounds and lets those who may do so upload or delete them. The built-in sounds
 * are put in front of the uploaded ones and count towards the same limit. An upload is checked for
 * size, tried in the browser and only then sent. Playing happens on this device, with one ID
 * marking the sound that was started last, while the service is told about it separately.
 */
import { AudioLines, Play, Trash2, Upload } from 'lucide-react'
import { useState } from 'react'
import type { SectionProps } from '@/colonies/settings/SectionProps'
import type { Sound } from '@/core/records'
import { refused } from '@/core/services/answers'
import { colonyExtrasApi } from '@/core/services/colonyExtrasApi'
import { uploadFile } from '@/core/uploadFile'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { IconButton } from '@/ui/IconButton'
import { EmptyList } from '@/ui/lists/EmptyList'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { useTranslation } from '../texts'
import { expressionName, largestSound } from './expressionFiles'
import { SlotCount } from './SlotCount'
import { builtInSounds, canPlay, playSound } from './soundPlayer'
import { useExpressions } from './useExpressions'
import { useFiles } from './useFiles'

/**
 * Built-in sounds included: with five of them, 43 places are left for uploads.
 */
const limit = 48
const source = { load: colonyExtrasApi.getServerSounds, add: colonyExtrasApi.addServerSound, remove: colonyExtrasApi.deleteServerSound }

async function fromFile(file: File) {
  // Ordered so that the cheap check comes first and nothing is uploaded that is too large or that
  // this browser can't play. Exactly 5 MB still passes.
  if (file.size > largestSound) return refused('Ukuran file audio maksimal 5 MB.')
  if (!(await canPlay(file))) return refused('Browser ini tidak dapat memutar suara ini. Pilih file lain.')
  const { url, isRemote } = await uploadFile(file)
  // An upload can return an address that isn't remote. Such a file is refused, so the colony's
  // record never points to it.
  if (!isRemote) return refused('Suara gagal diunggah.')
  // The name comes from the file, as 'Horn.mp3' gives 'Horn', and falls back to 'sound' when no
  // usable letter is left. Volume 1 is the highest that `playSound` lets through.
  return { name: expressionName(file.name, 'sound'), emoji: '🔊', url, soundType: 'audio', volume: 1 }
}

/** Short sounds for everybody in the colony. */
export default function ColonySoundboardSection({ activeColony: colony }: SectionProps) {
  const { t } = useTranslation()
  // The hook counts only uploads, so it gets the limit less the built-in sounds, while `SlotCount`
  // below gets the whole limit with the whole list.
  const sounds = useExpressions<Sound>(colony.id, limit - builtInSounds.length, source)
  // '' means that no sound is marked. There is room for one ID, so starting a second sound moves
  // the mark although the first may still be heard.
  const [playingId, setPlayingId] = useState('')
  const { chooser, choose } = useFiles({
    accept: 'audio/mp3,audio/mpeg,audio/wav,audio/ogg,audio/m4a,audio/mp4',
    label: t('Upload Sound'),
    onFiles: (files) => sounds.addAll(files, fromFile, t('Semua tempat suara sudah terisi.')),
  })
  // Never empty, so the grid can be shown while uploads are still loading. The built-in IDs begin
  // with 'def_', which is how the rows know to leave out the delete button.
  const listed = [...builtInSounds, ...sounds.list]

  const play = (sound: Sound) => {
    setPlayingId(sound.id)
    // The end of a sound clears the mark only if it is still its own: when A ends after B was
    // started, B stays marked.
    playSound(sound, () => setPlayingId((latest) => (latest === sound.id ? '' : latest)))
    // The ID travels as an argument of its own, apart from the other fields. The call isn't
    // awaited, so the sound and its mark don't depend on the service's answer.
    const { id, ...fields } = sound
    void colonyExtrasApi.playServerSound(colony.id, id, fields)
  }

  return (
    <div className="@container max-w-3xl">
      <SettingsSection
        title={t('Soundboard')}
        hint={t('Upload sounds for this colony. They play only on this page: calls have their own soundboard.')}
        action={
          sounds.mayAdd && (
            <Button type="button" loading={sounds.isAdding} onClick={choose}>
              <Upload aria-hidden />
              {t('Upload Sound')}
            </Button>
          )
        }
      >
        <FormProblem text={sounds.problem} />
        <SlotCount name={t('Suara')} count={sounds.arrival === 'here' ? listed.length : undefined} limit={limit} />
        <ul className="mt-2 grid gap-2 @md:grid-cols-2 @2xl:grid-cols-3">
          {listed.map((sound) => {
            // The mark decides the icon, the border and the text of the row together.
            const isPlaying = sound.id === playingId
            const Mark = isPlaying ? AudioLines : Play
            return (
              <li
                key={sound.id}
                className={mergeClassNames(
                  'flex min-w-0 items-center rounded-xl border border-line pr-2 transition-colors',
                  isPlaying && 'border-link bg-tint',
                )}
              >
                <button
                  type="button"
                  title={t('Putar Suara')}
                  className="flex min-w-0 flex-1 items-center gap-3 rounded-xl py-2.5 pl-3 text-left -outline-offset-2"
                  onClick={() => play(sound)}
                >
                  <span aria-hidden className="text-2xl">
                    {sound.emoji || '🔊'}
                  </span>
                  <span className="min-w-0">
                    <span className="block truncate text-sm font-medium">{sound.name}</span>
                    <span className="flex items-center gap-1 text-xs text-quiet">
                      <Mark aria-hidden className="size-3" />
                      <span>{t(isPlaying ? 'Playing...' : 'Click to play')}</span>
                    </span>
                  </span>
                </button>
                {sounds.mayRemove && !sound.id.startsWith('def_') && (
                  <IconButton icon={Trash2} label={`${t('Hapus Suara')}: ${sound.name}`} onClick={() => sounds.remove(sound)} />
                )}
              </li>
            )
          })}
        </ul>
        {sounds.arrival === 'failed' && sounds.list.length === 0 && (
          <EmptyList arrival={sounds.arrival} onRetry={sounds.refetch}>
            {null}
          </EmptyList>
        )}
      </SettingsSection>
      {chooser}
    </div>
  )
}
