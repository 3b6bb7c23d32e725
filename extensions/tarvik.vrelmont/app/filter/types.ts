export interface FilterOption {
  value: string | number
  name: string
}

export type FilterKind = 'multi-select' | 'boolean' | 'text' | 'range' | 'radio'

/** One thing that a list can be narrowed by, as the client's settings describe it. */
export interface FilterItem {
  attribute: string
  type: string
  label?: string
  name?: string
  options?: FilterOption[]
  default?: any
  /** `false`: no control, but the default applies. */
  visible?: boolean
}

export interface Range {
  min: string
  max: string
}

export type FilterValues = Record<string, any>

/** Where defaults that name a field of the customer's come from. */
export interface Customer {
  user?: any
  shopCustomerRelationships?: any[]
}
