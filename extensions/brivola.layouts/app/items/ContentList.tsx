import { EmptyStateView, ListView } from '@app/kit'
import type { ComponentProps } from 'react'

export interface EmptyStateProps {
  emptyStateMessage?: string
  emptyStateIconName?: string
  emptyStateAction?: () => void
}

type ContentListProps = ComponentProps<typeof ListView> & EmptyStateProps

/** A list that says why it is empty, if the caller has a message for that. Nothing is called empty while it still loads. */
export function ContentList({ emptyStateMessage, emptyStateIconName, emptyStateAction, ...list }: ContentListProps) {
  if (list.data?.length || list.loading || !emptyStateMessage) return <ListView {...list} />
  return <EmptyStateView message={emptyStateMessage} icon={emptyStateIconName} onRetry={emptyStateAction} />
}
