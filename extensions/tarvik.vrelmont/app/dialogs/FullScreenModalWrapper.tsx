import { platform } from '@app/device/platform'
import {
  Button,
  bindStyle,
  NAVIGATION_HEADER_HEIGHT,
  NavigationBar,
  Screen,
  type Style,
  type Styled,
  Title,
  View,
} from '@app/kit'
import type { ReactNode } from 'react'
import { useWindowDimensions } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { ext } from '../names'
import { t } from '../texts'
import { Overlay, type OverlayProps } from './Overlay'

export interface FullScreenModalWrapperProps extends Pick<OverlayProps, 'animation' | 'avoidKeyboard'> {
  isModalVisible: boolean
  /** Called when the customer wants to close the modal. Must set `isModalVisible` to false: the modal doesn't hide itself. */
  closeModal: () => void
  shouldShowNavBar?: boolean
  navBarTitle?: string
  navBarStyle?: Style
  navIconsColor?: string
  shouldShowShadow?: boolean
  /** Replaces the close button. */
  leftComponent?: ReactNode
  rightComponent?: ReactNode
  closeIcon?: string
  showCloseButton?: boolean
  closeOnBackdropPress?: boolean
  children?: ReactNode
}

const SHADOW_MARGIN = { marginBottom: 15 }

/** A full-screen modal with a bar for title and close button. */
export const FullScreenModalWrapper = bindStyle(ext('FullScreenModalWrapper'))<FullScreenModalWrapperProps>(props => {
  const { isModalVisible, closeModal, closeOnBackdropPress = false, shouldShowNavBar = true, children, style } = props
  return (
    <Overlay
      isVisible={isModalVisible}
      close={closeModal}
      closesOnBackdrop={closeOnBackdropPress}
      animation={props.animation}
      avoidKeyboard={props.avoidKeyboard}
      label={props.navBarTitle || undefined}
      style={style.modal}
    >
      <Screen testID="modal" accessibilityViewIsModal style={style.container}>
        {shouldShowNavBar && <ModalBar {...props} />}
        {children}
      </Screen>
    </Overlay>
  )
})

function ModalBar(props: FullScreenModalWrapperProps & Styled<'tarvik.vrelmont.FullScreenModalWrapper'>) {
  const { navBarTitle = '', navBarStyle = {}, navIconsColor = '', shouldShowShadow = false, rightComponent, closeModal } = props
  const { leftComponent, closeIcon = 'close', showCloseButton = true } = props
  const { navBar = {} } = props.style
  const { top } = useSafeAreaInsets()
  const height = useHeaderHeight(top)
  const bar = {
    container: { ...navBar.container, ...(shouldShowShadow && SHADOW_MARGIN), ...navBarStyle.container },
    componentsContainer: {
      ...navBar.componentsContainer,
      ...navBarStyle.componentsContainer,
      paddingTop: top,
      height,
      ...(shouldShowShadow && navBar.shadow),
    },
    leftComponent: { flex: 20, ...navBarStyle.leftComponent },
    centerComponent: { flex: 60, ...navBarStyle.centerComponent },
    rightComponent: { flex: 20, ...navBarStyle.rightComponent },
  }
  const closeButton = showCloseButton && (
    <View styleName="container md-gutter-left" style={{ alignItems: 'flex-start' }}>
      <Button
        styleName="tight clear"
        testID="modal.close"
        accessibilityLabel={t('accessibility.headerCloseButtonLabel')}
        hitSlop={10}
        onPress={closeModal}
      >
        <VrelIcon defaultIcon={closeIcon} color={navIconsColor || navBar.iconColor} />
      </Button>
    </View>
  )
  return (
    <NavigationBar
      styleName="inline no-border"
      leftComponent={leftComponent ?? closeButton}
      centerComponent={
        navBarTitle ? (
          <Title allowFontScaling={false} numberOfLines={1} style={navBar.title}>
            {navBarTitle}
          </Title>
        ) : null
      }
      rightComponent={rightComponent}
      style={bar}
    />
  )
}

/** iPhones with a camera island have a top inset above 50 px. The inset is 5 px taller than their status bar. */
const ISLAND_INSET = 50
const GAP_BELOW_STATUS_BAR = 5

/** Returns the height of a screen's header including the status bar, so that the titles of modals and screens are aligned. */
function useHeaderHeight(topInset: number): number {
  const { width, height } = useWindowDimensions()
  if (platform.os !== 'ios') return topInset + NAVIGATION_HEADER_HEIGHT
  const statusBar = topInset > ISLAND_INSET ? topInset - GAP_BELOW_STATUS_BAR : topInset
  if (platform.tablet) return statusBar + 50
  return statusBar + (width > height ? 32 : 44)
}
