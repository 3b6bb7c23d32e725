import { Children } from 'react'
import { bindStyle } from '../style/bindStyle'
import { rowByDefault } from './direction'
import { Pressed, type PressedProps } from './Pressed'
import { Text } from './Text'

const ownNames = (props: PressedProps) => (props.disabled ? `disabled ${rowByDefault(props)}` : rowByDefault(props))

/** Holds kit texts and icons, which its style entry colours; a plain text becomes a kit text. */
export const Button = bindStyle(
  'brivola.ui.Button',
  ownNames,
)(({ children, ...props }: PressedProps) => (
  <Pressed {...props}>
    {Children.map(children, child => (typeof child === 'string' || typeof child === 'number' ? <Text>{child}</Text> : child))}
  </Pressed>
))
