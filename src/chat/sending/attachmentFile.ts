/**
 * Decides which files may be attached, which kind they count as and how their size reads, from the
 * type and name that the browser gives.
 */
const documents = '.pdf .doc .docx .txt .csv .json .xlsx .xls .pptx .ppt .md .rtf'
const pictures = '.jpg .jpeg .png .gif .webp .svg .bmp .ico'
const sounds = '.mp3 .wav .ogg .m4a .aac .flac .wma'
const films = '.mp4 .webm .mov .avi .mkv'
const archives = '.zip .rar .7z .tar .gz'
const acceptedFileExtensions: readonly string[] = [pictures, documents, sounds, films, archives].join(' ').split(' ')

/**
 * A name without a dot counts whole: "README" becomes ".readme", which is not in the list.
 */
const extensionOf = ({ name }: File): string => `.${name.slice(name.lastIndexOf('.') + 1).toLowerCase()}`

export const isAcceptedFile = (file: File): boolean =>
  /^(image|video|audio)\//.test(file.type) || acceptedFileExtensions.includes(extensionOf(file))

export function attachmentKindOf({ type }: Pick<File, 'type'>): 'image' | 'video' | 'audio' | 'file' {
  return (['image', 'video', 'audio'] as const).find((kind) => type.startsWith(`${kind}/`)) ?? 'file'
}

export function formatFileSize(bytes: number): string {
  // Kilobytes are rounded up, so 1 byte reads "1 KB". From 1,048,576 bytes on it is megabytes:
  // "1.0 MB".
  return bytes >= 1_048_576 ? `${(bytes / 1_048_576).toFixed(1)} MB` : `${Math.ceil(bytes / 1024)} KB`
}
