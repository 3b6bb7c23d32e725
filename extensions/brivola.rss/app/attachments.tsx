import { BvAttachment, type RenderElement } from '@app/kit/html'
import type { Id } from '@app/resources'

export interface Attachment {
  id: Id
  src?: string
  thumbnailUrl?: string
}

export interface FeedItem {
  id: Id
  title?: string
  timeCreated?: string
  body?: string
  summary?: string
  imageAttachments?: Attachment[]
  videoAttachments?: Attachment[]
}

type Kind = 'image' | 'video'

export const getAttachments = (item: FeedItem | undefined, kind: Kind) => item?.[`${kind}Attachments`]

/** Returns the picture or video that the page shows above the item's text. */
export const getLeadAttachment = (item: FeedItem | undefined, kind: Kind): Attachment | undefined =>
  getAttachments(item, kind)?.[0] ?? undefined

export const isLeadAttachment = (item: FeedItem, id: Id, kind: Kind): boolean => {
  const lead = getLeadAttachment(item, kind)
  return lead !== undefined && String(lead.id) === String(id)
}

export const getLeadImageUrl = (item: FeedItem) => getLeadAttachment(item, 'image')?.src

/** Returns all pictures except the one above the item's text. */
export const getImageAttachments = (item: FeedItem): Attachment[] =>
  (getAttachments(item, 'image') ?? []).filter(({ id }) => !isLeadAttachment(item, id, 'image'))

/**
 * Returns a renderer that draws the attachments in an item's HTML. It skips the one that the page already shows above the text.
 */
export const createRenderAttachment =
  (item: FeedItem, kind: Kind): RenderElement =>
  ({ tag, attributes }, style, renderElement) => {
    if (tag !== 'attachment' || !attributes.id) return undefined
    if (isLeadAttachment(item, attributes.id, kind)) return null
    return <BvAttachment element={{ tag, attributes }} style={style} renderElement={renderElement} resource={item} />
  }
