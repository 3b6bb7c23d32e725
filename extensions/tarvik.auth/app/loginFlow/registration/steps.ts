import { getStore } from 'brivola.redux/app/store'
import { useState } from 'react'
import { isAuthenticated } from '../../state/selectors'
import { selectVerificationModeScreens, selectVisibleRegistrationScreens } from '../screens/flowScreens'

/** The steps of a new customer, or those that a signed-in one still has before him. */
export function readSteps(): string[] {
  const state = getStore().getState()
  return (isAuthenticated(state) ? selectVerificationModeScreens : selectVisibleRegistrationScreens)(state)
}

/** Read once: a step that is done must not change the count while it still shows. */
export const useSteps = () => useState(readSteps)[0]
