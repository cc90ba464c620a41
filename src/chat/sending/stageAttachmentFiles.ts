import type { Attachment } from '@/core/records'
import { readAsDataUrl, uploadContent } from '@/core/uploadFile'
import { announce } from '@/core/windowEvents'
import type { Translate } from '@/ui/translation/translate'
import { attachmentKindOf, formatFileSize, isAcceptedFile } from './attachmentFile'
import { type ComposerState, tellWriter } from './composerState'

const stagedLimit = 10
const uploadLimit = 26_214_400

/** Why a file can't be attached. */
function refusalOf(file: File, t: Translate): string | undefined {
  const { name, size } = file
  if (!isAcceptedFile(file)) return t('Format file "{{name}}" tidak didukung. Unggah gambar, dokumen, audio, atau video.', { name })
  if (size <= uploadLimit) return undefined
  const values = { name, limit: formatFileSize(uploadLimit), size: formatFileSize(size) }
  return t('Ukuran file "{{name}}" maksimal {{limit}}. File berukuran {{size}}.', values)
}

/**
 * The file's own content is its address until the service has stored it. That finds the attachment again, whatever the
 * person has called it meanwhile.
 */
async function storeRemotely({ name, type }: File, content: string, { stagedAttachments }: ComposerState): Promise<void> {
  const { url, isRemote } = await uploadContent(content, name, type || 'application/octet-stream')
  if (!isRemote) return
  stagedAttachments.write((staged) => staged.map((one) => (one.url === content ? { ...one, url } : one)))
}

async function stage(file: File, composer: ComposerState): Promise<void> {
  const { name, size } = file
  const url = await readAsDataUrl(file).catch(() => '')
  const attachment: Attachment = { type: attachmentKindOf(file), url, name, size: formatFileSize(size) }
  composer.stagedAttachments.write((staged) => [...staged, attachment])
  if (url) void storeRemotely(file, url, composer)
}

async function stageSelection(files: File[], composer: ComposerState, t: Translate): Promise<void> {
  const places = Math.max(0, stagedLimit - composer.stagedAttachments.read().length)
  if (files.length > places) announce('quorvane_too_many_uploads')
  for (const file of files.slice(0, places)) {
    const refusal = refusalOf(file, t)
    if (refusal) tellWriter(composer, 'error', refusal)
    else await stage(file, composer)
  }
}

let lastSelection = Promise.resolve()

/**
 * Puts picked, pasted or dropped files into the tray, in their order and as far as there is room. Selections wait for each
 * other, so that two at the same moment share the places that are left.
 */
export function stageAttachmentFiles(files: Iterable<File>, composer: ComposerState, t: Translate): Promise<void> {
  const selected = [...files] // a file chooser that is cleared empties its list
  lastSelection = lastSelection.then(() => stageSelection(selected, composer, t))
  return lastSelection
}
