export interface Address {
  street: string
  street_number: string
  city: string
  city_code: string
  state: string
  country: string
}

export interface Profile {
  id: number
  email: string
  first_name: string
  last_name: string
  name: string
  gender: string
  birthday: string | null
  phone_number: string
  customer_id: string
  locale: string
  date_joined: string
  address: Address
  custom_fields: { key: string; value: unknown }[]
  photos: { photo_url: string }[]
  accepted_tos_version: number
  is_mergeable: boolean
  is_device_user: boolean
  fraud_status: '' | 'confirmed' | 'deleted_registered' | 'multiple_devices_used'
  notificationpreferences: { is_email_verified: boolean; is_phone_number_verified: boolean; is_email_enabled: boolean }
  has_password: boolean
  allow_set_password: boolean
  can_edit_email: boolean
  instagram_username: string
  is_logged_in_with_google: boolean
  is_logged_in_with_facebook: boolean
  is_logged_in_with_apple_id: boolean
  awarded_points: { attribute_points: Record<string, boolean> }
}

export interface Status {
  id: number
  name: string
  icon: string
  definition_app: { brivola_user_group_id: string; show_in_accout_details: boolean }
}

/** The customer's points and status with this client. */
export interface Relationship {
  id: number
  points: number
  invite_code: string
  can_redeem_invite_code: boolean
  status: Status[]
}

export interface Account {
  /** For example "mila": the part before "@dorva.example". Also the key of the customer's data in `customerData`. */
  name: string
  password: string
  is_manager: boolean
  /** Inbox id of the message shown when the app starts. */
  start_message: number | null
  /** Countries whose terms the customer has accepted. */
  accepted_countries: string[]
  /** The id of the device that has created this account. */
  device_user_id?: string
  /** The customer number of an older account of the same person. */
  mergeable_customer_id?: string
  profile: Profile
  relationship: Relationship
}
