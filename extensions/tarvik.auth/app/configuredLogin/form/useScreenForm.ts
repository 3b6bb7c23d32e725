import { getUser, hasOwnAccount } from 'brivola.application/app/customer/selectors'
import { readSecret, type SecretParam } from 'brivola.navigation/app/routing/routeParams'
import { useSelector, useStore } from 'brivola.redux/app/state'
import { useEffect, useState } from 'react'
import { useTyped } from '../../fields/useTyped'
import { useFreshProfile } from '../../profile/useFreshProfile'
import { getCustomUserFields } from '../../state/selectors'
import { createForm, type FlowForm, type FormValues } from './flowForm'
import { profileValues } from './profileValues'

/** Returns the form of the previous step, or a new one. The profile's form starts with the saved values. */
export function useScreenForm(isProfile: boolean, previous?: SecretParam<FlowForm>): FlowForm {
  const user = useSelector(state => (isProfile ? getUser(state) : undefined))
  const definitions = useSelector(getCustomUserFields)
  const store = useStore()
  const { typed, type, forget } = useTyped<FormValues>('login')
  const [form] = useState(() => {
    // When a device account becomes a customer's own, the next step opens before the login closes and forgets the text.
    const earlier = hasOwnAccount(store.getState()) ? {} : typed
    return readSecret(previous) ?? createForm(user ? profileValues(user, definitions) : earlier)
  })
  useFreshProfile(isProfile)

  // If customers leave the login and come back, the first step shows again what they typed, except the password.
  const isFirstStep = !isProfile && !previous
  useEffect(() => {
    if (!isFirstStep) return undefined
    return () => {
      const { password, password_repeat, ...entered } = form.state().values
      forget()
      if (!hasOwnAccount(store.getState())) type(entered)
    }
  }, [isFirstStep, form, store, type, forget])

  useEffect(() => {
    if (user) form.renew(profileValues(user, definitions))
  }, [form, user, definitions])
  return form
}
