import { copyStatics } from '@app/framework'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'
import type { ComponentType } from 'react'

/**
 * Marks whether a screen needs a signed-in customer, and whether it works offline. For signed-out customers, protected screens
 * stay empty, and `withLoginRequired` opens the login.
 */
export function loginRequired<Props extends object>(
  Screen: ComponentType<Props>,
  loginRequired = true,
  offlineModeCapable = false,
) {
  function HandledScreen(props: Props) {
    const isSignedIn = useSelector(isAuthenticated)
    return !loginRequired || isSignedIn ? <Screen {...props} /> : null
  }
  return Object.assign(copyStatics(Screen, HandledScreen), { loginRequired, offlineModeCapable })
}
