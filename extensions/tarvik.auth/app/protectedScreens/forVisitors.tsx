import { copyStatics } from '@app/framework'
import { EmptyStateView, Screen } from '@app/kit'
import { useIsFocused } from '@react-navigation/native'
import { hasOwnAccount } from 'brivola.application/app/customer/selectors'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { type ComponentType, useState } from 'react'
import { t } from '../texts'

/** Hides a login or registration form from signed-in customers. Forms that ask for missing data stay visible. */
export function forVisitors<Props extends ScreenProps>(Form: ComponentType<Props>) {
  function FormForVisitors(props: Props) {
    const params = getRouteParams(props)
    const isSignedIn = useSelector(hasOwnAccount)
    // If signed-in customers enter an email address that has another account, they can sign in to that one with a code.
    const [changesAccount] = useState(isSignedIn && params.isLoginFlow)
    const isStep = changesAccount || 'onVerificationSuccess' in params
    const [wasSignedIn, setSignedIn] = useState(isSignedIn)
    // Waits until the screen loses focus. Otherwise, customers who sign in here would briefly see "already signed in".
    if (!useIsFocused() && wasSignedIn !== isSignedIn) setSignedIn(isSignedIn)
    if (isStep || !wasSignedIn) return <Form {...props} />
    return (
      <Screen testID="screen.signedIn">
        <EmptyStateView icon="user-profile" message={t('alreadySignedInText')} />
      </Screen>
    )
  }
  return copyStatics(Form, FormForVisitors)
}
