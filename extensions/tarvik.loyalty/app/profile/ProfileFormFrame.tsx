import { Screen, Spinner, View } from '@app/kit'
import type { ReactNode } from 'react'
import { CustomerFailure } from '../points/CustomerFailure'
import type { ProfileForm } from './useProfileForm'

const overForm = { position: 'absolute', top: 0, left: 0, right: 0 }

interface FormScreenProps {
  form: ProfileForm
  testID: string
  /** Rendered once the profile is loaded. */
  children: () => ReactNode
}

/**
 * The frame around both designs of the profile form. While the form is being saved it is invisible but stays mounted, so that its
 * scroll position is kept if the server rejects the changes.
 */
export const ProfileFormFrame = ({ form, testID, children }: FormScreenProps) => (
  <Screen testID={testID}>
    {form.user && (
      <View
        style={{ flex: 1, opacity: form.isSaving ? 0 : 1 }}
        pointerEvents={form.isSaving ? 'none' : 'auto'}
        aria-hidden={form.isSaving}
      >
        {children()}
      </View>
    )}
    {!form.user && <CustomerFailure isPart={false} />}
    {form.user && form.isSaving && (
      <View style={overForm}>
        <Spinner styleName="xl-gutter-top" />
      </View>
    )}
  </Screen>
)
