import { type ReactNode, Suspense } from 'react'
import { DialogBones } from './DialogBones'

/** What a press opens: until its part is loaded, one sees that it comes. A menu that is still empty gets room for it. */
export const Opening = ({ children }: { children: ReactNode }) => (
  <Suspense
    fallback={
      <div className="h-14">
        <DialogBones />
      </div>
    }
  >
    {children}
  </Suspense>
)
