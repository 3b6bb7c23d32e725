import type { ImageProps, ImageSourcePropType } from 'react-native'
import type { Kit } from './kitProps'

export type PictureProps = Kit<ImageProps> & {
  source?: ImageSourcePropType
  /** Shows while the picture loads, when there is none, and when it failed to load. */
  defaultSource?: ImageSourcePropType
  /** Accepted for screens that name the element they share with the next one; there is no such animation. */
  animationName?: string
  /** Keeps the address as it is, whatever the transformer would make of it. */
  skipTransform?: boolean
}

let transform = (props: any): any => props

/** Lets an extension change the properties of every picture, for example to ask a server for a copy of the right size. */
export function setImageTransformer(transformer: (props: any) => any): void {
  transform = transformer
}

export const transformed = (props: PictureProps): PictureProps => transform(props)
