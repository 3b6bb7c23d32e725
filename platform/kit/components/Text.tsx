import { Text as NativeText, type TextProps as NativeTextProps } from 'react-native'
import { bindPlain } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { forScreenReaders } from './forScreenReaders'
import type { Kit } from './kitProps'
import { textDefaults } from './textDefaults'

export type TextProps = Kit<NativeTextProps>

const isPlain = ({ children }: TextProps) => [children].flat().every(child => child === null || typeof child !== 'object')

const draw = ({ style, styleName, ...props }: TextProps) => (
  <NativeText {...textDefaults()} {...forScreenReaders(props)} style={leafStyle(style)} />
)

const text = (name: string) => bindPlain(name, draw, undefined, isPlain)

export const Text = text('brivola.ui.Text')
export const Heading = text('brivola.ui.Heading')
export const Title = text('brivola.ui.Title')
export const Subtitle = text('brivola.ui.Subtitle')
export const Caption = text('brivola.ui.Caption')
