import type { Drawing } from './outlined'
import { ownSet } from './ownSet'

const drawings = new Map(Object.entries(ownSet))

/** Adds icons, or replaces those of the same names. */
export function registerIcons(icons: Record<string, Drawing>): void {
  for (const [name, drawing] of Object.entries(icons)) drawings.set(name, drawing)
}

export const registeredIcon = (name: string): Drawing | undefined => drawings.get(name)

export const iconNames = (): string[] => [...drawings.keys()]
