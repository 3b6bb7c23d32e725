import type { ComponentType } from 'react'
import { ownSet } from './ownSet'

export interface DrawingProps {
  width?: number | string
  height?: number | string
  color?: string
  stroke?: string
  strokeWidth?: number | string
  fill?: string
}

export type Drawing = ComponentType<DrawingProps>

const drawings = new Map<string, Drawing>()

/** Adds icons, or replaces those of the same names. */
export function registerIcons(icons: Record<string, Drawing>): void {
  for (const [name, drawing] of Object.entries(icons)) drawings.set(name, drawing)
}

export const registeredIcon = (name: string): Drawing | undefined =>
  drawings.get(name) ?? (Object.hasOwn(ownSet, name) ? ownSet[name]() : undefined)

export const iconNames = (): string[] => [...new Set([...Object.keys(ownSet), ...drawings.keys()])]
