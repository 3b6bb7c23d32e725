import { type ComponentType, createElement, type ElementType } from 'react'

/** The browser knows these elements itself, by the names that outlines use. A drawing says nothing: what holds it has the name. */
export const Svg: ComponentType<any> = props => createElement('svg', { 'aria-hidden': true, ...props })
export const shapeOf = (tag: string) => tag as ElementType
