import { copyStatics, type ScreenComponent } from '@app/framework'
import { useFocusEffect, useIsFocused } from '@react-navigation/native'
import { BackHandlerAndroid } from 'brivola.navigation/app/decorators/withBackHandling'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { allowSwipeBack } from 'brivola.navigation/app/routing/swipeBack'
import { useCallback, useLayoutEffect } from 'react'

interface NoWayBackProps extends Pick<ScreenProps, 'navigation'> {
  hasMenu?: boolean
}

/** Removes the header's back button. Rendered before the screen, so that the screen can put another button there. */
function NoWayBack({ navigation, hasMenu }: NoWayBackProps) {
  const isFocused = useIsFocused()
  useLayoutEffect(() => {
    // Forbids the swipe again after a visit to a web page, which shares the setting and resets it.
    if (isFocused) allowSwipeBack(navigation, false)
  }, [navigation, isFocused])
  useLayoutEffect(() => {
    if (!hasMenu) navigation.setOptions({ headerLeft: () => null })
  }, [navigation, hasMenu])
  return null
}

/** Disables the back button on screens opened with `canGoBack: false`. On Android, pressing it twice closes the app. */
export function withDisabledBackButton(Screen: ScreenComponent): ScreenComponent {
  return copyStatics(Screen, function WithDisabledBackButton(props: ScreenProps) {
    const { navigation, route } = props
    const { canGoBack: mayGoBack, hasMenu } = getRouteParams({ route })
    const canGoBack = mayGoBack !== false
    useFocusEffect(
      useCallback(() => {
        const handlePress = () => {
          if (BackHandlerAndroid.isAlertDisplayed()) BackHandlerAndroid.exitApp()
          else if (canGoBack) return false
          else BackHandlerAndroid.displayAlert()
          return true
        }
        BackHandlerAndroid.addListener(handlePress)
        return () => BackHandlerAndroid.removeListener(handlePress)
      }, [canGoBack]),
    )
    return (
      <>
        {!canGoBack && <NoWayBack navigation={navigation} hasMenu={hasMenu} />}
        <Screen {...props} />
      </>
    )
  })
}
