import { Svg, shapeOf } from '@app/device/svg'
import { type ComponentType, createElement, type ReactNode } from 'react'

export interface DrawingProps {
  width?: number | string
  height?: number | string
  color?: string
  stroke?: string
  strokeWidth?: number | string
  fill?: string
}

export type Drawing = ComponentType<DrawingProps>

/** The lines of a 24 × 24 icon, in the format of the package `lucide`. */
export type Outline = [tag: string, attributes: Record<string, string | number>][]

/** Creates an icon component. `read` returns the icon's outline, and is only called when the icon is first rendered. */
export function outlined(read: () => Outline): Drawing {
  let shapes: ReactNode[] | undefined
  return ({ color = 'currentColor', stroke = color, strokeWidth = 2, width = 24, height = 24, fill = 'none' }) => {
    shapes ??= read().map(([tag, attributes]) => createElement(shapeOf(tag), attributes))
    const line = { stroke, strokeWidth, strokeLinecap: 'round', strokeLinejoin: 'round' }
    return createElement(Svg, { viewBox: '0 0 24 24', width, height, fill, ...line }, ...shapes)
  }
}
