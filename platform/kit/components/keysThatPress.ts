import type { KeyboardEvent } from 'react'
import { Platform } from 'react-native'

function press(event: KeyboardEvent<HTMLElement>): void {
  const { key, repeat, target, currentTarget } = event
  const role = currentTarget.getAttribute('role')
  if (role === 'button' || target !== currentTarget || key !== (role === 'link' ? 'Enter' : ' ')) return
  // By default, browsers scroll the page when the space bar is pressed.
  event.preventDefault()
  if (!repeat) currentTarget.click()
}

/**
 * Lets the Enter key press links, and the space bar check boxes, radio buttons and menu items. In react-native-web, only buttons react
 * to all their keys.
 */
export const keysThatPress = Platform.OS === 'web' ? { onKeyDownCapture: press } : undefined
