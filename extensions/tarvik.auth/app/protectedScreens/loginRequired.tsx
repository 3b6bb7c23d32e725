import { copyStatics } from '@app/framework'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'
import type { ComponentType } from 'react'

/**
 * Marks a screen as one for signed-in customers, or for everyone, and tells whether it works offline.
 * While nobody is signed in a protected screen stays empty; the login is opened by `withLoginRequired`.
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
