import type { CardFace } from './definition'

/** The customer's first status that has a picture of its own decides. */
export function getFaceImage(front: CardFace = {}, userStatus: { id: string | number }[] = []): string {
  const { background_image: plain, background_images: special } = front
  const pictures = special?.key === 'user_status' ? (special.values ?? {}) : {}
  const status = userStatus.find(({ id }) => pictures[id])
  return (status && pictures[status.id]) || plain || ''
}
