import { copyStatics, type ScreenComponent } from '@app/framework'
import { useFocusEffect } from '@react-navigation/native'
import { BackHandlerAndroid } from 'brivola.navigation/app/decorators/withBackHandling'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useCallback } from 'react'

/** Keeps a customer on a screen that was opened with `canGoBack: false`: only a second press of the back button leaves the app. */
export function withDisabledBackButton(Screen: ScreenComponent): ScreenComponent {
  return copyStatics(Screen, function WithDisabledBackButton(props: ScreenProps) {
    const { navigation, route } = props
    const { canGoBack: mayGoBack, hasMenu } = getRouteParams<{ hasMenu?: boolean }>({ route })
    const canGoBack = mayGoBack !== false
    useFocusEffect(
      useCallback(() => {
        if (!canGoBack) navigation.setOptions({ gestureEnabled: false, ...(!hasMenu && { headerLeft: () => null }) })
        const handlePress = () => {
          if (BackHandlerAndroid.isAlertDisplayed()) BackHandlerAndroid.exitApp()
          else if (canGoBack) return false
          else BackHandlerAndroid.displayAlert()
          return true
        }
        BackHandlerAndroid.addListener(handlePress)
        return () => BackHandlerAndroid.removeListener(handlePress)
      }, [navigation, canGoBack, hasMenu]),
    )
    return <Screen {...props} />
  })
}
