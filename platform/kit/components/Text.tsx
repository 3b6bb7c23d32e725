import { Text as NativeText, type TextProps as NativeTextProps, PixelRatio } from 'react-native'
import { bindPlain } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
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

/** Fewer letters fit into a line, and the larger they are, the more of it stays empty where a word does not fit. */
const LOST_AT_BREAKS = 1.25

/** How many times as large as usual the phone draws its texts, or one that says otherwise itself. */
export const growthOfLetters = ({ allowFontScaling, maxFontSizeMultiplier: most } = defaults): number =>
  allowFontScaling === false ? 1 : Math.min(PixelRatio.getFontScale(), most || Number.POSITIVE_INFINITY)

/** Larger letters need more lines for the same words. */
function linesOf({ numberOfLines, allowFontScaling, maxFontSizeMultiplier }: TextProps): number | undefined {
  const growth = growthOfLetters({ allowFontScaling, maxFontSizeMultiplier: maxFontSizeMultiplier ?? undefined })
  return numberOfLines && growth > 1 ? Math.ceil(numberOfLines * growth * LOST_AT_BREAKS) : numberOfLines
}

/** What every text is drawn with. */
export function textProps(props: TextProps): TextProps {
  const all = { ...defaults, ...forScreenReaders(props) }
  return { ...all, numberOfLines: linesOf(all) }
}

const draw = ({ style, styleName, ...props }: TextProps) => <NativeText {...textProps(props)} style={leafStyle(style)} />
/** Screen readers jump from one to the next. */
const drawHeading = (props: TextProps) => draw({ accessibilityRole: 'header', ...props })

const text = (name: string, drawing = draw) => bindPlain(name, drawing, undefined, isPlain)

export const Text = text('brivola.ui.Text')
export const Heading = text('brivola.ui.Heading', drawHeading)
export const Title = text('brivola.ui.Title', drawHeading)
export const Subtitle = text('brivola.ui.Subtitle')
export const Caption = text('brivola.ui.Caption')
