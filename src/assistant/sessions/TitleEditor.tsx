import { type ComponentProps, Suspense } from 'react'
import { loadLater } from '@/ui/loadLater'

const TitleForm = loadLater(async () => (await import('./TitleForm')).TitleForm)

/** Where a title is changed. Most keep the one they have. */
export function TitleEditor(props: ComponentProps<typeof TitleForm>) {
  return (
    <Suspense>
      <TitleForm {...props} />
    </Suspense>
  )
}
