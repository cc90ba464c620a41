/*
 * Shows attached files as chips with name, size and a remove button, above a note on how much of a
 * file is read. It keeps no state: the parent owns the list and gets the File object back through
 * onRemove.
 */
import { FileText, X } from 'lucide-react'
import { IconButton } from '@/ui/IconButton'
import { useTranslation } from '../texts'
import { formatByteSize } from './formatByteSize'

/**
 * Removal goes by the File object, not by its place, so two chips of the same object pass the same
 * argument.
 */
type AttachmentChipsProps = { files: File[]; onRemove(file: File): void }

export function AttachmentChips({ files, onRemove }: AttachmentChipsProps) {
  const { t } = useTranslation()
  // Leaves out the note as well as the list, so nothing takes up room in the dock.
  if (files.length === 0) return null
  return (
    <>
      <ul className="flex max-h-28 flex-wrap gap-1.5 overflow-y-auto px-2 pt-2">
        {files.map((file, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same file can be attached twice.
          <li key={place} className="flex h-8 items-center gap-1.5 rounded-md bg-muted pr-1 pl-2 text-xs">
            <FileText aria-hidden className="size-3.5 shrink-0 text-quiet" />
            <span className="max-w-35 truncate font-medium">{file.name}</span>
            <span className="text-quiet">{`(${formatByteSize(file.size)})`}</span>
            <IconButton icon={X} label={t('Hapus file')} size="icon-xs" onClick={() => onRemove(file)} />
          </li>
        ))}
      </ul>
      <p className="px-2.5 pt-1.5 text-xs text-quiet">
        {t('Tovik membaca 2.500 karakter pertama berkas teks. Dari berkas lain, ia hanya tahu nama, jenis, dan ukurannya.')}
      </p>
    </>
  )
}
