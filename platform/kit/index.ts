// Only exports light modules. `@app/kit/carousel`, `@app/kit/html` and `@app/kit/video` load heavy libraries, so they must be
// imported separately.

export { LOWER_INSET } from '@app/device/dialog-look'
export { AnimatedText } from './components/AnimatedText'
export { announce } from './components/announce'
export { arrowKeys } from './components/arrowKeys'
export { Button, ButtonGroup } from './components/Button'
export { setButtonNames } from './components/buttonNames'
export { DropDownMenu } from './components/DropDownMenu'
export { EmptyStateView } from './components/EmptyStateView'
export { FormError } from './components/FormError'
export { registerHtmlElement } from './components/Html'
export { Icon } from './components/Icon'
export { Image, ImageBackground } from './components/Image'
export { KeyboardAvoided } from './components/KeyboardAvoided'
export { KeyboardAwareScrollView } from './components/KeyboardAwareScrollView'
export { useKeyboardHeight } from './components/keyboard'
export type { AnyComponent, AnyProps } from './components/kitProps'
export { Lightbox } from './components/Lightbox'
export { List, RowBoundary } from './components/List'
export { ListView } from './components/ListView'
export { NavigationBar } from './components/NavigationBar'
export { PageIndicators } from './components/PageIndicators'
export { getImageSize, prefetchImage, setImageTransformer, useTransformed } from './components/Picture'
export { PullToRefresh } from './components/PullToRefresh'
export { ProgressBar, ShimmerPlaceholder, Spinner } from './components/progress'
export { Radio } from './components/Radio'
export { ScrollView } from './components/ScrollView'
export { SearchField } from './components/SearchField'
export { ShareButton } from './components/ShareButton'
export { Switch } from './components/Switch'
export { Card, Divider, GridRow, groupRows, Overlay, Row, SectionHeader, Tile } from './components/surfaces'
export { Caption, Heading, Subtitle, setTextDefaults, Text, Title, textGrowth, textScale } from './components/Text'
export { FormGroup, TextInput } from './components/TextInput'
export { Toast } from './components/Toast'
export { TouchableOpacity } from './components/TouchableOpacity'
export { useFailure } from './components/useFailure'
export { Screen, View } from './components/View'
export { type Drawing, type DrawingProps, outlined } from './icons/outlined'
export { iconNames, registerIcons } from './icons/registry'
export { bindStyle, StyleProvider } from './style/bindStyle'
export {
  byDevice,
  IPHONE_X_HOME_INDICATOR_PADDING,
  IPHONE_X_NOTCH_PADDING,
  IPHONE_XR_NOTCH_PADDING,
  NAVIGATION_HEADER_HEIGHT,
  scaled,
  scaledHeight,
  setDevice,
  usePictureHeight,
} from './style/deviceSizes'
export { leafStyle } from './style/leafStyle'
export {
  colourOver,
  fontFamily,
  fontStyle,
  fontWeight,
  legibleColour,
  lineHeight,
  pushStatusBar,
  readableOn,
  touchFeedback,
  withAlpha,
} from './style/look'
export { entryOf, include, type Style } from './style/merge'
export { type Entries, mergeTheme } from './style/mergeTheme'
export type { Bound, Sheet, Stylable, Styled, StyleOf } from './style/sheet'
export {
  boldText,
  centredText,
  fontOf,
  getFontStyles,
  LINEHEIGHT_FACTOR,
  sized,
  textFont,
  textStyle,
  uprightTextStyle,
  withFont,
} from './style/textStyle'
export {
  cardColour,
  currentVariables,
  defaultVariables,
  isDarkTheme,
  scopedVariables,
  setVariables,
  shadeColour,
  themeFont,
  type Variable,
  variable,
} from './style/variables'
export { baseEntries } from './theme/baseTheme'
export { buttonStyleResolver } from './theme/buttons'
export { radioStyleResolver } from './theme/fields'
export { isEmailAddress, isPhoneNumber, isTextKind, type TextKind } from './typed'
