import type { ReactNode } from 'react'

/** Stays at the lower edge of the page while a long form scrolls. The page's own padding lies below it, which it covers. */
export const StickyBar = ({ children }: { children: ReactNode }) => (
  <div className="sticky -bottom-3.5 z-10 -mx-1 border-t border-line bg-background px-1 pt-3 pb-3.5 sm:-bottom-4 sm:pb-4 md:-bottom-5 md:pb-5">
    {children}
  </div>
)
