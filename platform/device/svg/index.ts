import { type ComponentType, createElement, type ElementType } from 'react'

/** Browsers know these elements by the same names. Hidden from screen readers, because the surrounding element has the label. */
export const Svg: ComponentType<any> = props => createElement('svg', { 'aria-hidden': true, ...props })
export const shapeOf = (tag: string) => tag as ElementType
