import { Button, bindStyle, NavigationBar, Screen, Title, View } from '@app/kit'
import type { ReactNode } from 'react'
import { useWindowDimensions } from 'react-native'
import Modal from 'react-native-modal'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { VrelIcon } from '../buttons/VrelIcon'
import { ext } from '../names'
import { t } from '../texts'
import { useHeaderHeight } from './useHeaderHeight'

export interface FullScreenModalWrapperProps {
  isModalVisible: boolean
  /** Called whenever the modal asks to close; its owner hides it. */
  closeModal: () => void
  shouldShowNavBar?: boolean
  navBarTitle?: string
  navBarStyle?: Record<string, any>
  navIconsColor?: string
  shouldShowShadow?: boolean
  /** Takes the place of the close button. */
  leftComponent?: ReactNode
  rightComponent?: ReactNode
  closeIcon?: string
  showCloseButton?: boolean
  closeOnBackdropPress?: boolean
  children?: ReactNode
  style?: any
  /** Everything else is for the modal itself, such as its animations. */
  [modalProp: string]: any
}

const ANIMATION_MS = 300
const BACKDROP_OPACITY = 0.4
const SHADOW_MARGIN = { marginBottom: 15 }

/** A modal over the whole screen, with a bar that has a title and a close button. */
export const FullScreenModalWrapper = bindStyle(ext('FullScreenModalWrapper'))((props: FullScreenModalWrapperProps) => {
  const { isModalVisible, closeModal, closeOnBackdropPress = false, shouldShowNavBar = true, children, style } = props
  const { navBarTitle, navBarStyle, navIconsColor, shouldShowShadow, ...others } = props
  const { leftComponent, rightComponent, closeIcon, showCloseButton, styleName, ...modalProps } = others
  const { height } = useWindowDimensions()
  return (
    <Modal
      animationIn="slideInUp"
      animationOut="slideOutDown"
      animationInTiming={ANIMATION_MS}
      animationOutTiming={ANIMATION_MS}
      hideModalContentWhileAnimating
      useNativeDriver
      deviceHeight={height}
      backdropTransitionOutTiming={0}
      backdropOpacity={BACKDROP_OPACITY}
      accessibilityLabel={navBarTitle || undefined}
      onBackButtonPress={closeModal}
      onBackdropPress={closeOnBackdropPress ? closeModal : undefined}
      {...modalProps}
      isVisible={isModalVisible}
      style={style.modal}
    >
      <Screen testID="modal" accessibilityViewIsModal style={style.container}>
        {shouldShowNavBar && <ModalBar {...props} />}
        {children}
      </Screen>
    </Modal>
  )
})

function ModalBar(props: FullScreenModalWrapperProps) {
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
        <Title allowFontScaling={false} numberOfLines={1} style={navBar.title}>
          {navBarTitle}
        </Title>
      }
      rightComponent={rightComponent}
      style={bar}
    />
  )
}
