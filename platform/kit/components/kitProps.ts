import type { ComponentType, ReactNode, Ref } from 'react'
import { Platform } from 'react-native'
import type { Stylable } from '../style/sheet'

/** Props from the client's configuration or another extension. They are only known at run time. */
export type AnyProps = Record<string, any>

/** A component that is looked up by name at run time, in the configuration or another extension. */
export type AnyComponent = ComponentType<any>

/** The props of a kit component: those of the React Native component that it renders, but with the kit's styles. */
export type Kit<Props> = Omit<Props, 'style' | 'ref'> & Stylable & { children?: ReactNode; ref?: Ref<any> }

const states = ['checked', 'disabled', 'expanded', 'busy']
const measures = ['now', 'min', 'max', 'text']

/** Roles of React Native, and the roles that browsers need instead. */
const roles: Record<string, string> = { imagebutton: 'button', search: 'searchbox', menuitem: 'menuitemradio' }
/** The attribute that marks an element as selected, by the element's role. For all other roles, it is `aria-pressed`. */
const chosen: Record<string, string> = { tab: 'aria-selected', menuitem: 'aria-checked' }

/**
 * On iPhones, React Native describes check boxes and radio buttons in English, whatever the app's language. Switches and selected
 * buttons are described by the system, in the customer's language.
 */
function forVoiceOver<Props extends Record<string, any>>(props: Props): Props {
  const { accessibilityRole: role, accessibilityState: state } = props
  if (role === 'checkbox') return { ...props, accessibilityRole: 'switch' }
  if (role !== 'radio') return props
  return { ...props, accessibilityRole: 'button', accessibilityState: { ...state, checked: undefined, selected: state?.checked } }
}

/**
 * Translates accessibility props to ARIA attributes. react-native-web ignores `accessibilityState` and `accessibilityValue`, and
 * passes on roles that browsers don't know.
 */
export function forScreenReaders<Props extends Record<string, any>>(props: Props): Props {
  const { accessible, accessibilityLabel: label, accessibilityRole: role, accessibilityState: state } = props
  const value = props.accessibilityValue
  if (Platform.OS === 'ios') return forVoiceOver(props)
  if (Platform.OS !== 'web' || !(role || state || value || accessible)) return props
  const aria: Record<string, unknown> = {}
  for (const name of states) if (state?.[name] !== undefined) aria[`aria-${name}`] = state[name]
  if (state?.selected !== undefined) aria[chosen[role] ?? 'aria-pressed'] = state.selected
  if (role === 'button') {
    // In browsers, screen readers read the label instead of the button's content, so the value is added to the label.
    if (label && value?.text) aria['aria-label'] = `${label}, ${value.text}`
  } else for (const name of measures) if (value?.[name] !== undefined) aria[`aria-value${name}`] = value[name]
  // The screen's title has level 1, so all other headings have level 2.
  if (role === 'header') aria['aria-level'] = 2
  // In browsers, screen readers ignore the label of a plain box. So a box with a label gets the role "img".
  const webRole = role ? (roles[role] ?? role) : accessible && label && 'img'
  return { ...aria, ...props, ...(webRole && { accessibilityRole: webRole }) }
}
