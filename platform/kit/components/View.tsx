import { cloneElement, isValidElement } from 'react'
import { View as NativeView, type ViewProps as NativeViewProps } from 'react-native'
import { bindPlain } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { overlay } from '../style/merge'
import { flatten } from '../style/scope'
import { forScreenReaders, type Kit } from './kitProps'

const directionNames = /(^| )(horizontal|vertical)( |$)/

/** Adds a direction to `styleName` if it has none. Variants such as "h-center" need one. */
const direction = (byDefault: string) => (props: { styleName?: string }) =>
  props.styleName && !directionNames.test(props.styleName) ? byDefault : ''

export const columnByDefault = direction('as-column')
export const rowByDefault = direction('as-row')

export type ViewProps = Kit<NativeViewProps> & {
  /** Renders no view, but passes the style to the only child. */
  virtual?: boolean
}

export const View = bindPlain<ViewProps>(
  'brivola.ui.View',
  ({ virtual, style, styleName, children, ...props }) => {
    if (virtual && isValidElement<{ style?: unknown }>(children)) {
      return cloneElement(children, { style: overlay(style, flatten(children.props.style) ?? {}) })
    }
    return (
      <NativeView {...forScreenReaders(props)} style={leafStyle(style)}>
        {children}
      </NativeView>
    )
  },
  columnByDefault,
)

/** Creates a container component. Containers only differ in their style entry. */
export const container = (name: string, namesFromProps = columnByDefault) =>
  bindPlain<Kit<NativeViewProps>>(
    name,
    ({ style, styleName, ...props }) => <NativeView {...forScreenReaders(props)} style={leafStyle(style)} />,
    namesFromProps,
  )

export const Screen = container('brivola.ui.Screen')
