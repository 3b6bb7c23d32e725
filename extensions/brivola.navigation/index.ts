import { screens } from './app/screens'

export const { IconGrid, List } = screens
export {
  IPHONE_X_HOME_INDICATOR_PADDING,
  IPHONE_X_NOTCH_PADDING,
  IPHONE_XR_NOTCH_PADDING,
  NAVIGATION_HEADER_HEIGHT,
} from '@app/kit'
export { Decorators } from './app/decorators/Decorators'
export { FocusTriggerBase, withIsFocused } from './app/decorators/focus'
export { BackHandlerAndroid, withBackHandling } from './app/decorators/withBackHandling'
export {
  withChildrenRequired,
  withChildrenRequired as shortcutChildrenRequired,
  withSubNavigationScreen,
} from './app/folders/withSubNavigationScreen'
export { HeaderBackButton, HeaderCloseButton, HeaderIconButton, HeaderTextButton, HeaderTitle } from './app/header/headerParts'
export { composeNavigationStyles, HeaderBackground, HeaderStyles } from './app/header/headerStyles'
export { NavigationBaseItem } from './app/items/NavigationBaseItem'
export { MAIN_NAVIGATION_SCREEN_TYPES, MODAL, TAB_BAR } from './app/names'
export { getCurrentRoute, goBack, navigationRef } from './app/routing/container'
export { navigateTo, push, replace } from './app/routing/navigate'
export { getRouteParams, type Route, type RouteParams } from './app/routing/routeParams'
export { closeModal, ModalScreens, NavigationStacks, openInModal } from './app/routing/stacks'
export { getNavInitialized, isTabBarNavigation, SET_NAVIGATION_INITIALIZED } from './app/state'
