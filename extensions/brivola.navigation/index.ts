import { screens } from './app/screens'

export const { IconGrid, List } = screens
export {
  IPHONE_X_HOME_INDICATOR_PADDING,
  IPHONE_X_NOTCH_PADDING,
  IPHONE_XR_NOTCH_PADDING,
  NAVIGATION_HEADER_HEIGHT,
} from '@app/kit'
export { BackHandlerAndroid } from './app/decorators/BackHandlerAndroid'
export { Decorators } from './app/decorators/Decorators'
export { withBackHandling } from './app/decorators/withBackHandling'
export { HeaderBackButton, HeaderCloseButton, HeaderIconButton, HeaderTextButton } from './app/header/HeaderButtons'
export { HeaderTitle } from './app/header/HeaderTitle'
export { composeNavigationStyles, HeaderBackground, HeaderStyles } from './app/header/headerStyles'
export { NavigationBaseItem } from './app/items/NavigationBaseItem'
export { MAIN_NAVIGATION_SCREEN_TYPES, MODAL, TAB_BAR } from './app/names'
export { getCurrentRoute, goBack, navigationRef } from './app/routing/container'
export { navigateTo, push, replace } from './app/routing/navigate'
export { getRouteParams, type Route, type RouteParams } from './app/routing/routeParams'
export { closeModal, ModalScreens, openInModal } from './app/stacks/ModalScreens'
export { NavigationStacks } from './app/stacks/NavigationStacks'
export { isTabBarNavigation } from './app/state/rootScreen'
export { getNavInitialized, SET_NAVIGATION_INITIALIZED } from './app/state/state'
export { FocusTriggerBase } from './app/wrappers/FocusTriggerBase'
export { withChildrenRequired, withChildrenRequired as shortcutChildrenRequired } from './app/wrappers/withChildrenRequired'
export { withIsFocused } from './app/wrappers/withIsFocused'
export { withSubNavigationScreen } from './app/wrappers/withSubNavigationScreen'
