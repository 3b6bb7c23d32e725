import { getUser } from 'brivola.application/app/customer/selectors'
import { readSecret, type SecretParam } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { useEffect, useState } from 'react'
import { useFreshProfile } from '../../profile/useFreshProfile'
import { getCustomUserFields } from '../../state/selectors'
import { createForm, type FlowForm } from './flowForm'
import { profileValues } from './profileValues'

/** What is entered on a screen: that of the steps before goes on, and a profile begins with what it holds. */
export function useScreenForm(isProfile: boolean, handed?: SecretParam<FlowForm>): FlowForm {
  const user = useSelector(state => (isProfile ? getUser(state) : undefined))
  const definitions = useSelector(getCustomUserFields)
  const [form] = useState(() => readSecret(handed) ?? createForm(user && profileValues(user, definitions)))
  useFreshProfile(isProfile)
  useEffect(() => {
    if (user) form.renew(profileValues(user, definitions))
  }, [form, user, definitions])
  return form
}
