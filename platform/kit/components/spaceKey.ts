import type { KeyboardEvent } from 'react'
import { Platform } from 'react-native'

function press(event: KeyboardEvent<HTMLElement>): void {
  const { key, repeat, target, currentTarget } = event
  if (key !== ' ' || target !== currentTarget || ['button', 'link'].includes(currentTarget.role ?? '')) return
  // The page would scroll.
  event.preventDefault()
  if (!repeat) currentTarget.click()
}

/** react-native-web lets the space bar press buttons; check boxes, radio buttons and menus need it just as much. */
export const spaceKey = Platform.OS === 'web' ? { onKeyDownCapture: press } : undefined
