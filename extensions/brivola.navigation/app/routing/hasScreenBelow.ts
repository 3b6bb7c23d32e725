import type { NavigationProp } from '@react-navigation/native'

type Navigation = Pick<NavigationProp<Record<string, object | undefined>>, 'getState' | 'getParent'>

/** Returns whether there is a screen to go back to in this tab. If there is none, going back would switch to another tab. */
export function hasScreenBelow(navigation: Navigation): boolean {
  const { type, index } = navigation.getState()
  const parent = navigation.getParent<Navigation>()
  return (type === 'stack' && index > 0) || (parent !== undefined && hasScreenBelow(parent))
}
