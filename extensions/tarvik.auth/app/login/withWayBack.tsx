import { copyStatics } from '@app/framework'
import { HeaderBackButton } from 'brivola.navigation/app/header/headerParts'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { type ComponentType, useLayoutEffect } from 'react'
import { useOnBack } from './useOnBack'

export interface WayBackParams {
  canGoBack?: boolean
  /** Returns to the screen from which the customer has opened the login. Going back would only open the login again. */
  onCancel?: () => void
}

/** Rendered before the login, so that the client's own login can put another button into the header. */
function WayBack({ navigation, onBack }: Pick<ScreenProps, 'navigation'> & { onBack: () => void }) {
  useOnBack(navigation, onBack)
  useLayoutEffect(
    () => navigation.setOptions({ headerLeft: (props: object) => <HeaderBackButton {...props} onPress={onBack} /> }),
    [navigation, onBack],
  )
  return null
}

/** Lets customers leave a login that was opened with `onCancel`, even while its code is loading. */
export const withWayBack = <Props extends object>(Login: ComponentType<Props>) =>
  copyStatics(Login, function WithWayBack(props: Props & ScreenProps<WayBackParams>) {
    const { canGoBack = true, onCancel } = getRouteParams(props)
    return (
      <>
        {canGoBack && onCancel && <WayBack navigation={props.navigation} onBack={onCancel} />}
        <Login {...props} />
      </>
    )
  })
