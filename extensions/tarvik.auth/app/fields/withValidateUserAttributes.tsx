/*
 * Wraps a profile form and hands it the client's "auth" settings, the customer and check functions
 * already bound to them. Settings and customer are read from the store, so the form passes only
 * fields and values.
 */
import { copyStatics } from '@app/framework'
import type { AnyComponent } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import { useSelector } from 'brivola.redux/app/state'
import { useMemo } from 'react'
import { validateAttributeFields } from './classicChecks'
import { getCustomUserFieldSwitchValue, isCustomUserFieldRequirementFulfilled } from './customUserFields'

type Values = Parameters<typeof getCustomUserFieldSwitchValue>[1]

/**
 * Gives a profile form functions that check its fields by the client's settings. `validateAttributeFields(fields)` shows an alert
 * if a field is invalid.
 */
export function withValidateUserAttributes(Component: AnyComponent, propName = 'validateAttributeFields'): AnyComponent {
  return copyStatics(Component, function WithValidateUserAttributes(props: object) {
    const authExtensionSettings = useSelector(state => getVrelSettings(state, 'auth'))
    const user = useSelector(getUser)
    // The functions stay the same objects until the settings or the customer change, so a render
    // for another reason doesn't hand the form new ones.
    const checks = useMemo(
      () => ({
        // The form finds this check under the name given as `propName`, which is fixed when the
        // form is wrapped.
        [propName]: (fields: Record<string, unknown>) => validateAttributeFields(fields, authExtensionSettings),
        getCustomUserFieldSwitchValue: (field: CustomUserField, values: Values) =>
          getCustomUserFieldSwitchValue(field, values, user),
        isCustomUserFieldRequirementFulfilled: (field: CustomUserField, values: Values) =>
          isCustomUserFieldRequirementFulfilled(field, values, user),
      }),
      [authExtensionSettings, user],
    )
    // The props added here come after `props`, so they win over props of the same name from the
    // parent.
    return <Component {...props} authExtensionSettings={authExtensionSettings} user={user} {...checks} />
  })
}
