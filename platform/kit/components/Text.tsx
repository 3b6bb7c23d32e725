import { setDialogScaling } from '@app/device/dialog-look/Text'
import { Dimensions, Text as NativeText, type TextProps as NativeTextProps, PixelRatio } from 'react-native'
import { bindPlain } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { keysThatPress } from './keysThatPress'
import { forScreenReaders, type Kit } from './kitProps'

interface TextDefaults {
  allowFontScaling?: boolean
  maxFontSizeMultiplier?: number
}

let defaults: TextDefaults = {}

/**
 * Limits how much the phone's font size setting enlarges texts and input fields. Props of a single text override these limits.
 */
export function setTextDefaults(values: TextDefaults): void {
  defaults = values
  setDialogScaling(values)
}

/** Returns the limits for enlarging texts. Call this on each render, because they may change. */
export const textDefaults = (): TextDefaults => defaults

export type TextProps = Kit<NativeTextProps>

const isPlain = ({ children }: TextProps) => [children].flat().every(child => child === null || typeof child !== 'object')

/** With larger words, more of each line stays empty. So an enlarged text needs an extra 25% of lines. */
const WRAPPING_LOSS = 1.25

/** Returns the factor by which the phone's font size setting enlarges texts, within the given limits. */
export const textScale = ({ allowFontScaling, maxFontSizeMultiplier: most } = defaults): number =>
  allowFontScaling === false ? 1 : Math.min(PixelRatio.getFontScale(), most || Number.POSITIVE_INFINITY)

const SMALL_PHONE = 320

/**
 * Returns how much wider texts are than usual, compared to the window. In browsers, customers enlarge texts by zooming the page, which
 * makes the window narrower than a phone.
 */
export const textGrowth = (limits = defaults): number => Math.max(textScale(limits), SMALL_PHONE / Dimensions.get('window').width)

/** Raises `numberOfLines` if the phone or the browser enlarges texts, because the same words then need more lines. */
function linesOf({ numberOfLines, allowFontScaling, maxFontSizeMultiplier }: TextProps): number | undefined {
  const growth = textGrowth({ allowFontScaling, maxFontSizeMultiplier: maxFontSizeMultiplier ?? undefined })
  return numberOfLines && growth > 1 ? Math.ceil(numberOfLines * growth * WRAPPING_LOSS) : numberOfLines
}

/**
 * Limits how much the phone enlarges the text, and gives larger text more lines. Texts that turn off scaling themselves, such as
 * headers and tabs, have no room for more.
 */
export function textProps(props: TextProps): TextProps {
  const all = { ...defaults, ...forScreenReaders(props) }
  return { ...all, numberOfLines: props.allowFontScaling === false ? props.numberOfLines : linesOf(all) }
}

const draw = ({ style, styleName, ...props }: TextProps) => (
  <NativeText {...(props.onPress && keysThatPress)} {...textProps(props)} style={leafStyle(style)} />
)
/** Draws a text as a heading. Screen readers can jump from heading to heading. */
const drawHeading = (props: TextProps) => draw({ accessibilityRole: 'header', ...props })

const text = (name: string, drawing = draw) => bindPlain(name, drawing, undefined, isPlain)

export const Text = text('brivola.ui.Text')
export const Heading = text('brivola.ui.Heading', drawHeading)
export const Title = text('brivola.ui.Title', drawHeading)
export const Subtitle = text('brivola.ui.Subtitle')
export const Caption = text('brivola.ui.Caption')
