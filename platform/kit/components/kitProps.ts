import type { ComponentType, ReactNode, Ref } from 'react'
import { Platform } from 'react-native'
import type { Stylable } from '../style/sheet'

/** Props from the client's configuration or another extension, which aren't known when the code is compiled. */
export type AnyProps = Record<string, any>

/** A component that is found by name at run time, in the configuration or another extension. */
export type AnyComponent = ComponentType<any>

/** The props of a kit component: those of the React Native component it renders, any style, and style names. */
export type Kit<Props> = Omit<Props, 'style' | 'ref'> & Stylable & { children?: ReactNode; ref?: Ref<any> }

const states = ['checked', 'disabled', 'expanded', 'busy']
const measures = ['now', 'min', 'max', 'text']

/** ARIA roles for roles that only phones know. `chosen` holds the attribute for "selected", which depends on the role. */
const roles: Record<string, string> = { imagebutton: 'button', search: 'searchbox', menuitem: 'menuitemradio' }
const chosen: Record<string, string> = { tab: 'aria-selected', menuitem: 'aria-checked' }

/**
 * Translates accessibility props to ARIA attributes. react-native-web ignores `accessibilityState` and `accessibilityValue`, and
 * passes on roles that browsers don't know.
 */
export function forScreenReaders<Props extends Record<string, any>>(props: Props): Props {
  const { accessible, accessibilityLabel: label, accessibilityRole: role, accessibilityState: state } = props
  const value = props.accessibilityValue
  if (Platform.OS !== 'web' || !(role || state || value || accessible)) return props
  const aria: Record<string, unknown> = {}
  for (const name of states) if (state?.[name] !== undefined) aria[`aria-${name}`] = state[name]
  if (state?.selected !== undefined) aria[chosen[role] ?? 'aria-pressed'] = state.selected
  if (role === 'button') {
    // In browsers, a label replaces the button's content, so the value is added to the label.
    if (label && value?.text) aria['aria-label'] = `${label}, ${value.text}`
  } else for (const name of measures) if (value?.[name] !== undefined) aria[`aria-value${name}`] = value[name]
  // Level 1 is the screen's title.
  if (role === 'header') aria['aria-level'] = 2
  // On phones, a box with a label is read as one element. Browsers only do so for images.
  const webRole = role ? (roles[role] ?? role) : accessible && label && 'img'
  return { ...aria, ...props, ...(webRole && { accessibilityRole: webRole }) }
}
