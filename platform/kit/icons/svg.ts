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

/** All that icons are made of; `metro.config.js` hands them to the icon library too. */
export const Svg = shape('svg')
export const G = shape('g')
export const Path = shape('path')
export const Circle = shape('circle')
export const Ellipse = shape('ellipse')
export const Rect = shape('rect')
export const Line = shape('line')
export const Polyline = shape('polyline')
export const Polygon = shape('polygon')
