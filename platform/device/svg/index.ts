import { type ComponentType, createElement, type ElementType } from 'react'

/** An SVG picture. Screen readers skip it, because the element around it has the label. */
export const Svg: ComponentType<any> = props => createElement('svg', { 'aria-hidden': true, ...props })
export const shapeOf = (tag: string) => tag as ElementType
