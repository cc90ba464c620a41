/*
 * Runs the dialog in which an avatar or banner is chosen, stored and reported. It switches between
 * two views, the sources and the presets. An upload, a recent picture, a preset and the removal of
 * an avatar all end in the same choose function, which saves the address to the profile first,
 * then tells the caller, then closes. Busy sign and problem text combine the upload and the
 * saving.
 */
import { ArrowLeft, LoaderCircle, Trash2 } from 'lucide-react'
import { useState } from 'react'
import { Button } from '@/ui/Button'
import { DialogShell } from '@/ui/DialogShell'
import { FormProblem } from '@/ui/FormProblem'
import { usePicture } from '@/ui/forms/usePicture'
import { useRequest } from '@/ui/forms/useRequest'
import { IconButton } from '@/ui/IconButton'
import { useTranslation } from '../editor/texts'
import { PictureSources } from './PictureSources'
import { PresetPictures } from './PresetPictures'
import { type PictureMode, useRecentPictures } from './useRecentPictures'

type ProfileImagePickerProps = {
  mode: PictureMode
  currentImageUrl?: string | null
  /** It is stored already. Empty when the picture was taken away. */
  onSelectImage(address: string): void
  /**
   * Called when the user dismisses the dialog and also after a successful choice.
   */
  onClose(): void
}

/** A new face or banner: from this device, from ours, or one of the last. Drawn anew at every opening. */
export function ProfileImagePicker({ mode, currentImageUrl, onSelectImage, onClose }: ProfileImagePickerProps) {
  const { t } = useTranslation()
  const [isShowingPresets, setIsShowingPresets] = useState(false)
  // Gives the row of recent pictures and the store function that writes to the profile.
  const recent = useRecentPictures(mode, currentImageUrl)
  const storing = useRequest({ sideBySide: true })
  const isAvatar = mode === 'avatar'

  // The empty address removes the picture; the removal button passes it.
  const choose = async (address: string) => {
    // Without a good answer neither callback runs, and the dialog stays open to show the problem.
    if (!(await storing.ask(() => recent.store(address)))) return
    onSelectImage(address)
    // The user may have closed the dialog during the wait. Calling onClose then could shut another
    // one that has been opened since.
    if (storing.isStillOpen()) onClose()
  }
  // The upload calls choose with the new picture's address, so it is saved like the others.
  // Avatars get the smaller limit, 512 against 1280.
  const upload = usePicture({ label: t('Upload Image'), largest: isAvatar ? 512 : 1280 }, choose)
  // An upload is busy in two stages, first storing the file and then saving its address; both keep
  // the spinner turning.
  const isBusy = upload.isStoring || storing.isRunning

  // The preset view has one title for both modes, so it is tested before the mode.
  const [title, hint] = isShowingPresets
    ? [t('Choose a GIF'), t('Pilih animasi GIF favorit Anda.')]
    : isAvatar
      ? [t('Select an Image'), t('Unggah foto atau pilih dari avatar terbaru Anda.')]
      : [t('Select Profile Banner'), t('Unggah banner kustom atau pilih dari banner terbaru Anda.')]

  // The upload's chooser is rendered outside the two views, so it stays mounted when they are
  // switched.
  return (
    <DialogShell
      open
      onOpenChange={onClose}
      title={
        <>
          <span>{title}</span>
          {isBusy && <LoaderCircle aria-label={t('Menyimpan...')} className="ml-2 inline size-4 animate-spin text-quiet" />}
        </>
      }
      description={hint}
      icon={
        isShowingPresets && <IconButton size="icon-xs" icon={ArrowLeft} label={t('Kembali')} onClick={() => setIsShowingPresets(false)} />
      }
      footer={null}
      className="sm:max-w-lg"
      bodyClassName="max-h-[65vh] space-y-5"
    >
      {upload.chooser}
      {isShowingPresets ? (
        <PresetPictures mode={mode} onChoose={choose} />
      ) : (
        <PictureSources
          mode={mode}
          recent={recent.shown}
          slots={recent.slots}
          currentUrl={currentImageUrl}
          onChoose={choose}
          onUpload={upload.choose}
          onShowPresets={() => setIsShowingPresets(true)}
        />
      )}
      {isAvatar && currentImageUrl && !isShowingPresets && (
        <Button type="button" variant="secondary" size="sm" onClick={() => choose('')} className="pointer-coarse:h-11">
          <Trash2 aria-hidden />
          {t('Hapus Gambar Avatar')}
        </Button>
      )}
      <FormProblem text={upload.problem || storing.problem} />
    </DialogShell>
  )
}
