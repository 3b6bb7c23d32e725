import type { ImageSourcePropType } from 'react-native'

export interface PictureProps {
  source?: ImageSourcePropType
  defaultSource?: ImageSourcePropType
  [prop: string]: any
}

let transform = (props: PictureProps): PictureProps => props

/** Lets an extension change the properties of every picture, for example to ask a server for a fitting size. */
export function setImageTransformer(transformer: (props: PictureProps) => PictureProps): void {
  transform = transformer
}

export const transformed = (props: PictureProps): PictureProps => transform(props)
