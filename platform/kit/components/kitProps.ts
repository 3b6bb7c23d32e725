import type { ComponentType, ReactNode, Ref } from 'react'
import { Platform } from 'react-native'
import type { Stylable } from '../style/sheet'

/** Properties that nobody knows before the app runs, because the client's configuration or another extension gives them. */
export type AnyProps = Record<string, any>

/** A component that is found while the app runs: by a name in the configuration, or in another extension. */
export type AnyComponent = ComponentType<any>

/** Every kit component takes the properties of the React Native component it draws, any style record, and style names. */
export type Kit<Props> = Omit<Props, 'style' | 'ref'> & Stylable & { children?: ReactNode; ref?: Ref<any> }

const states = ['checked', 'disabled', 'expanded', 'busy']
const measures = ['now', 'min', 'max', 'text']

/** What browsers call the roles that only phones know, and what "selected" means to others than buttons. */
const roles: Record<string, string> = { imagebutton: 'button', search: 'searchbox', menuitem: 'menuitemradio' }
const chosen: Record<string, string> = { tab: 'aria-selected', menuitem: 'aria-checked' }

/**
 * react-native-web drops `accessibilityState` and `accessibilityValue` without a word, and hands on roles that no browser knows:
 * here they become what browsers tell.
 */
export function forScreenReaders<Props extends Record<string, any>>(props: Props): Props {
  const { accessible, accessibilityLabel: label, accessibilityRole: role, accessibilityState: state } = props
  const value = props.accessibilityValue
  if (Platform.OS !== 'web' || !(role || state || value || accessible)) return props
  const aria: Record<string, unknown> = {}
  for (const name of states) if (state?.[name] !== undefined) aria[`aria-${name}`] = state[name]
  if (state?.selected !== undefined) aria[chosen[role] ?? 'aria-pressed'] = state.selected
  if (role === 'button') {
    // A name takes the place of what the button shows.
    if (label && value?.text) aria['aria-label'] = `${label}, ${value.text}`
  } else for (const name of measures) if (value?.[name] !== undefined) aria[`aria-value${name}`] = value[name]
  // The first level is the screen's title.
  if (role === 'header') aria['aria-level'] = 2
  // Phones read the label of a box in place of what it holds; browsers do so for pictures.
  const webRole = role ? (roles[role] ?? role) : accessible && label && 'img'
  return { ...aria, ...props, ...(webRole && { accessibilityRole: webRole }) }
}
