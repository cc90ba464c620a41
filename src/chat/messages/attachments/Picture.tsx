import { useState } from 'react'
import { DialogShell } from '@/ui/DialogShell'

type PictureProps = { url: string; name: string }

/** The list shows a picture cropped to its frame; a click shows all of it. */
export function Picture({ url, name }: PictureProps) {
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <button type="button" onClick={() => setOpen(true)} className="size-full cursor-zoom-in rounded-[inherit] outline-offset-[-4px]">
        <img src={url} alt={name} loading="lazy" className="size-full bg-muted object-cover" />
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
