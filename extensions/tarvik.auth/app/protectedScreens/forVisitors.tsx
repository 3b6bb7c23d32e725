import { copyStatics } from '@app/framework'
import { EmptyStateView, Screen } from '@app/kit'
import { useIsFocused } from '@react-navigation/native'
import { hasOwnAccount } from 'brivola.application/app/customer/selectors'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { type ComponentType, useState } from 'react'
import { t } from '../texts'

/**
 * Hides a login or registration form from signed-in customers, because it would give them a second account. They may get there
 * through a link or one of the client's tabs. If the same screen asks them for missing data after the login, the form is shown.
 */
export function forVisitors<Props extends ScreenProps>(Form: ComponentType<Props>) {
  function FormForVisitors(props: Props) {
    const isStep = 'onVerificationSuccess' in getRouteParams(props)
    const isSignedIn = useSelector(hasOwnAccount)
    const [wasSignedIn, setSignedIn] = useState(isSignedIn)
    // If the customer signs in while this screen is focused, they have used this form. It stays visible until the login closes.
    // Only a login on another screen hides the form.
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
