import { Animated, Text as NativeText, type TextProps as NativeTextProps } from 'react-native'
import { bindPlain, bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { include, type Style } from '../style/merge'
import { themeColour, variable } from '../style/variables'
import { forScreenReaders, type Kit } from './kitProps'

interface TextDefaults {
  allowFontScaling?: boolean
  maxFontSizeMultiplier?: number
}

let defaults: TextDefaults = {}

/** How far texts and text fields follow the phone's own text size, unless one says otherwise itself. */
export function setTextDefaults(values: TextDefaults): void {
  defaults = values
}

/** Read at every drawing: the configuration may arrive after the first texts. */
export const textDefaults = (): TextDefaults => defaults

export type TextProps = Kit<NativeTextProps>

const isPlain = ({ children }: TextProps) => [children].flat().every(child => child === null || typeof child !== 'object')

const draw = ({ style, styleName, ...props }: TextProps) => (
  <NativeText {...textDefaults()} {...forScreenReaders(props)} style={leafStyle(style)} />
)
/** Screen readers jump from one to the next. */
const drawHeading = (props: TextProps) => draw({ accessibilityRole: 'header', ...props })

const text = (name: string, drawing = draw) => bindPlain(name, drawing, undefined, isPlain)

export const Text = text('brivola.ui.Text')
export const Heading = text('brivola.ui.Heading', drawHeading)
export const Title = text('brivola.ui.Title', drawHeading)
export const Subtitle = text('brivola.ui.Subtitle')
export const Caption = text('brivola.ui.Caption')

/** A text whose style may hold animated values. */
export const AnimatedText = bindStyle('brivola.ui.Text')(({ style, styleName, ...props }: TextProps) => (
  <Animated.Text {...textDefaults()} {...forScreenReaders(props)} style={leafStyle(style)} />
))

export const textEntries = (): Style => ({
  'brivola.ui.Text': look('text', 15),
  'brivola.ui.Heading': look('heading', 30),
  'brivola.ui.Title': look('title', 18),
  'brivola.ui.Subtitle': look('subtitle', 15),
  'brivola.ui.Caption': look('caption', 14),
})

function look(record: string, fontSize: number): Style {
  return {
    [include]: ['commonVariants', 'guttersMargin'],
    color: variable(`${record}.color`) ?? '#222222',
    fontSize: variable(`${record}.fontSize`) ?? fontSize,
    '.h-center': { textAlign: 'center' },
    '.center': { textAlign: 'center' },
    '.regular': { fontWeight: 'normal' },
    '.bright': { color: themeColour('imageOverlayTextColor') },
  }
}
