import { backButton } from '@app/device/back-button'
import { pageAddress } from '@app/device/links'
import { platform } from '@app/device/platform'
import type { Navigation } from '@app/device/web-view'
import type { AnyValue } from '@app/resources'
import { HeaderLeft } from 'brivola.navigation/app/header/HeaderLeft'
import { HeaderBackButton } from 'brivola.navigation/app/header/headerParts'
import type { HeaderOptions } from 'brivola.navigation/app/header/headerStyles'
import { goBack } from 'brivola.navigation/app/routing/container'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { allowSwipeBack } from 'brivola.navigation/app/routing/swipeBack'
import { useEffect, useLayoutEffect, useRef } from 'react'
import { isTabBarShortcut } from 'tarvik.vrelmont/app/links/navigateToShortcut'
import type { PageSettings } from './pageSettings'

interface WayBackOptions {
  /** The screen's own navigation object. */
  screen: ScreenProps['navigation']
  settings: PageSettings
  /** Further options for the screen's header. */
  bar: HeaderOptions
  shortcutId?: string
  isFocused: boolean
  isFirstScreen?: boolean
  page: { navigation: Partial<Navigation>; goBack: () => void }
  /** Reloads the page. */
  reopen: () => void
}

/** Returns the nearest tab bar around the screen. */
function tabsAround(screen: ScreenProps['navigation']) {
  let parent: AnyValue = screen
  while (parent && parent.getState()?.type !== 'tab') parent = parent.getParent()
  return parent
}

/**
 * Makes the phone's back button go back in the page's history. If the settings allow it, the header's back button does, too. If
 * the page is in one of the app's tabs, pressing the tab reloads the page.
 */
export function useWayBack({ screen, settings, bar, shortcutId, isFocused, isFirstScreen, page, reopen }: WayBackOptions) {
  const { hideAppNavbar = false, enableBackButtonNavigation, mainWebsiteUrl } = settings
  const { canGoBack = false, url } = page.navigation
  const isTab = isTabBarShortcut(shortcutId) === true
  // Web views report "https://dorva.example" as "https://dorva.example/".
  const hasPageBehind = canGoBack && url !== pageAddress(mainWebsiteUrl ?? '')
  const latest = useRef({ page, reopen, hasPageBehind })
  latest.current = { page, reopen, hasPageBehind }

  useLayoutEffect(() => {
    const back = () => (latest.current.hasPageBehind ? latest.current.page.goBack() : goBack())
    const hasButton = !isTab || hasPageBehind
    const isBesideMenu = isFirstScreen && screen.getParent()?.getState()?.type === 'drawer'
    screen.setOptions({
      ...bar,
      headerShown: !hideAppNavbar,
      ...(enableBackButtonNavigation && {
        headerLeft: (props: { canGoBack?: boolean }) => {
          if (isBesideMenu && !hasPageBehind) return <HeaderLeft {...props} navigation={screen} />
          // The same page can be a tab and an entry of a folder.
          return hasButton || props.canGoBack ? <HeaderBackButton {...props} onPress={back} /> : null
        },
      }),
    })
  }, [screen, bar, hideAppNavbar, enableBackButtonNavigation, isTab, isFirstScreen, hasPageBehind])

  // On iPhones, a swipe from the left edge should go back in the page's history, but it would close the screen. The screens of a stack
  // share the setting, so a covered page resets it. A normal effect would do so too late, after the new screen may have forbidden the
  // swipe.
  useLayoutEffect(() => {
    if (!isFocused || !hasPageBehind) return undefined
    allowSwipeBack(screen, false)
    return () => allowSwipeBack(screen, true)
  }, [screen, isFocused, hasPageBehind])

  // Browsers do this themselves.
  useEffect(() => {
    if (platform.browser || !isFocused || !canGoBack) return undefined
    return backButton.on(() => {
      latest.current.page.goBack()
      return true
    })
  }, [isFocused, canGoBack])

  useEffect(() => {
    if (!isFirstScreen || !isTab || !isFocused) return undefined
    return tabsAround(screen)?.addListener('tabPress', () => latest.current.reopen())
  }, [screen, isFirstScreen, isTab, isFocused])
}
