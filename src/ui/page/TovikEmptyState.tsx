import type { ReactNode } from 'react'
import { EmptyState } from './EmptyState'

type TovikEmptyStateProps = { picture: string; title: string; description: string; action?: ReactNode }

export function TovikEmptyState({ picture, title, ...props }: TovikEmptyStateProps) {
  return <EmptyState media={<img src={picture} alt={title} width={240} height={180} className="h-45 w-60" />} title={title} {...props} />
}
