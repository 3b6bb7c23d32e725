import type { ComponentType } from 'react'
import { unstable_createElement as createElement } from 'react-native'

// The browser has these elements itself; react-native-web, whose types know nothing of it, gives them labels and styles.
declare module 'react-native' {
  export function unstable_createElement(tag: string, props: object): React.ReactElement
}

const shape =
  (tag: string): ComponentType<any> =>
  props =>
    createElement(tag, props)

export const Svg = shape('svg')
export const Path = shape('path')
export const Circle = shape('circle')
export const Rect = shape('rect')
