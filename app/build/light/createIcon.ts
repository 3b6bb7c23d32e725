import { type ComponentType, createElement } from 'react'

interface IconProps {
  width?: number
  height?: number
  color?: string
  stroke?: string
  strokeWidth?: number
  fill?: string
}

/**
 * Draws an icon of the icon library. Its shapes inherit what the icon itself says, and are made once; the library's own version
 * works out every attribute of every shape whenever an icon is drawn.
 */
export default function createIcon({ node }: { node: [tag: string, attributes: object][] }): ComponentType<IconProps> {
  const shapes = node.map(([tag, attributes]) => createElement(tag, attributes))
  return ({ color = 'currentColor', width = 24, height = 24, stroke = color, strokeWidth = 2, fill = 'none' }) => {
    const line = { stroke, strokeWidth, strokeLinecap: 'round', strokeLinejoin: 'round' } as const
    return createElement('svg', { viewBox: '0 0 24 24', width, height, fill, ...line }, shapes)
  }
}
