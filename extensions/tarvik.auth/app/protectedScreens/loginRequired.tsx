import { copyStatics, type ScreenComponent } from '@app/framework'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'

/**
 * Marks a screen as one for signed-in customers, or for everyone, and tells whether it works offline.
 * While nobody is signed in a protected screen stays empty; the login is opened by `withLoginRequired`.
 */
export function loginRequired(Screen: ScreenComponent, loginRequired = true, offlineModeCapable = false): ScreenComponent {
  function HandledScreen(props: object) {
    const isSignedIn = useSelector(isAuthenticated)
    return !loginRequired || isSignedIn ? <Screen {...props} /> : null
  }
  return Object.assign(copyStatics(Screen, HandledScreen), { loginRequired, offlineModeCapable })
}
