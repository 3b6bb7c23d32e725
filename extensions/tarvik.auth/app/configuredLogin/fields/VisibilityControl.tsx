import { getCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { getUser, isAuthenticated } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { getStore } from 'brivola.redux/app/store'
import { type ReactNode, useState } from 'react'
import { getMissingAuthData } from '../../profile/missingData'
import { isTosRequired } from '../../state/selectors'
import { answersOf } from '../form/flowForm'
import { useFlowScreen } from '../step'
import { isVisible, type Visibility } from './visibility'

/**
 * Shows its children if the conditions are met. Reads the customer's data only once, so that a field doesn't vanish while the
 * customer fills it in. The country can change while a login is open in another tab.
 */
export function VisibilityControl(props: Visibility & { children?: ReactNode }) {
  const { form } = useFlowScreen()
  const country = useSelector(getCurrentCountry)
  const [data] = useState(() => {
    const state = getStore().getState()
    return {
      missing: getMissingAuthData(state),
      isSignedIn: isAuthenticated(state),
      needsTerms: isTosRequired(state),
      user: getUser(state),
      answers: answersOf(form.state()),
    }
  })
  return isVisible(props, { ...data, country }) ? props.children : null
}
