import { Skeleton } from '@/ui/Skeleton'

const widths = ['w-24', 'w-32', 'w-20', 'w-36', 'w-28', 'w-16']

/** A column of rows that is still on its way. */
export function ListBones() {
  return (
    <div aria-busy className="space-y-4 p-4">
      {widths.map((width) => (
        <Skeleton key={width} className={`h-4 ${width}`} />
      ))}
    </div>
  )
}
