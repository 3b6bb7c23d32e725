import type { ComponentType, ElementType } from 'react'

/** The browser knows these elements itself, by the names that outlines use. */
export const Svg = 'svg' as unknown as ComponentType<any>
export const shapeOf = (tag: string) => tag as ElementType
