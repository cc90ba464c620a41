/*
 * Shows a picture in its frame, opens it whole in a dialog on a click, and puts a plate with its
 * name in place of both once the framed one fails to load.
 */
import { ImageOff } from 'lucide-react'
import { useState } from 'react'
import { DialogShell } from '@/ui/DialogShell'
import { FramedImage } from './FramedImage'

type PictureProps = { url: string; name: string }

/** The list shows a picture in a frame; a click shows all of it. */
export function Picture({ url, name }: PictureProps) {
  // The dialog has no footer and closes through onOpenChange, which sets this back to false.
  const [isOpen, setOpen] = useState(false)
  // Holds the address that failed, not a flag: when url changes, the comparison below no longer
  // matches and the new picture is tried without any reset.
  const [brokenUrl, setBrokenUrl] = useState('')
  if (brokenUrl === url) {
    return (
      <div className="flex size-full flex-col items-center justify-center gap-2 bg-muted px-4 text-sm text-quiet">
        <ImageOff aria-hidden className="size-5" strokeWidth={1.75} />
        <span className="max-w-full truncate">{name}</span>
      </div>
    )
  }
  return (
    <>
      <button type="button" onClick={() => setOpen(true)} className="size-full cursor-zoom-in rounded-[inherit] outline-offset-[-4px]">
        <FramedImage url={url} name={name} onError={() => setBrokenUrl(url)} className="size-full" />
      </button>
      <DialogShell
        open={isOpen}
        onOpenChange={setOpen}
        title={name}
        footer={null}
        className="w-fit max-w-[96vw] sm:w-fit sm:max-w-[96vw]"
        bodyClassName="grid place-items-center p-0"
      >
        <img src={url} alt={name} className="max-h-[calc(85vh-3.5rem)] min-w-60 object-contain" />
      </DialogShell>
    </>
  )
}
