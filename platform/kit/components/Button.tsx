import { Children } from 'react'
import { View, type ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { include, type Style } from '../style/merge'
import { themeColour, themeFont, variable } from '../style/variables'
import { forScreenReaders, type Kit } from './kitProps'
import { Text } from './Text'
import { Pressed, type PressedProps } from './TouchableOpacity'
import { containerIncludes, rowByDefault } from './View'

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

type ButtonGroupProps = Kit<ViewProps> & { shadow?: boolean; gutter?: 'sm' | 'md' | 'lg' }

const groupNames = (props: ButtonGroupProps) =>
  `${rowByDefault(props)} gap-${props.gutter ?? 'sm'}${props.shadow ? ' shadow' : ''}`

/** Buttons side by side, with gaps between them. */
export const ButtonGroup = bindStyle(
  'brivola.ui.ButtonGroup',
  groupNames,
)(({ shadow, gutter, style, styleName, ...props }: ButtonGroupProps) => (
  <View {...forScreenReaders(props)} style={leafStyle(style)} />
))

export const buttonEntries = (): Style => {
  const label = { ...themeFont('primaryButtonText', 14), color: themeColour('primaryButtonText.color') }
  return {
    'brivola.ui.Button': {
      [include]: ['commonVariants', 'containerVariants', 'guttersMargin'],
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      minHeight: 40,
      gap: variable('smallGutter'),
      paddingHorizontal: variable('mediumGutter'),
      backgroundColor: themeColour('primaryButtonBackgroundColor'),
      borderColor: themeColour('primaryButtonBorderColor'),
      borderRadius: 4,
      'brivola.ui.Text': label,
      'brivola.ui.Icon': { color: label.color },
      // A button has margins, which a width of 100 % would push out of its parent.
      '.full-width': { width: null },
      '.secondary': secondary(),
      '.stacked': { flexDirection: 'column', gap: 0, paddingVertical: variable('smallGutter') },
      '.disabled': { opacity: 0.5 },
      '.clear': { [include]: ['clearButton'] },
      '.tight': { [include]: ['tightButton'] },
      '.textual': { [include]: ['textualButton'] },
    },
  }
}

function secondary(): Style {
  const color = themeColour('secondaryButtonTextColor')
  return {
    backgroundColor: themeColour('secondaryButtonBackgroundColor'),
    borderColor: variable('secondaryButtonBorderColor') ?? color,
    borderWidth: 1,
    'brivola.ui.Text': { color },
    'brivola.ui.Icon': { color },
  }
}

/** Also called by the extension that styles these controls, with its own variables. */
export const buttonStyleResolver = (variable: (path: string) => any): Style => ({
  'brivola.ui.ButtonGroup': {
    ...containerIncludes,
    flexDirection: 'row',
    alignItems: 'center',
    '.gap-sm': { gap: variable('smallGutter') },
    '.gap-md': { gap: variable('mediumGutter') },
    '.gap-lg': { gap: variable('largeGutter') },
    '.shadow': {
      backgroundColor: variable('backgroundColor') ?? themeColour('backgroundColor'),
      shadowColor: '#000000',
      shadowOffset: { width: 0, height: 2 },
      shadowOpacity: 0.15,
      shadowRadius: 3,
      elevation: 3,
    },
  },
})
