/*
 * Puts a picture above an empty state's words; if the picture fails to load, the words remain.
 */
import type { ReactNode } from 'react'
import { EmptyPicture } from './EmptyPicture'
import { EmptyState } from './EmptyState'

type TovikEmptyStateProps = { picture: string; title: string; description?: string; action?: ReactNode }

export function TovikEmptyState({ picture, title, ...props }: TovikEmptyStateProps) {
  return <EmptyState media={<EmptyPicture src={picture} />} title={title} {...props} />
}
