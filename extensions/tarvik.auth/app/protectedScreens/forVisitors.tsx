import { copyStatics } from '@app/framework'
import { EmptyStateView, Screen } from '@app/kit'
import type { State } from '@app/resources'
import { useIsFocused } from '@react-navigation/native'
import { getUser, isAuthenticated, isDeviceUser } from 'brivola.application/app/customer/selectors'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { type ComponentType, useState } from 'react'
import { t } from '../texts'

const hasAccount = (state: State) => isAuthenticated(state) && !isDeviceUser(getUser(state))

/**
 * For screens on which customers sign in or register. Within the login each is opened with a function that leads on. A tab of the
 * client's own and a link have none: there who is signed in finds no form, which would give him a second account.
 */
export function forVisitors<Props extends ScreenProps>(Form: ComponentType<Props>) {
  function FormForVisitors(props: Props) {
    const isOpenedByLogin = Object.values(getRouteParams(props)).some(param => typeof param === 'function')
    const isSignedIn = useSelector(hasAccount)
    const [wasSignedIn, setSignedIn] = useState(isSignedIn)
    // While it is in front he comes in by this very form, which then leads him on.
    if (!useIsFocused() && wasSignedIn !== isSignedIn) setSignedIn(isSignedIn)
    if (isOpenedByLogin || !wasSignedIn) return <Form {...props} />
    return (
      <Screen testID="screen.signedIn">
        <EmptyStateView icon="user-profile" message={t('alreadySignedInText')} />
      </Screen>
    )
  }
  return copyStatics(Form, FormForVisitors)
}
