import type { AnyValue } from '@app/resources'
import type { Condition, FieldSettings, Validators } from '@app/settings/server'

export interface Address {
  street?: string
  street_number?: string
  city?: string
  city_code?: string
  state?: string
  /** The two-letter country code. */
  country?: string
}

export interface UserProfile {
  id: number | string
  email?: string
  first_name?: string
  last_name?: string
  name?: string
  gender?: string
  /** "YYYY-MM-DD" */
  birthday?: string | null
  phone_number?: string
  customer_id?: string
  locale?: string
  address?: Address
  custom_fields?: { key: string; value: AnyValue }[]
  photos?: { photo_url: string }[]
  accepted_tos_version?: number
  is_mergeable?: boolean
  /** The account belongs to the device: nobody has registered. */
  is_device_user?: boolean
  fraud_status?: string
  notificationpreferences?: { is_email_verified?: boolean; is_phone_number_verified?: boolean; is_email_enabled?: boolean }
  has_password?: boolean
  allow_set_password?: boolean
  can_edit_email?: boolean
  is_logged_in_with_google?: boolean
  is_logged_in_with_facebook?: boolean
  is_logged_in_with_apple_id?: boolean
  instagram_username?: string
  date_joined?: string
  userGroups?: unknown[]
  awarded_points?: { attribute_points?: Record<string, unknown> }
  [field: string]: unknown
}

/** The fields sent when a customer registers or changes their profile. */
export interface ProfileFields {
  address?: Address
  custom_fields?: { key: string; value: unknown }[]
  [field: string]: unknown
}

export type { Condition, Validators }

/** Settings that decide when the customer is asked for a missing value. */
export type ProfilingSettings = Omit<FieldSettings, 'editable' | 'show_in_app' | 'validators'>

export interface CustomUserField extends ProfilingSettings {
  key: string
  name: string
  type: 'bool' | 'select' | 'date' | 'text' | 'number' | 'location'
  editable?: boolean
  show_in_app?: boolean
  validators?: Validators
  metadata?: {
    choices?: { value: string; title: string; default?: boolean }[]
    description?: string
    default?: unknown
    max_length?: number
    placeholder?: string
    shop_category_id?: number
    requirements?: { email?: { message: string; action_text: string } }
  }
}
