import { cloneElement, isValidElement } from 'react'
import { View as NativeView, type ViewProps as NativeViewProps } from 'react-native'
import { bindPlain } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { overlay } from '../style/merge'
import { flatten } from '../style/scope'
import { columnByDefault } from './direction'
import { forScreenReaders } from './forScreenReaders'
import type { Kit } from './kitProps'

export type ViewProps = Kit<NativeViewProps> & {
  /** Draws no box of its own: its style goes to its one child. */
  virtual?: boolean
}

export const View = bindPlain(
  'brivola.ui.View',
  ({ virtual, style, styleName, children, ...props }: ViewProps) => {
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
