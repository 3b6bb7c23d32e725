import type { ComponentType } from 'react'
import { Circle, Ellipse, Line, Svg as NativeSvg, Path, Polyline, Rect } from 'react-native-svg'

const shapes: Record<string, ComponentType<any>> = {
  circle: Circle,
  ellipse: Ellipse,
  line: Line,
  path: Path,
  polyline: Polyline,
  rect: Rect,
}

export const Svg: ComponentType<any> = NativeSvg
export const shapeOf = (tag: string): ComponentType<any> => shapes[tag]
