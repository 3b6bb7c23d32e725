import { useWindowDimensions } from 'react-native'
import { scaled } from '../style/deviceSizes'

import type { Style } from '../style/merge'
import { Video } from '../video'
import { Carousel } from './Carousel'
import type { HtmlElement } from './HtmlView'
import { Image } from './Image'

interface Attachment {
  id: string | number
  src?: string
  thumbnailUrl?: string
}

interface BvAttachmentProps {
  element: HtmlElement
  style?: Style
  renderElement?: unknown
  /** The record to which the text belongs, with its attachments. */
  resource?: { imageAttachments?: Attachment[]; videoAttachments?: Attachment[] }
}

const find = (attachments: Attachment[] | undefined, id: string) =>
  attachments?.find(attachment => String(attachment.id) === id && attachment.src)

/** Shows an image or video in a text. The element in the text only contains the attachment's id. */
export function BvAttachment({ element, style = {}, resource }: BvAttachmentProps) {
  const id = String(element.attributes.id)
  const image = find(resource?.imageAttachments, id)
  if (image) return <Image source={{ uri: image.src }} alt={element.attributes.alt} style={[picture, style.image]} />
  const video = find(resource?.videoAttachments, id)
  if (!video) return null
  return <Video source={{ uri: video.src ?? '' }} poster={video.thumbnailUrl} style={style.video?.container} />
}

const picture = { width: '100%', aspectRatio: 16 / 9, resizeMode: 'contain' }

export function BvGallery({ images }: { images: { src: string }[] }) {
  const { width } = useWindowDimensions()
  const height = scaled(200)
  return (
    <Carousel width={width} height={height}>
      {images.map(({ src }) => (
        <Image key={src} source={{ uri: src }} style={{ width, height }} />
      ))}
    </Carousel>
  )
}
