import { type AnyProps, Button, bindStyle, Icon, Spinner, type Style, type Styled, Text, View, variable } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { getStore } from 'brivola.redux/app/store'
import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react'
import { type ImageRequireSource, useWindowDimensions } from 'react-native'
import { vrelmont } from '../names'
import { FastImage } from '../pictures/FastImage'
import { widestButton } from './buttons.style'
import { useClientIcon } from './IconRegistry'

export interface VrelButtonProps {
  onPress: () => void
  children: ReactNode
  /** Variants of the kit's button. */
  styleName?: string
  /** Shows a spinner instead of the content. The button's size doesn't change. */
  loading?: boolean
  disabled?: boolean
  /** Looks disabled, but can be pressed. */
  isDisabledStyle?: boolean
  fullWidth?: boolean
  buttonStyle?: Style
  /** Style of the row around the button. */
  viewStyle?: Style
  /** Selects `activatedStyle` or `deactivatedStyle`. */
  isButtonActive?: boolean
  activatedStyle?: Style
  deactivatedStyle?: Style
  iconName?: string
  iconUri?: string
  imageSource?: ImageRequireSource
  defaultIcon?: string
  iconStyle?: Style
  noTintColor?: boolean
  /** Puts the icon at the left edge, so that the text stays centred. */
  floatingIcon?: boolean
  testID?: string
  accessibilityLabel?: string
}

type Drawn = VrelButtonProps & Styled<'tarvik.vrelmont.VrelButton'>

export const VrelButton = bindStyle(vrelmont('VrelButton'))<VrelButtonProps>(props => {
  const { onPress, children, styleName = 'general md-vrel-button', loading = false, style, testID, accessibilityLabel } = props
  const isDisabled = Boolean(loading || props.disabled)
  const looksDisabled = isDisabled || props.isDisabledStyle
  const { width } = useWindowDimensions()
  const faded = looksDisabled && { opacity: 0.3 }
  const { padding, paddingTop, paddingBottom } = props.viewStyle ?? {}
  return (
    <View style={{ ...row, ...props.viewStyle, ...(!loading && faded) }}>
      <Button
        accessible
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        accessibilityState={{ disabled: isDisabled, busy: loading }}
        testID={testID}
        disabled={isDisabled}
        styleName={styleName}
        style={{ maxWidth: widestButton(width), ...buttonStyle(props), ...(loading && faded) }}
        onPress={() => onPress()}
      >
        <ButtonIcon {...props} isHidden={loading} />
        {Children.map(children, child => content(child, loading))}
      </Button>
      {/* Beside the button, because nobody would see a faded spinner. */}
      {loading && (
        <View style={{ ...cover, padding, paddingTop, paddingBottom }} pointerEvents="none" aria-hidden>
          <Spinner style={{ ...style.spinner, size: 'small', color: variable('text.color') }} />
        </View>
      )}
    </View>
  )
})

const row = { width: '100%', alignItems: 'center', justifyContent: 'center', opacity: 1, flexDirection: 'row' }
const edges = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 }
const cover = { ...edges, alignItems: 'center', justifyContent: 'center', zIndex: 999 }

function buttonStyle({ style, isButtonActive = true, activatedStyle, deactivatedStyle, fullWidth, ...props }: Drawn) {
  return {
    width: `${style.buttonWidth}%`,
    position: 'relative',
    alignSelf: 'center',
    padding: 0,
    // Buttons have a minimum height, so this padding only matters if a large text needs a second line.
    paddingVertical: 4,
    margin: 0,
    // Doesn't fade a disabled button, because the row around it is faded.
    opacity: 1,
    ...props.buttonStyle,
    ...(isButtonActive ? activatedStyle : deactivatedStyle),
    ...(fullWidth && { width: '100%' }),
  }
}

/** Returns how much the phone's font size setting may enlarge a button's text: three times, unless the client allows less. */
function largestScale(): number {
  const state = getStore()?.getState()
  const limit = state && getVrelSettings(state, 'application')?.max_font_size_multiplier
  // A setting of 0 means that texts have no limit.
  return Math.min(3, limit || 3)
}

/** Limits texts to one line. The kit adds lines if the customer enlarges texts. */
function content(child: ReactNode, isHidden: boolean): ReactNode {
  const element = typeof child === 'string' || typeof child === 'number' ? <Text>{child}</Text> : child
  if (!isValidElement(element)) return element
  const { props, type } = element as ReactElement<AnyProps>
  return cloneElement(element as ReactElement<AnyProps>, {
    ...(type === Text && {
      numberOfLines: 1,
      maxFontSizeMultiplier: props.maxFontSizeMultiplier ?? largestScale(),
    }),
    // Makes the content transparent instead of removing it, so that the button keeps its size.
    ...(isHidden && { style: [props.style, { opacity: 0 }] }),
  })
}

type ButtonIconProps = Drawn & { isHidden: boolean }

/** Draws a button's icon: a picture from the app, the client's own icon, or an icon from the kit. */
function ButtonIcon(props: ButtonIconProps) {
  const icon = useIcon(props)
  if (!icon || !props.floatingIcon) return icon
  return <View style={{ position: 'absolute', left: 16 }}>{icon}</View>
}

function useIcon({ style, iconStyle, noTintColor, isHidden, ...props }: ButtonIconProps) {
  const { clientIcon, onError } = useClientIcon(props.iconName, props.iconUri)
  const source = props.imageSource ?? (clientIcon ? { uri: clientIcon } : undefined)
  const hidden = isHidden && { opacity: 0 }
  if (source) {
    const { tintColor, ...frame } = { ...style.baseImageIconStyle, ...iconStyle }
    return <FastImage source={source} onError={onError} style={{ ...frame, ...(!noTintColor && { tintColor }), ...hidden }} />
  }
  if (!props.defaultIcon) return null
  const { tintColor, ...named } = { ...style.baseIconStyle, ...iconStyle }
  return <Icon name={props.defaultIcon} style={{ ...named, ...hidden }} />
}
