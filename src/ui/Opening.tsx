import { type ReactNode, Suspense } from 'react'
import { DialogBones } from './DialogBones'

/** What a press opens: until its part is loaded, one sees that it comes. */
export const Opening = ({ children }: { children: ReactNode }) => <Suspense fallback={<DialogBones />}>{children}</Suspense>
