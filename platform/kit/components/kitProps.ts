import type { ComponentType, ReactNode, Ref } from 'react'
import { Platform } from 'react-native'
import type { Stylable } from '../style/sheet'

/** Properties that nobody knows before the app runs, because the client's configuration or another extension gives them. */
export type AnyProps = Record<string, any>

/** A component that is found while the app runs: by a name in the configuration, or in another extension. */
export type AnyComponent = ComponentType<any>

/** Every kit component takes the properties of the React Native component it draws, any style record, and style names. */
export type Kit<Props> = Omit<Props, 'style' | 'ref'> & Stylable & { children?: ReactNode; ref?: Ref<any> }

const states = ['selected', 'checked', 'disabled', 'expanded', 'busy']
const values = ['now', 'min', 'max', 'text']

/** react-native-web drops `accessibilityState` and `accessibilityValue` without a word: the browser gets them as `aria-*`. */
export function forScreenReaders<Props extends Record<string, any>>(props: Props): Props {
  const { accessibilityState: state, accessibilityValue: value } = props
  if (Platform.OS !== 'web' || !(state || value)) return props
  const aria: Record<string, unknown> = {}
  for (const name of states) if (state?.[name] !== undefined) aria[`aria-${name}`] = state[name]
  for (const name of values) if (value?.[name] !== undefined) aria[`aria-value${name}`] = value[name]
  return { ...aria, ...props }
}
