import { Skeleton } from '../Skeleton'
import { RowBones } from './RowBones'

/** One of one's own pages whose code is still on its way. */
export function PageBones() {
  return (
    <div className="min-w-0 flex-1">
      <div className="flex h-12 items-center border-b border-line px-4">
        <Skeleton className="h-8 w-60 rounded-lg" />
      </div>
      <div className="mx-auto max-w-300 p-4">
        <RowBones />
      </div>
    </div>
  )
}
