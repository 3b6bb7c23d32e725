import { getUser, isAuthenticated } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'
import { type ReactNode, useState } from 'react'
import { getMissingAuthData } from '../../profile/missingData'
import { isTosRequired } from '../../state/selectors'
import { answersOf } from '../form/flowForm'
import { useFlowScreen } from '../step'
import { isVisible, type Visibility } from './visibility'

/**
 * Shows its children if the conditions are met. Checks only once, so that a field doesn't vanish while the customer fills it in.
 */
export function VisibilityControl(props: Visibility & { children?: ReactNode }) {
  const { form } = useFlowScreen()
  const [isShown] = useState(() => {
    const state = getStore().getState()
    return isVisible(props, {
      missing: getMissingAuthData(state),
      isSignedIn: isAuthenticated(state),
      needsTerms: isTosRequired(state),
      user: getUser(state),
      answers: answersOf(form.state()),
    })
  })
  return isShown ? props.children : null
}
