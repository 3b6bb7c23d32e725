import { copyStatics } from '@app/framework'
import { EmptyStateView, Screen } from '@app/kit'
import { useIsFocused } from '@react-navigation/native'
import { hasOwnAccount } from 'brivola.application/app/customer/selectors'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { type ComponentType, useState } from 'react'
import { t } from '../texts'

/**
 * For screens on which customers sign in or register. On a tab of the client's own, or after a link, signed-in customers find no
 * form there: it would give them a second account. The steps after a login use the same screens, to complete a profile.
 */
export function forVisitors<Props extends ScreenProps>(Form: ComponentType<Props>) {
  function FormForVisitors(props: Props) {
    const isStep = 'onVerificationSuccess' in getRouteParams(props)
    const isSignedIn = useSelector(hasOwnAccount)
    const [wasSignedIn, setSignedIn] = useState(isSignedIn)
    // Customers who sign in while the form is in front do so with this form, and the login then closes.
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
