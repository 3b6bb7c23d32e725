import type { FieldName } from '../fields/profileFields'

/** The address in `MaterialEditProfileScreen`, which shows all of these fields or none. */
export const shortAddress = ['street', 'city_code', 'city'] satisfies FieldName[]

/**
 * The fields of the profile's forms, in this order. Each form shows those that the client lets customers change, then the
 * client's own fields. Clients can configure a form of their own instead.
 */
export const profileFormFields = {
  /** For clients with the configured login. Their profile form is a configurable screen, too (`account_edit_screen`). */
  configured: [
    'first_name',
    'last_name',
    'gender',
    'birthday',
    'phone',
    'email',
    'customer_id',
    'country',
    'street',
    'street_number',
    'city',
    'city_code',
    'state',
  ],
  /** `EditProfileScreen` */
  classic: [
    'email',
    'first_name',
    'last_name',
    'customer_id',
    'birthday',
    'street',
    'street_number',
    'city_code',
    'city',
    'country',
    'gender',
  ],
  /** `MaterialEditProfileScreen` */
  material: ['profile_picture', 'email', 'first_name', 'last_name', 'customer_id', 'birthday', 'gender', 'address'],
} satisfies Record<string, (FieldName | 'profile_picture' | 'address')[]>
