import type { KeyboardEvent } from 'react'
import { Platform } from 'react-native'

const steps: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 }

function move(event: KeyboardEvent<HTMLElement>): void {
  const step = steps[event.key]
  if (!step) return
  // By default, browsers scroll the list.
  event.preventDefault()
  const options = [...event.currentTarget.querySelectorAll<HTMLElement>('[role^="menuitem"]')]
  const next = options[options.indexOf(event.target as HTMLElement) + step] ?? options.at(step > 0 ? 0 : -1)
  next?.focus()
}

/** Props for a menu. In browsers, screen readers tell customers to use the arrow keys in it. */
export const arrowKeys = Platform.OS === 'web' ? { onKeyDown: move } : undefined
