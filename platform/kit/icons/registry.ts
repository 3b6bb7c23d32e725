import type { Drawing } from './outlined'
import { ownSet } from './ownSet'

const drawings = new Map(Object.entries(ownSet))

/** Adds icons. Existing icons with the same names are replaced. */
export function registerIcons(icons: Record<string, Drawing>): void {
  for (const [name, drawing] of Object.entries(icons)) drawings.set(name, drawing)
}

export const registeredIcon = (name: string): Drawing | undefined => drawings.get(name)

export const iconNames = (): string[] => [...drawings.keys()]
