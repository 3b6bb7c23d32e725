import type { FieldName } from '../fields/profileFields'

/** Of the newer form, which shows it as a whole or not at all. */
export const shortAddress = ['street', 'city_code', 'city'] satisfies FieldName[]

/**
 * Which fields the forms of the profile show, in this order: those of them that the client lets customers change, then his own.
 * He may put a form together himself; here stands what it is otherwise.
 */
export const profileFormFields = {
  /** `account_edit_screen` of the configured login. */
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
