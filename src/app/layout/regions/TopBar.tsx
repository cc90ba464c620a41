/** The window's thin first row: the product and the place on screen. */
export function TopBar({ title }: { title: string }) {
  return (
    <header className="flex h-7 shrink-0 items-center px-2.5 text-xs">
      <span className="w-16 text-2xs font-bold tracking-widest text-quiet uppercase sm:w-48">Quorvane</span>
      <span className="min-w-0 flex-1 truncate text-center font-semibold">{title}</span>
      <span className="w-16 sm:w-48" />
    </header>
  )
}
