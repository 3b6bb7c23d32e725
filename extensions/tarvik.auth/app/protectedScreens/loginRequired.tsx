import { copyStatics, type ScreenComponent } from '@app/framework'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'
import type { ComponentType } from 'react'

/** Signed-out customers see an empty screen, until `withLoginRequired` opens the login over it. */
export function loginRequired<Props extends object>(
  Screen: ComponentType<Props>,
  loginRequired = true,
  offlineModeCapable = (Screen as ScreenComponent).offlineModeCapable ?? false,
) {
  function HandledScreen(props: Props) {
    const isSignedIn = useSelector(isAuthenticated)
    return !loginRequired || isSignedIn ? <Screen {...props} /> : null
  }
  return Object.assign(copyStatics(Screen, HandledScreen), { loginRequired, offlineModeCapable })
}
